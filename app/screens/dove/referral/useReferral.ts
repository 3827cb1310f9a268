import { useCallback, useEffect, useState } from 'react';
import { share } from '@/platform/share';
import { clipboard } from '@/platform/clipboard';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { isSuccess } from '@/services/http/isSuccess';
import { Toast } from '@/services/Toast';
import { whileBusy } from '@/services/whileBusy';
import { selectLogged, useLogged } from '@/store/account/selectors';
import { thunkGetS2SProfile } from '@/store/dove/socialOperations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { once } from '@/utils/once';
import { offerLink, personalLink } from './referral';

/**
 * The user's referral. A screen that a link has opened may be the first to need it: then it loads here, and until it
 * is known nobody can say which code the links carry. `anew`: it loads also when it is known.
 */
export function useReferral({ anew = false } = {}) {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  const profile = useAppSelector(({ dove }) => dove.s2sProfile);
  const [outcome, setOutcome] = useState<'loading' | 'failed' | 'known'>('loading');

  const load = useCallback(async () => {
    setOutcome('loading');
    const reply = await dispatch(thunkGetS2SProfile())
      .unwrap()
      .catch(() => null);
    setOutcome(reply && isSuccess(reply) ? 'known' : 'failed');
  }, [dispatch]);

  const hasCode = Boolean(profile?.refDownload);
  const start = useEffectEvent(() => {
    if (logged && (anew || !hasCode)) void load();
  });
  useEffect(() => start(), [logged]);

  // A guest has no code: what stands in its place offers the login.
  const status = hasCode ? 'known' : logged ? outcome : 'failed';
  return { profile, code: profile?.refDownload ?? '', status, load } as const;
}

/** The stored code and the environment, as they are at the moment of a tap. */
const now = () => {
  const { app, dove } = store.getState();
  return [dove.s2sProfile?.refDownload ?? '', app.env] as const;
};
export const myLink = () => personalLink(...now());

export const shareLink = (link: string) =>
  void share
    .text({ message: link, title: 'Khám phá Velkor ngay', chooser: 'Tham gia vũ trụ Velkor ngay' })
    .catch(() => {});

export const copyLink = (link: string) =>
  void clipboard
    .setText(link)
    .then((done) => Toast.show(done ? 'Đã sao chép' : 'Chưa sao chép được, bạn thử lại nhé'));

/** The link to an offer. One without the user's own code would credit nobody, so the code is fetched first. */
const handOut =
  (give: (link: string) => void) =>
  async (type: string, packageCode = '') => {
    const isKnown = () => Boolean(now()[0]) || !selectLogged(store.getState());
    if (!isKnown()) {
      const reply = await once('referral code', () =>
        whileBusy(() =>
          store
            .dispatch(thunkGetS2SProfile())
            .unwrap()
            .catch(() => null),
        ),
      );
      if (!reply) return;
      if (!isSuccess(reply)) return Toast.show('Chưa tải được mã giới thiệu của bạn. Bạn thử lại nhé!');
    }
    give(offerLink(type, packageCode, ...now()));
  };
export const shareOffer = handOut(shareLink);
export const copyOffer = handOut(copyLink);
