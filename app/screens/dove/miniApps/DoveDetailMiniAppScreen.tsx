/*
 * Shows one partner app's introduction and terms, and launches it only after the user presses the
 * agreeing button. The route supplies just an id; the record behind it is looked up in the store's
 * list, so the screen must also handle a list that is still loading, has failed, or lacks the app.
 * Viewing, agreeing and refusing each send a funnel event for the apps that have one. Agreeing may
 * also complete a contest mission on the way to the launch.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { launchMiniApp } from '@/navigation/links/launchMiniApp';
import type { ScreenProps } from '@/navigation/params';
import CachedImage from '@/platform/cachedImage';
import { whileBusy } from '@/services/whileBusy';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import DayPage from '@/shared/components/layout/DayPage';
import MainBar from '@/shared/components/layout/MainBar';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import AppText from '@/shared/components/text/AppText';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import { getMiniApps } from '@/store/app/operations';
import { begunTask } from '@/store/community/begunTask';
import { thunkCompleteMission } from '@/store/community/operations';
import { useKnown } from '@/store/known/useKnown';
import type { MiniAppRecord } from '@/store/miniApps/MiniAppSlice';
import { useMiniApps } from '@/store/miniApps/selectors';
import { store } from '@/store/store';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { buildEvent } from '@/utils/buildEvent';
import { once } from '@/utils/once';
import { sameId } from '@/utils/sameId';

/**
 * The keys must equal the app's name character for character, uneven spacing around the hyphen
 * included. A name that differs falls through to the category check in funnelOf.
 */
const NAMED: Record<string, string> = {
  'Skolara -TOEIC': 'miniap_toeic',
  'Skolara - IELTS': 'miniap_ielts',
};

/** The name of an app's steps in the funnel; most apps have none. */
const funnelOf = ({ name = '', categoryId }: MiniAppRecord) =>
  Object.hasOwn(NAMED, name) ? NAMED[name] : categoryId === 'GAME' ? 'miniap_game' : null;

/**
 * The step is appended to the funnel's name: an app in the GAME category sends miniap_game when
 * seen, miniap_game_ok on agreement and miniap_game_deny on refusal. An app without a funnel sends
 * nothing.
 */
const record = (app: MiniAppRecord, step = '') => {
  const funnel = funnelOf(app);
  if (funnel) void buildEvent(`${funnel}${step}`);
};

/** The contest may have asked the user to open this app. It counts whether the partner answers or not. */
function completeContest({ appId }: MiniAppRecord) {
  // Two conditions must hold: the begun task has a mission id, and it names this very app. Opening
  // another app leaves the mission as it is.
  const pending = begunTask(store.getState().community, 'MINIAPP');
  if (pending?.missionId && sameId(pending.appId, appId))
    void store.dispatch(thunkCompleteMission({ missionId: pending.missionId }));
}

/** Asks the user before a partner's page learns who they are. */
export default function DoveDetailMiniAppScreen({
  route,
  navigation,
}: ScreenProps<'DoveDetailMiniAppScreen'>) {
  const { colors } = useAppTheme();
  // Without params the id is undefined rather than an error.
  const appId = route.params?.app?.appId;
  // Only the list says which page gets the user's number.
  const catalogue = useKnown(getMiniApps);
  // Stays undefined both while the list is not there yet and when the list lacks this id;
  // missing() tells the two apart.
  const app = useMiniApps()?.find((one) => sameId(one.appId, appId));
  const [showsTerms, setShowsTerms] = useState(false);
  // Waits for the record because the event's name depends on the app's name and category, which
  // the route doesn't carry.
  useEffect(() => {
    if (app) record(app);
  }, [app]);

  // The consent is passed on as 'given' because this screen has just asked for it. An app with a
  // deep link is launched directly and returns early, so neither the contest nor the busy state is
  // involved.
  const agree = () => {
    if (!app) return;
    record(app, '_ok');
    const launch = () => launchMiniApp(app.appId, { consent: 'given' });
    if (app.deepLink) return void launch();
    void once('mini app', () => {
      // The launch's promise is kept and returned to once, while completeContest runs without
      // awaiting it. The mission therefore doesn't depend on how the launch ends.
      const opening = whileBusy(launch);
      completeContest(app);
      return opening;
    });
  };
  // With nothing to go back to, the screen stays where it is, but the refusal is still recorded.
  const refuse = () => {
    if (navigation.canGoBack()) navigation.goBack();
    if (app) record(app, '_deny');
  };

  // The order matters: only a list that is sure may say that the app is gone. A failure offers
  // another try, and whatever remains counts as loading.
  const missing = () => {
    if (catalogue.sure) return <ListEmptyComponent message="Ứng dụng này không còn nữa" />;
    if (catalogue.failed)
      return <LoadFailed open message="Chưa tải được ứng dụng này." onAgain={catalogue.again} />;
    return (
      <ActivityIndicator
        size="large"
        accessibilityLabel="Đang tải"
        color={colors.primary}
        style={styles.missing}
      />
    );
  };

  const bar = (
    <MainBar beside>
      <DovePrimaryButton title={t('Ok')} disabled={!app} onPress={agree} />
      <DoveNegativeButton title={t('Deny')} onPress={refuse} />
    </MainBar>
  );
  // The terms sheet goes in through `over`, outside the scrolling content. Its text falls back
  // with ||, so an empty string from the partner shows the substitute sentence as well.
  return (
    <DayPage
      title={app?.name ?? ''}
      over={
        <BottomSheet visible={showsTerms} title={t('rule')} onClose={() => setShowsTerms(false)}>
          <ScrollView>
            <AppText style={styles.words}>{app?.tos || 'Đối tác chưa gửi điều khoản.'}</AppText>
          </ScrollView>
        </BottomSheet>
      }
    >
      {app ? (
        <ScrollPage bar={bar} picture="headset" contentContainerStyle={styles.content}>
          <CachedImage source={{ uri: app.image ?? '' }} contentFit="cover" style={styles.picture} />
          <AppText accessibilityRole="header" kind="titleS18">
            {t('introduce')} {app.name}
          </AppText>
          <AppText style={styles.words}>{app.description}</AppText>
          <AppText accessibilityRole="header" kind="titleS16">
            {t('rule')}
          </AppText>
          <AppText style={styles.words}>
            {t('content_rule')}{' '}
            <Text
              accessibilityRole="link"
              style={{ color: colors.primaryShadow, ...face('semiBold') }}
              onPress={() => setShowsTerms(true)}
            >
              {t('HERE')}
            </Text>
          </AppText>
          <View style={styles.line} />
          <AppText kind="secondary" style={styles.note}>
            Lưu ý: Bằng việc bấm vào đồng ý, bạn hiểu rằng nội dung tiếp theo không nằm trong phạm vi ứng dụng
            Velkor và chúng tôi không chịu bất kỳ trách nhiệm nào về sau
          </AppText>
        </ScrollPage>
      ) : (
        missing()
      )}
    </DayPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  picture: {
    width: '100%',
    height: 168,
    borderRadius: 16,
    backgroundColor: '#EEF6FD',
  },
  words: { lineHeight: 22 },
  line: { height: 1, backgroundColor: '#E2E4EC' },
  note: { fontSize: 12, lineHeight: 18 },
  missing: { flex: 1, padding: 32 },
});
