import { Image, StyleSheet, View, type ImageRequireSource } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { DoveUtils } from '@/services/api/DoveApi';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import AppText from '@/shared/components/text/AppText';
import type { JourneyMission } from '@/store/dove/DoveSlice';
import type { ImageKey } from '@/theme/BaseImages';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import type { Frame } from './JourneyMap';
import { ICE_WORDS } from './layouts';

export type NodeState = 'done' | 'current' | 'ahead' | 'soon';

const GROUND: Record<NodeState, ImageKey> = {
  done: 'img_dove_mission_completed_tooltip_bg',
  current: 'img_dove_mission_tooltip_bg',
  ahead: 'img_dove_mission_gray_tooltip_bg',
  soon: 'img_dove_mission_coming_soon_tooltip_bg',
};

/** Coins, badges, and gift boxes or else costumes. */
function Rewards({ mission }: { mission: JourneyMission }) {
  const { icons, images, colors } = useAppTheme();
  const { coin, badgeIds = [], giftBoxIds = [], itemIds = [] } = mission;
  const costumes = itemIds.filter((id) => DoveUtils.getItemType(id) === 'COSTUME').length;
  const entries: [picture: ImageRequireSource, count: number][] = [
    [icons.icCoin, Number(coin) || 0],
    [icons.icDoveBadge, badgeIds.length],
    giftBoxIds.length ? [images.img_mission_reward_box, giftBoxIds.length] : [icons.icDoveClothes, costumes],
  ];
  return (
    <View style={styles.pill}>
      {entries
        .filter(([, count]) => count)
        .map(([picture, count]) => (
          <View key={picture} style={styles.reward}>
            <Image source={picture} resizeMode="contain" style={styles.picture} />
            <AppText
              kind="primaryS12"
              style={{ color: colors.missionTooltipQuantity }}
            >{`+${formatCurrency(count, true)}`}</AppText>
          </View>
        ))}
    </View>
  );
}

interface Props {
  frame: Frame;
  state: NodeState;
  mission?: JourneyMission;
  onStart: (mission: JourneyMission) => void;
}

/** What a node of the ice map tells when it is touched. It hangs below the node, over those that follow. */
export default function IceTooltip({ frame, state, mission, onStart }: Props) {
  const { icons, images, colors } = useAppTheme();
  const name = (color: '#FFFFFF' | 'secondaryText') => (
    <AppText kind="titleS14" color={color} center style={styles.name}>
      {mission?.name}
    </AppText>
  );
  if (state === 'soon' || !mission)
    return (
      <ErrorableImage source={images[GROUND.soon]} width={ICE_WORDS} style={[styles.tip, placeOf(frame)]} />
    );
  return (
    <View style={[styles.tip, placeOf(frame)]}>
      <Image source={images[GROUND[state]]} resizeMode="stretch" style={styles.ground} />
      <View style={styles.inside}>
        {name(state === 'ahead' ? 'secondaryText' : '#FFFFFF')}
        {state === 'done' && (
          <View style={[styles.badge, { backgroundColor: colors.missionCompletedBadgeBg }]}>
            <AppText kind="primaryS12" color="#FFFFFF">
              {t('Completed')}
            </AppText>
          </View>
        )}
        {state === 'current' && (
          <>
            <Rewards mission={mission} />
            <DoveNegativeButton
              hideBanner
              title={t('Do it now')}
              height={28}
              delta={2}
              style={styles.start}
              titleStyle={styles.act}
              onPress={() => onStart(mission)}
            />
          </>
        )}
        {state === 'ahead' && (
          <>
            <Image source={icons.icDoveLocked} style={styles.lock} />
            <AppText kind="secondary" color="secondaryText" center>
              Hoàn thành nhiệm vụ phía trước để mở khoá
            </AppText>
          </>
        )}
      </View>
    </View>
  );
}

const EDGE = 8;
/** In the middle below its node, and whole on the screen. */
const placeOf = ({ left, width, height }: Frame) => {
  const room = Const.fullScreenWidth - EDGE - ICE_WORDS - left;
  return { left: Math.min(room, Math.max(EDGE - left, (width - ICE_WORDS) / 2)), top: height + 4 };
};

const styles = StyleSheet.create({
  tip: { position: 'absolute', width: ICE_WORDS },
  ground: { position: 'absolute', width: '100%', height: '100%' },
  // Low enough to leave the next node in sight.
  inside: { alignItems: 'center', gap: 4, paddingTop: 13, paddingBottom: 10, paddingHorizontal: 12 },
  name: { fontSize: 12, lineHeight: 16 },
  badge: { height: 22, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 11 },
  pill: {
    alignSelf: 'stretch',
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderRadius: 11,
    backgroundColor: '#FFFFFF',
  },
  reward: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  picture: { width: 12, height: 12 },
  // Its face rests above its base.
  start: { marginTop: 4 },
  act: { fontSize: 12 },
  lock: { width: 20, height: 20 },
});
