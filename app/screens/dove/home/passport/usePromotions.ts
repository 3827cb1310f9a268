import { useState } from 'react';
import { useWhileInView } from '@/hooks/useWhileInView';
import { CmsApi, type Promotion } from '@/services/api/CmsApi';
import { isSuccess } from '@/services/http/isSuccess';
import { keepAsking } from '@/services/http/untilAnswered';
import { useLogged } from '@/store/account/selectors';
import { useSwitch } from '@/store/app/selectors';
import { keepSame } from '@/utils/keepSame';

const NONE: Promotion[] = [];

/** The promotions that run now, asked for whenever the user comes to the tab. */
export function usePromotions(): Promotion[] {
  const logged = useLogged();
  const isOn = useSwitch('promotions');
  const [promotions, setPromotions] = useState(NONE);

  useWhileInView(() => {
    if (!isOn) return;
    return keepAsking(CmsApi.getPromotion, (reply) => {
      // What is shown stays until the server says otherwise.
      if (reply.answered === false) return;
      const list = isSuccess(reply) && Array.isArray(reply.promotions) ? reply.promotions : NONE;
      const shown = list.filter((one) => one && Number(one.appHide) !== 1);
      setPromotions((before) => keepSame(before, shown));
    });
  }, [logged, isOn]);

  return isOn ? promotions : NONE;
}
