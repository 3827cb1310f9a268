import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import { SIGN_ROOM } from '@/shared/components/layout/useGoesOn';
import AppText from '@/shared/components/text/AppText';
import { useAppSelector } from '@/store/hooks';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { ROW_REACH } from './SwipeRow';

interface Props {
  chosen: number;
  onChoose: (tab: number) => void;
}

/** The two halves of the chat home, under the thumb: conversations and friends. */
export default function Halves({ chosen, onChoose }: Props) {
  const { colors, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const isUnread = useAppSelector(({ chat: { threads, groups } }) =>
    [...threads, ...groups].some((one) => one.isUnread),
  );
  const half = (tab: number, title: string, icon: number, isMarked = false) => {
    const isChosen = tab === chosen;
    // Beside a grey line the mark of what is unread keeps its own colour.
    const tint = isChosen ? colors.primary : isMarked ? undefined : colors.secondaryText;
    return (
      <TouchableOpacity
        accessibilityRole="tab"
        accessibilityLabel={title}
        aria-selected={isChosen}
        activeOpacity={0.8}
        style={[
          styles.half,
          isChosen
            ? {
                backgroundColor: colors.backgroundPrimary,
                borderColor: colors.primary,
                ...hardEdge(colors.activeBtnBorder),
              }
            : { backgroundColor: colors.neutral_background },
        ]}
        onPress={() => onChoose(tab)}
      >
        <Image source={icon} style={[styles.icon, tint ? { tintColor: tint } : null]} />
        <AppText kind="titleS14" style={{ color: isChosen ? colors.primaryShadow : colors.secondaryText }}>
          {title}
        </AppText>
      </TouchableOpacity>
    );
  };
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { paddingBottom: Math.max(bottom, 4) + 8 }]}>
      {half(0, t('Message'), isUnread ? icons.icMessageUnread : icons.icMessage, isUnread)}
      {half(1, t('Friends'), icons.icContact)}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 20 - ROW_REACH,
    paddingTop: SIGN_ROOM,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 -3px 5px #FFFFFF',
  },
  half: {
    flex: 1,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 24,
    borderWidth: 1.5,
    borderColor: '#FFFFFF',
    ...hardEdge('#B7CDE6'),
  },
  icon: { width: 24, height: 24 },
});
