import { useEffect, useState } from 'react';
import { useInView } from '@/hooks/useInView';
import { CmsApi, type Promotion } from '@/services/api/CmsApi';
import { isSuccess } from '@/services/http/isSuccess';
import { keepAsking } from '@/services/http/untilAnswered';
import { useLogged } from '@/store/account/selectors';
import { useSwitch } from '@/store/app/selectors';

const NONE: Promotion[] = [];

/** The promotions that run now, asked for whenever the user comes to the tab. */
export function usePromotions(): Promotion[] {
  const inView = useInView();
  const logged = useLogged();
  const isOn = useSwitch('promotions');
  const [promotions, setPromotions] = useState(NONE);

  useEffect(() => {
    if (!inView || !isOn) return;
    return keepAsking(CmsApi.getPromotion, (reply) => {
      // What is shown stays until the server says otherwise.
      if (reply.answered === false) return;
      const list = isSuccess(reply) && Array.isArray(reply.promotions) ? reply.promotions : NONE;
      setPromotions(list.filter((one) => one && Number(one.appHide) !== 1));
    });
  }, [inView, logged, isOn]);

  return isOn ? promotions : NONE;
}
