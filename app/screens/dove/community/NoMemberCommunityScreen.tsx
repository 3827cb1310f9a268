import { useIsFocused } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useCommunityConfig, useCommunityRewards } from '@/store/community/selectors';
import ErrorableImage from '@/theme/ErrorableImage';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import ContestGround from './parts/ContestGround';
import GiftForTopSchool from './parts/GiftForTopSchool';
import HomeAwaited from './parts/HomeAwaited';
import HomeGround from './parts/HomeGround';
import { inviteToVelkor } from './parts/inviteToVelkor';
import { INNER, NIGHT, units, WIDTH } from './parts/measures';
import MemberReward from './parts/MemberReward';
import RoundButtons, { type RoundButton } from './parts/RoundButtons';
import SchoolRankTab2025 from './parts/SchoolRankTab2025';
import { useFittingHome } from './parts/useFittingHome';
import { useHomeButtons } from './parts/useHomeButtons';
import { useShortRefresh } from './parts/useShortRefresh';
import { useVisitorLoads } from './parts/useVisitorLoads';

/** The contest home for everybody who has no school yet: why to take part, what to win, and the way in. */
export default function NoMemberCommunityScreen() {
  const { images, colors } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const focused = useIsFocused();
  const config = useCommunityConfig();
  const memberRewards = useCommunityRewards('MEMBER');
  const schoolRewards = useCommunityRewards('SCHOOL');
  const awaited = useFittingHome('NoMemberCommunityScreen');
  const refresh = useShortRefresh(useVisitorLoads());

  const { img_bts2024_home_bg: ground, bts2024_home_header_color: color } = config;
  const steps = config.COMMUNITY_STEP_PARTICIPATE;
  const buttons: RoundButton[] = [
    ...useHomeButtons(),
    { icon: 'icVIZ2025icShare', label: 'Chia sẻ', onPress: inviteToVelkor },
  ];

  if (awaited) return <HomeAwaited membership={awaited} />;
  return (
    <ContestGround>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<PullToRefresh {...refresh} color={colors.primary} />}
      >
        <View style={[styles.strip, { height: top / 2 }]} />
        <HomeGround address={ground} otherwise={images.viz2025_home_bgr_unregistered} lowered />
        <DoveHeader
          headerText={t('back_to_school')}
          headerTextColor={typeof color === 'string' && color ? color : undefined}
          backgroundColor="transparent"
          titleStyle={styles.title}
        />
        <RoundButtons top={top + 90} buttons={buttons} />
        <View style={{ height: Math.max((Const.fullScreenHeight * 253) / 795, FEET) - top - 60 }} />
        <View style={[styles.reasons, { marginTop: 20 + top / 2 }]}>
          <ErrorableImage source={images.viz2025_home_three_reason} width={WIDTH - 34} />
          <View style={styles.three}>
            {(['viz2025_reason1', 'viz2025_reason2', 'viz2025_reason3'] as const).map((reason) => (
              <ErrorableImage key={reason} source={images[reason]} width={REASON} />
            ))}
          </View>
        </View>
        <ErrorableImage source={images.viz2025_rule} width={WIDTH - 20} style={styles.rule} />
        <MemberReward memberRewards={memberRewards} imgTitle={images.viz2025_home_individual_award} />
        <View style={styles.schools}>
          <GiftForTopSchool schoolRewards={schoolRewards} />
        </View>
        {Array.isArray(steps) && (
          <View style={styles.steps}>
            <ErrorableImage source={images.viz2025_home_step_join} width={units(195)} />
            <View style={styles.grid}>
              {(steps as string[]).map((step, i) => (
                <ErrorableImage
                  key={step}
                  source={{ uri: step }}
                  width={INNER / 2 - 6}
                  style={i % 2 ? styles.right : styles.left}
                />
              ))}
            </View>
          </View>
        )}
        <View style={styles.top}>
          <ErrorableImage source={images.viz2025_home_top_school_header} width={units(195)} />
        </View>
        <SchoolRankTab2025 wantLimit={10} hideMySchool scrollEnabled={false} isFocused={focused} />
        <DovePrimaryButton
          title="Đăng ký tham gia ngay"
          width={INNER}
          style={styles.join}
          onPress={() => NavigatorUtil.navigate('CommunityRegisterScreen')}
        />
        <View style={{ height: bottom + 32 }} />
      </ScrollView>
    </ContestGround>
  );
}

const REASON = (WIDTH - 34 - 32) / 3;
/** Where the climbers stand in the picture: the title begins below them on short phones, too. */
const FEET = units(262);

const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: NIGHT[0] },
  title: { fontSize: 20, ...face('bold'), lineHeight: 28 },
  reasons: { alignItems: 'center', gap: 12 },
  three: { flexDirection: 'row', gap: 16 },
  rule: { alignSelf: 'center', marginTop: 20 },
  schools: { marginTop: 20 },
  steps: { marginTop: 20, alignItems: 'center', gap: 16 },
  grid: { width: INNER, flexDirection: 'row', flexWrap: 'wrap' },
  left: { marginRight: 6, marginBottom: 12 },
  right: { marginLeft: 6, marginBottom: 12 },
  top: { marginTop: 32, alignItems: 'center' },
  join: { alignSelf: 'center', marginTop: 32 },
});
