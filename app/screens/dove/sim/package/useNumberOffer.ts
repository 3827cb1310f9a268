import { useEffect, useState } from 'react';
import { useRequest } from '@/hooks/useRequest';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { store } from '@/store/store';
import type { SubscriberNumber } from '@/store/subscriber/SubscriberSlice';
import { NOTHING, proposedWith, readNumber, type Choice, type ReadNumber } from './numberOffer';

/** One of those on offer, for whoever comes without a number. */
function anyNumber(): SubscriberNumber | undefined {
  const { searchedSubscriber, listFeatureSubscriber, cart } = store.getState().subscriber;
  const taken = cart.map(({ sim }) => sim.msisdn);
  const list = (searchedSubscriber.length ? searchedSubscriber : listFeatureSubscriber).filter(
    ({ msisdn }) => !taken.includes(msisdn),
  );
  return list[Math.floor(Math.random() * (list.length - 1))];
}

const undetailed = (sim: SubscriberNumber): ReadNumber => ({
  ...sim,
  listPackage: [],
  newListPackage: [],
  listService: [],
});

/** The number that is being bought, what goes with it, and what the buyer has chosen of that. */
export function useNumberOffer(request: { sim?: SubscriberNumber } | undefined, from: string | undefined) {
  const wanted = request?.sim;
  const [sim, setSim] = useState(() => undetailed(wanted ?? anyNumber() ?? { msisdn: '' }));
  const [choice, setChoice] = useState<Choice>(NOTHING);
  const [status, setStatus] = useState<'loading' | 'failed' | 'ready'>('loading');
  const [attempt, setAttempt] = useState(0);
  const { msisdn } = sim;

  useRequest(request, () => {
    if (!wanted) return;
    if (wanted.msisdn !== msisdn) setSim(undetailed(wanted));
    else if (status === 'failed') setAttempt((n) => n + 1);
  });

  useEffect(() => {
    if (!msisdn) return;
    let isAsked = true;
    setStatus('loading');
    setChoice(NOTHING);
    void SubscriberApi.detailSubscriber(msisdn, store.getState().subscriber.listHobbies, from).then(
      (reply) => {
        // Meanwhile another number may have been chosen.
        if (!isAsked) return;
        if (!isSuccess(reply) || !reply.data) return setStatus('failed');
        const offer = readNumber(reply.data);
        setSim({ ...offer, msisdn });
        setChoice(proposedWith(offer));
        setStatus('ready');
      },
    );
    return () => {
      isAsked = false;
    };
  }, [msisdn, from, attempt]);

  return {
    sim,
    choice,
    status,
    choose: (change: Partial<Choice>) => setChoice((now) => ({ ...now, ...change })),
    /** Another kind of SIM starts with what the shop proposes. */
    switchESim() {
      setSim({ ...sim, is_eSim: !sim.is_eSim });
      setChoice(proposedWith(sim));
    },
    reload: () => setAttempt((n) => n + 1),
  };
}
