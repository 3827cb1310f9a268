import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import { AccountApi } from '@/services/api/AccountApi';
import { isSuccess } from '@/services/http/isSuccess';
import { tellFailure } from '@/services/http/tellFailure';
import { keepAsking } from '@/services/http/untilAnswered';
import DoveAvatarPicker from '@/shared/components/avatar/DoveAvatarPicker';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import MainBar from '@/shared/components/layout/MainBar';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import LoginFirst from '@/shared/components/lists/LoginFirst';
import DoveCellDetailRow from '@/shared/components/rows/DoveCellDetailRow';
import AppText from '@/shared/components/text/AppText';
import { loadSubscriberInfo } from '@/store/account/operations';
import { useLogged, useMyName, useSubscriberInfo } from '@/store/account/selectors';
import { useMyPako } from '@/store/dove/selectors';
import { useAppDispatch } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';

const ROWS = [
  { label: () => t('Full name'), key: 'name' },
  { label: () => t('Phone number'), key: 'phone' },
  { label: () => 'Email', key: 'email' },
  { label: () => t('Birth of date'), key: 'birthDate' },
  { label: () => t('Gender'), key: 'genderText' },
  { label: () => t('Nationality'), key: 'nationality' },
  { label: () => t('Citizen ID number'), key: 'idNumber' },
  { label: () => t('Start date'), key: 'startDateTime' },
] as const;

/** What the operator holds about the number, and the way to bring it up to date when the server asks for it. */
export default function DoveAccountInfoScreen() {
  const dispatch = useAppDispatch();
  const { colors } = useAppTheme();
  const info = useSubscriberInfo();
  const logged = useLogged();
  const known = useKnown(info ? null : loadSubscriberInfo);
  const [isPulled, setPulled] = useState(false);
  const [needsUpdate, setNeedsUpdate] = useState(false);

  const refresh = async () => {
    setPulled(true);
    const reply = await dispatch(loadSubscriberInfo()).unwrap();
    setPulled(false);
    if (info && !isSuccess(reply)) tellFailure(reply);
  };
  useEffect(() => {
    if (!logged) return;
    return keepAsking(AccountApi.checkStatus, ({ data }) => setNeedsUpdate(Boolean(data?.need_update)));
  }, [logged]);

  const record = () => {
    if (!logged) return <LoginFirst />;
    if (!info && known.failed)
      return (
        <LoadFailed
          message={known.why || 'Chưa tải được thông tin thuê bao.\nBạn thử lại sau ít phút nhé.'}
          onAgain={known.again}
        />
      );
    return (
      <View style={[plate(colors), styles.card]}>
        {ROWS.map(({ label, key }, i) => (
          <DoveCellDetailRow
            key={key}
            textLeft={label()}
            textRight={info ? info[key] : known.here ? '' : UNKNOWN}
            styleTextRight={styles.value}
            style={[styles.row, i > 0 && { borderTopWidth: 1.5, borderColor: colors.doveSecondaryButtonBg }]}
          />
        ))}
      </View>
    );
  };

  return (
    <DoveBackground>
      <DoveHeader headerText={t('AccountInfo')} backgroundColor="transparent" />
      <Person />
      <DaySheet>
        <ScrollPage
          picture={info && 'passport'}
          bar={
            needsUpdate && (
              <MainBar>
                <DovePrimaryButton
                  height={48}
                  delta={4}
                  title={t('Update information')}
                  onPress={() => NavigatorUtil.navigate('DoveEkycScreen')}
                />
              </MainBar>
            )
          }
          contentContainerStyle={styles.content}
          refreshControl={
            <PullToRefresh refreshing={isPulled} color={colors.primary} onRefresh={() => void refresh()} />
          }
        >
          {record()}
        </ScrollPage>
      </DaySheet>
    </DoveBackground>
  );
}

/** Who it is about, on the night side of the screen. */
function Person() {
  const { colors } = useAppTheme();
  const name = useMyName();
  const { badge } = useMyPako();
  return (
    <View style={styles.person}>
      <DoveAvatarPicker size={72} />
      <View style={styles.names}>
        <AppText kind="titleS20" color="labelColor">
          {name}
        </AppText>
        {badge ? (
          <TouchableOpacity
            accessibilityRole="button"
            onPress={() => NavigatorUtil.navigate('DoveBadgeScreen')}
          >
            <LinearGradient
              colors={colors.flexBadgeGradient as unknown as [string, string]}
              style={styles.badge}
            >
              <AppText kind="titleS14" color="#4A0A36" style={styles.badgeName}>
                {badge.name}
              </AppText>
            </LinearGradient>
          </TouchableOpacity>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
    paddingBottom: 20,
  },
  names: { flex: 1, alignItems: 'flex-start', gap: 8 },
  badge: { minHeight: 24, borderRadius: 12, paddingHorizontal: 12, justifyContent: 'center' },
  badgeName: { fontSize: 13 },
  content: { gap: 22 },
  card: { borderRadius: 20, paddingHorizontal: 16, paddingVertical: 4 },
  row: { minHeight: 48, paddingHorizontal: 0, gap: 16 },
  value: { fontSize: 15, lineHeight: 20 },
});
