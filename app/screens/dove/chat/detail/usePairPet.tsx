import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { useInView } from '@/hooks/useInView';
import { useLasting } from '@/hooks/useLasting';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { keepAsking } from '@/services/http/untilAnswered';
import { whileBusy } from '@/services/whileBusy';
import { showDoveResponseDialog } from '@/shared/components/dialog/dialogs';
import { useUserId } from '@/store/account/selectors';
import { partnerOf } from '@/store/chat/conversations';
import type { SharedPet } from '@/store/dove/socialRecords';
import { thunkCheckGetPetRef, thunkGetPartnerPet } from '@/store/dove/socialOperations';
import { useHeard } from '@/store/known/useKnown';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { Styles } from '@/theme/Styles';
import { once } from '@/utils/once';
import { readableText } from '@/utils/readableText';
import { sameId } from '@/utils/sameId';
import type { ConversationInfo } from './useConversation';

interface Answer {
  /** Whether the two may raise a pet together. */
  data?: unknown;
  title?: string;
  content?: string;
}

const refuse = ({ title, content }: Answer) =>
  showDoveResponseDialog({
    type: 'failed',
    title: 'Thông báo',
    messageText: (
      <>
        <Text style={Styles.Text.titleS14()}>
          {readableText(title) || 'Oops! Bạn không thể nuôi pet với người này rồi 🥺'}
        </Text>
        {`\n\n${readableText(content) || 'Hãy thử với người khác nhé! 🐾'}`}
      </>
    ),
    confirmText: 'Quay lại',
  });

/** The pet that the two raise together, and the ways to it. */
export function usePairPet({ thread, partnerId }: ConversationInfo) {
  const dispatch = useAppDispatch();
  const me = useUserId();
  const inView = useInView();
  const pets = useAppSelector(({ dove }) => dove.myPets);
  const isNamed = Boolean(thread) && !thread?.isTemp;
  const [toldOf, setToldOf] = useState<typeof partnerId>();
  const { here } = useHeard('dove/thunkGetMyPets');

  useEffect(() => {
    if (!inView || !isNamed || partnerId === undefined) return undefined;
    return keepAsking(
      async () => (await dispatch(thunkGetPartnerPet(partnerId))).payload as ApiResponse,
      ({ answered }) => answered !== false && setToldOf(partnerId),
    );
  }, [dispatch, inView, isNamed, partnerId]);

  const pairPet = thread
    ? pets?.find(
        ({ userId1, userId2 }) =>
          (sameId(userId1, me) && sameId(userId2, partnerId)) ||
          (sameId(userId2, me) && sameId(userId1, partnerId)),
      )
    : undefined;

  /** False after a refusal. A check that fails stands in nobody's way. */
  const handlePetCheckPress = () =>
    whileBusy(async () => {
      const reply = await dispatch(
        thunkCheckGetPetRef({ userId1: me ?? '', userId2: partnerId ?? '' }),
      ).unwrap();
      const answer = reply?.data as Answer | undefined;
      if (!answer || typeof answer !== 'object') return undefined;
      if (!answer.data) refuse(answer);
      return Boolean(answer.data);
    }).catch(() => undefined);

  const unlessRefused = (open: () => void) => () =>
    void once('check pet', async () => {
      if ((await handlePetCheckPress()) !== false) open();
    });
  const openPet = ({ petUserId }: SharedPet) => NavigatorUtil.navigate('DoveDetailPetScreen', { petUserId });

  const ways = useLasting({
    openPet,
    visitPet: (pet: SharedPet) => unlessRefused(() => openPet(pet))(),
    adoptPet: unlessRefused(() =>
      NavigatorUtil.navigate('DovePetIntroScreen', {
        partnerId,
        phone: thread && partnerOf(thread, me)?.phone,
      }),
    ),
  });

  return {
    pairPet,
    /** Whether they have one is known: without a pet they may adopt one. */
    isKnown: here || !isNamed || toldOf === partnerId,
    ...ways,
  };
}
