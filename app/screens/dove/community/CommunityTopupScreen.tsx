import { StyleSheet, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import type { TabLabel } from '@/shared/components/lists/TabBar';
import AppText from '@/shared/components/text/AppText';
import DoveAutoPayComponent from '@/shared/topup/DoveAutoPayComponent';
import TopUpTabs from '@/shared/topup/TopUpTabs';
import { sourceOfMission } from '@/store/community/contestMissionSource';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import CommunityTopUpBankComponent from './parts/CommunityTopUpBankComponent';
import CommunityTopUpCardComponent from './parts/CommunityTopUpCardComponent';
import ContestGround from './parts/ContestGround';

function Label({ route, focused }: TabLabel) {
  const { colors } = useAppTheme();
  return (
    <View
      style={[
        styles.pill,
        focused && { borderColor: colors.primary, backgroundColor: colors.backgroundPrimary },
      ]}
    >
      <AppText kind={focused ? 'titleS14' : 'primary'} color={focused ? 'primaryShadow' : 'secondaryText'}>
        {route.title}
      </AppText>
    </View>
  );
}

/** A mission of the contest: money on a number. Card and bank count for it, the automatic top-up doesn't. */
export default function CommunityTopupScreen({ route }: ScreenProps<'CommunityTopupScreen'>) {
  const { mission, card, amount, bank } = route.params ?? {};
  const { images } = useAppTheme();
  const missionCommunityId = sourceOfMission(mission);
  return (
    <ContestGround picture={images.img_viz2025_bgr_register_package}>
      <View style={styles.head}>
        <DoveHeader
          headerText={t('title_mission_topup')}
          backgroundColor="transparent"
          titleStyle={styles.title}
        />
      </View>
      <DaySheet>
        <TopUpTabs
          // Nobody sends a member to the tab that earns nothing.
          card={card === 'auto_pay' ? undefined : card}
          tabs={[
            {
              key: 'scratch_card',
              title: t('recharge_card'),
              render: <CommunityTopUpCardComponent missionCommunityId={missionCommunityId} />,
            },
            {
              key: 'bank',
              title: t('Bank card'),
              render: (
                <CommunityTopUpBankComponent
                  missionCommunityId={missionCommunityId}
                  amount={amount}
                  bankId={bank?.id}
                />
              ),
            },
            { key: 'auto_pay', title: t('Auto Pay'), render: <DoveAutoPayComponent /> },
          ]}
          tabBarScrollEnabled
          tabBarStyle={styles.row}
          tabStyle={styles.tab}
          label={(label) => <Label {...label} />}
          indicatorContainerStyle={styles.hidden}
        />
      </DaySheet>
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 20, ...face('bold') },
  // Short phones need the room for the form's button.
  head: { height: IS_SHORT ? 92 : 135 },
  row: { marginTop: 16, paddingHorizontal: 20, gap: 10 },
  // All of them are in view.
  tab: { flexGrow: 1, paddingHorizontal: 0 },
  hidden: { display: 'none' },
  pill: {
    alignSelf: 'stretch',
    height: 40,
    paddingHorizontal: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'rgba(233,231,233,1)',
    borderRadius: 20,
  },
});
