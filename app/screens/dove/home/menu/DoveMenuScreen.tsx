import { Button, Image, ScrollView, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DoveBannerButton from '@/shared/components/buttons/DoveBannerButton';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { showCareDialog } from '@/shared/components/dialog/careDialog';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import { useClockShade } from '@/shared/components/layout/useClockShade';
import AppText from '@/shared/components/text/AppText';
import { useLogged, useVelkorUser } from '@/store/account/selectors';
import { useEnv } from '@/store/app/selectors';
import { useGetPassportBanner, useScrollableMenuScreenBg } from '@/store/dove/season';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useMyPassport } from '@/store/dove/selectors';
import { thunkGetS2SProfile } from '@/store/dove/socialOperations';
import { useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { whenKnown } from '@/store/known/whenKnown';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { store } from '@/store/store';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';
import Dusk from '../parts/Dusk';
import TabEnd from '../parts/TabEnd';
import { CARD } from '../parts/layout';
import { askToSignOut } from './leave';
import MenuHeader from './MenuHeader';
import MenuRow from './MenuRow';
import VersionLabel from './VersionLabel';

/** An invitation without the code credits nobody. */
const invite = async () => {
  if (await whenKnown(thunkGetS2SProfile))
    NavigatorUtil.gotoInviteFriend(store.getState().dove.s2sProfile?.refDownload);
};

/** Everything about the user and the app that has no tab of its own. */
export default function DoveMenuScreen() {
  const { icons, colors } = useAppTheme();
  const clock = useClockShade();
  const logged = useLogged();
  const isSubscriber = useVelkorUser();
  const isDeveloping = useEnv() === 'DEV';
  const passport = useMyPassport();
  // Who comes here first, by a link, has a passport as well.
  useKnown(isSubscriber ? thunkGetDoveUser : null);
  useKnown(isSubscriber ? loadProfile : null);
  const passportBanner = useGetPassportBanner();
  const background = useScrollableMenuScreenBg();
  const code = useAppSelector(({ dove }) => dove.s2sProfile?.refDownload);
  const referral = useKnown(isSubscriber ? thunkGetS2SProfile : null);

  return (
    <DoveBackground>
      <ScrollView {...clock.list} showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <ErrorableImage source={background} width={Const.fullScreenWidth} style={styles.background} />
        <MenuHeader />
        <DaySheet style={styles.sheet}>
          {!logged && (
            <DovePrimaryButton
              title={t('Login')}
              delta={4}
              onPress={() => NavigatorUtil.resetTo('DoveHomeLoginScreen')}
            />
          )}
          {passport === null && passportBanner ? (
            <DoveBannerButton
              accessibilityLabel="Nhận hộ chiếu Velkor"
              banner={{ uri: passportBanner }}
              width={CARD}
              borderRadius={12}
              bgColor="transparent"
              shadowColor="transparent"
              onPress={() => NavigatorUtil.goToDoveMuaSim()}
            />
          ) : null}
          {isSubscriber && (
            <MenuRow
              icon={icons.icDoveSubInfo}
              title={t('Subscriber Information')}
              onPress={() => NavigatorUtil.navigate('DoveAccountInfoScreen')}
            />
          )}
          {logged && (
            <MenuRow
              icon={icons.icDoveBadge}
              title={t('Badge')}
              onPress={() => NavigatorUtil.navigate('DoveBadgeScreen')}
            />
          )}
          <MenuRow
            icon={icons.icDovePlanet}
            title={t('Season maps')}
            onPress={() => NavigatorUtil.navigate('DoveSeasonMaps')}
          />
          {isSubscriber && (
            <>
              <MenuRow
                icon={icons.icFillReferer}
                title={t('Referer')}
                onPress={() => NavigatorUtil.navigate('DoveS2SUpdateDownloadRefScreen')}
              />
              <MenuRow icon={icons.icDoveReferer} title={t('Referer code')} onPress={() => void invite()}>
                <AppText kind="titleS14" color="primaryShadow">
                  {referral.here || code ? code : UNKNOWN}
                </AppText>
                <Image source={icons.icCopy} style={styles.copy} />
              </MenuRow>
            </>
          )}
          <MenuRow icon={icons.icDoveFaq} title={t('q&a')} onPress={() => NavigatorUtil.goToDoveFAQ()} />
          <MenuRow icon={icons.icDoveVelkorCall} title={t('hotline')} onPress={showCareDialog} />
          <MenuRow
            icon={icons.icDoveUtility}
            title={t('Utilities')}
            onPress={() => NavigatorUtil.navigate('DoveUtilitiesScreen')}
          />
          <MenuRow
            icon={icons.icDoveSetting}
            title={t('Settings')}
            onPress={() => NavigatorUtil.navigate('DoveSettingScreen')}
          />
          <VersionLabel />
          {isDeveloping && (
            <View style={styles.developers}>
              <Button title="Test" onPress={() => NavigatorUtil.navigate('TestNavigatorScreen')} />
              <Button title="Logs" onPress={() => NavigatorUtil.navigate('DoveLogsScreen')} />
            </View>
          )}
          {logged && (
            <DoveNegativeButton title={t('Sign out')} delta={4} style={styles.leave} onPress={askToSignOut} />
          )}
          <TabEnd />
        </DaySheet>
      </ScrollView>
      {clock.shade}
      <Dusk ground={colors.background} />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  background: { position: 'absolute', top: 0, left: 0 },
  sheet: { paddingHorizontal: 20, paddingTop: 20, gap: 16 },
  copy: { width: 20, height: 20, marginLeft: 8, tintColor: '#000000' },
  developers: { gap: 8 },
  leave: { marginTop: 12 },
});
