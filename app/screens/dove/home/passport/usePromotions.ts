import { useEffect, useState } from 'react';
import { useInView } from '@/hooks/useInView';
import { CmsApi, type Promotion } from '@/services/api/CmsApi';
import { isSuccess } from '@/services/http/isSuccess';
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
    let here = true;
    void CmsApi.getPromotion().then((reply) => {
      if (!here) return;
      const list = isSuccess(reply) && Array.isArray(reply.promotions) ? reply.promotions : NONE;
      setPromotions(list.filter((one) => one && Number(one.appHide) !== 1));
    });
    return () => {
      here = false;
    };
  }, [inView, logged, isOn]);

  return isOn ? promotions : NONE;
}
