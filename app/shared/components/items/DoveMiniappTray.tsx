import { Image, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Const } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import type { MiniAppRecord } from '@/store/miniApps/MiniAppSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import DovePrimaryButton from '../buttons/DovePrimaryButton';
import { tileGap } from '../layout/rowGap';
import AppText from '../text/AppText';

interface Props {
  miniapps: MiniAppRecord[];
  onMiniappPress?: (app: MiniAppRecord) => void;
  /** The app that is about to open. */
  busyId?: MiniAppRecord['appId'] | null;
  scrollEnabled?: boolean;
  /** Between two apps, as nearly as the last one in view allows: it is cut near its middle. */
  distance?: number;
  style?: StyleProp<ViewStyle>;
}

const SIZE = 64;
const EDGE = 20;

/** Mini apps side by side, each with its name and what is new about it. */
export default function DoveMiniappTray(props: Props) {
  const { miniapps, onMiniappPress, scrollEnabled = true, style } = props;
  const { colors, icons } = useAppTheme();
  const gap = tileGap(miniapps.length, SIZE, props.distance ?? 20, Const.fullScreenWidth - EDGE);
  // Names may be wider than their button, but never meet.
  const room = { width: SIZE + gap - 8, marginHorizontal: -(gap - 8) / 2 };
  return (
    <ScrollView
      horizontal
      scrollEnabled={scrollEnabled}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.list, { gap }]}
      style={style}
    >
      {miniapps.map((app) => {
        const { appId, name, icon, badge, badgeBGColor, badgeColor } = app;
        return (
          <View key={appId} style={styles.item}>
            <DovePrimaryButton
              accessibilityLabel={name}
              width={SIZE}
              height={SIZE}
              borderRadius={12}
              delta={4}
              bgColor={colors.miniappBgColor}
              shadowColor={colors.miniappShadowColor}
              busy={appId === props.busyId}
              onPress={() => onMiniappPress?.(app)}
            >
              {icon ? (
                <CachedImage source={{ uri: icon }} contentFit="contain" style={styles.icon} />
              ) : (
                <Image source={icons.icDoveUtility} style={styles.icon} />
              )}
            </DovePrimaryButton>
            {badge && String(badge) !== '0' ? (
              <View style={[styles.badge, { backgroundColor: badgeBGColor ?? colors.primary }]}>
                <AppText style={[styles.badgeText, { color: badgeColor ?? '#FFFFFF' }]}>{badge}</AppText>
              </View>
            ) : null}
            {/* A text alone would be no wider than the button. */}
            <View style={room}>
              <AppText center color="#FFFFFF" kind="primaryS12" numberOfLines={2} style={styles.name}>
                {name}
              </AppText>
            </View>
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Badges stand out of their buttons, and lists cut off what does.
  list: { paddingHorizontal: EDGE, paddingTop: 10 },
  item: { width: SIZE },
  icon: { width: 40, height: 40, borderRadius: 8 },
  badge: {
    position: 'absolute',
    top: -10,
    right: -10,
    zIndex: 2,
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 12,
    pointerEvents: 'none',
  },
  badgeText: { fontSize: 10 },
  name: { marginTop: 8, lineHeight: 16 },
});
