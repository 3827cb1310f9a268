import { Image, StyleSheet, View } from 'react-native';
import { Toast } from '@/services/Toast';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import type { AppTextProps } from '@/shared/components/text/AppText';
import type { CommunityMission } from '@/store/community/records';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import InkedText from './InkedText';
import type { missionState } from './missionState';
import { rewardText } from './rewardText';

interface Props {
  mission: CommunityMission;
  state: ReturnType<typeof missionState>;
  /** The two colours of its level, and the tone that outlines words on them. */
  gradient: readonly string[];
  ink: string;
  onOpen: (mission: CommunityMission, isRepeat: boolean) => unknown;
  /** Below its name: what it brings or has brought, unless the caller knows better. */
  reward?: string;
}

/** Of a row with the space below it. */
export const MISSION_HEIGHT = 86;

interface Look {
  sign?: IconName;
  /** The round arrow is a picture of its own. */
  tint?: string;
  /** What is read out after its name. */
  says: string;
  /** How its reward is written. */
  points?: Pick<AppTextProps, 'kind' | 'color'>;
}

const BOLD = { kind: 'titleS14' } as const;
const EARNED = { color: 'bts2024Point' } as const;
const LOOKS: Record<Props['state']['is'], Look> = {
  new: { sign: 'icDoveRightArrow', tint: '#FFFFFF', says: '', points: BOLD },
  again: { sign: 'icRefresh', says: '', points: BOLD },
  tomorrow: { sign: 'icRefresh', says: ', đã xong', points: EARNED },
  done: { says: ', đã xong', points: EARNED },
  locked: { sign: 'icBts2024MissionLock', tint: '#FFFFFF', says: ', đang khoá' },
};

const tomorrow = () => Toast.show('Hẹn bạn chơi lại vào ngày mai nha! ');

/** One mission of the map: what it is, what it brings, and whether it can be played now. */
export default function MissionRow({
  mission,
  state,
  gradient,
  ink,
  onOpen,
  reward = rewardText(mission, state.entry),
}: Props) {
  const { icons } = useAppTheme();
  const { is, playable, isRepeat } = state;
  const { sign, tint, says, points } = LOOKS[is];
  const press = playable ? () => onOpen(mission, isRepeat) : is === 'tomorrow' ? tomorrow : undefined;
  const edge = playable ? ink : undefined;

  return (
    <View style={styles.row}>
      {playable && (
        <Image source={icons.icViz2025Left} style={[styles.pointer, { tintColor: gradient[0] }]} />
      )}
      <DovePrimaryButton
        height={70}
        borderRadius={12}
        delta={0}
        hideBanner
        gradient={gradient}
        bgColor={playable ? undefined : '#16125D66'}
        shadowColor="transparent"
        showInsetShadow={false}
        accessibilityLabel={`${[mission.missionOrder, mission.name].filter(Boolean).join('. ')}${reward && `, ${reward}`}${says}`}
        onPress={press}
      >
        <View style={styles.content}>
          <View style={styles.words}>
            <InkedText ink={edge} kind="titleS14" numberOfLines={2}>
              {mission.name}
            </InkedText>
            {reward ? (
              <InkedText ink={edge} {...points} numberOfLines={1} style={styles.reward}>
                {reward}
              </InkedText>
            ) : null}
          </View>
          {sign && (
            <Image source={icons[sign]} resizeMode="contain" style={[styles.sign, { tintColor: tint }]} />
          )}
        </View>
      </DovePrimaryButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: MISSION_HEIGHT },
  pointer: { position: 'absolute', left: -11, top: 27, width: 14, height: 16 },
  content: {
    width: '100%',
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  words: { flexShrink: 1 },
  reward: { fontSize: 13, marginTop: 2 },
  sign: { width: 20, height: 20 },
});
