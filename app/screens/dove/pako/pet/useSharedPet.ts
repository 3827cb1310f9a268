import { useCallback, useEffect, useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { useCountdown } from '@/hooks/useCountdown';
import { useInView } from '@/hooks/useInView';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { sendForSure } from '@/services/http/sendForSure';
import { tellFailure } from '@/services/http/tellFailure';
import { useDoveConfig } from '@/store/dove/selectors';
import {
  thunkGetAllPets,
  thunkGetPetDetail,
  thunkMyPetTickets,
  thunkResurrectPet,
  thunkUpdatePet,
} from '@/store/dove/socialOperations';
import type { SharedPet } from '@/store/dove/socialRecords';
import type { PetCatalogueEntry } from '@/store/dove/socialRecords';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { askSteadily } from '@/store/known/askSteadily';
import { sameId } from '@/utils/sameId';
import { lostAt } from './streak';

type Id = string | number;

interface Sending {
  what: string;
  send: () => Promise<ApiResponse>;
  /** Whether the pet's record shows that it was done. */
  isDone: (pet: SharedPet) => boolean;
}

const NONE: PetCatalogueEntry[] = [];

/** The pet of two friends and all that can be done for it. */
export function useSharedPet(petUserId: Id = '') {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const inView = useInView();
  const pet = useAppSelector(({ dove }) => dove.myPets?.find((one) => sameId(one.petUserId, petUserId)));
  const catalogue = useAppSelector(({ dove }) => dove.allPets) ?? NONE;
  const held = useAppSelector(({ dove }) => dove.petTicket);
  const ticketsKnown = useKnown(thunkMyPetTickets);
  const tickets = ticketsKnown.here ? held : undefined;
  const ticketLink = useDoveConfig()?.PET_TICKET_DEEPLINK;
  const [status, setStatus] = useState<'loading' | 'known' | 'failed'>('loading');
  const [reviving, setReviving] = useState(false);

  const hasCatalogue = catalogue.length > 0;
  const isChosen = Boolean(pet?.image);
  const leave = useCallback(() => later(NavigatorUtil.goBack), [later]);

  const load = useCallback(async () => {
    setStatus('loading');
    askSteadily(thunkMyPetTickets);
    const [reply, all] = await Promise.all([
      dispatch(thunkGetPetDetail(petUserId)).unwrap(),
      hasCatalogue && isChosen ? null : dispatch(thunkGetAllPets({})).unwrap(),
    ]);
    // Nobody can choose from a catalogue that didn't come.
    setStatus(isSuccess(reply) && (hasCatalogue || !all || isSuccess(all)) ? 'known' : 'failed');
    if (isSuccess(reply) && reply.data?.state === 'OFF') leave();
  }, [dispatch, petUserId, hasCatalogue, isChosen, leave]);
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    if (inView) void loadNow();
  }, [inView]);

  const isGone = pet?.state === 'OFF';
  useEffect(() => {
    if (isGone) leave();
  }, [isGone, leave]);

  const isTired = pet?.state === 'TIRED';
  const left = useCountdown(isTired ? lostAt(pet) : null, () => void load());

  const change = async (key: string, sending: Sending) => {
    const { what, send, isDone } = sending;
    const outcome = await sendForSure({
      key: `pet/${petUserId}/${key}`,
      wish: null,
      spends: true,
      send,
      ask: () => dispatch(thunkGetPetDetail(petUserId)).unwrap(),
      isDone: ({ data }) => Boolean(data && isDone(data)),
      again: () => void change(key, sending),
      what,
    });
    if (outcome.is === 'refused') {
      tellFailure(outcome.reply);
      // The friend may have been faster.
      void load();
    }
    return outcome;
  };

  const revive = async () => {
    setReviving(true);
    const outcome = await change('revive', {
      what: 'hồi sức cho pet',
      send: () => dispatch(thunkResurrectPet(petUserId)).unwrap(),
      isDone: ({ state }) => state === 'NORMAL',
    });
    if (outcome.is === 'refused' || outcome.is === 'lost') setReviving(false);
    else if (outcome.is === 'done' && !outcome.reply) askSteadily(thunkMyPetTickets);
  };

  return {
    pet,
    catalogue,
    tickets,
    ticketsKnown,
    /** Seconds until a tired pet is lost. */
    left,
    status,
    load,
    /** True from the ticket's use until the user goes on. */
    reviving,
    isReviving: useBusy(`pet/${petUserId}/revive`),
    isClaiming: useBusy(`pet/${petUserId}/claim`),
    revive: () => void revive(),
    goOn: () => setReviving(false),
    claim: (petId: Id) =>
      void change('claim', {
        what: 'nhận pet',
        send: () => dispatch(thunkUpdatePet({ petUserId, params: { petId } })).unwrap(),
        isDone: ({ image }) => Boolean(image),
      }),
    findTickets: () => {
      if (typeof ticketLink === 'string' && ticketLink) NavigatorUtil.gotoDeepLink(ticketLink);
    },
  };
}
