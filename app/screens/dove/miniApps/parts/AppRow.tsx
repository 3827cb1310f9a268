/*
 * Draws one app of the list as a row with icon, optional badge, texts and an opening button. It
 * keeps no state: the parent says whether the row is busy and receives the record when the button
 * is pressed.
 */
import { StyleSheet, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import AppText from '@/shared/components/text/AppText';
import type { MiniAppRecord } from '@/store/miniApps/MiniAppSlice';

interface Props {
  app: MiniAppRecord;
  /**
   * True while this app is being opened; only the button shows it.
   */
  busy: boolean;
  /**
   * Gets the whole record, as the parent needs more than the id.
   */
  onOpen: (app: MiniAppRecord) => void;
}

/** A partner's app: what it is, and the way in. */
export default function AppRow({ app, busy, onOpen }: Props) {
  // An empty badge text draws no bubble at all, and empty colours fall back to the defaults just
  // as missing ones do.
  const { name, icon, description, badge, badgeBGColor, badgeColor } = app;
  return (
    <View style={styles.row}>
      <View>
        <CachedImage source={{ uri: icon ?? '' }} style={styles.icon} />
        {badge ? (
          <View style={[styles.badge, { backgroundColor: badgeBGColor || '#C2185B' }]}>
            <AppText style={[styles.badgeText, { color: badgeColor || '#FFFFFF' }]}>{badge}</AppText>
          </View>
        ) : null}
      </View>
      <View style={styles.words}>
        <AppText kind="titleS16" color="#FFFFFF" numberOfLines={2} style={styles.name}>
          {name}
        </AppText>
        <AppText even color="#E3EAFF" numberOfLines={2} style={styles.description}>
          {description}
        </AppText>
      </View>
      <DoveNegativeButton
        title="Mở"
        accessibilityLabel={`Mở ${name ?? ''}`}
        width={80}
        height={32}
        busy={busy}
        onPress={() => onOpen(app)}
      />
    </View>
  );
}

/**
 * The badge hangs over the icon's upper right corner and takes no room in the row. The texts may
 * shrink (minWidth 0), so long names are cut instead of pushing the button out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 64, height: 64, borderRadius: 16, backgroundColor: 'rgba(255,255,255,0.12)' },
  badge: {
    position: 'absolute',
    top: -8,
    right: -10,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#FFFFFF',
  },
  badgeText: { fontSize: 10, lineHeight: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  name: { fontSize: 15, lineHeight: 20 },
  description: { fontSize: 13, lineHeight: 18 },
});
