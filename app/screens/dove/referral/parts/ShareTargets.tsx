import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { myLink, shareLink } from '../useReferral';

const TARGETS: [name: string, icon: IconName][] = [
  ['Messenger', 'icDoveS2SMessenger'],
  ['Tiktok', 'icDoveS2STiktok'],
  ['Instagram', 'icDoveS2SInstargram'],
  ['Zalo', 'icDoveS2SZalo'],
];

/** Where friends are. The phone's own sheet lets the user choose among them. */
export default function ShareTargets() {
  const { icons } = useAppTheme();
  return (
    <View style={styles.block}>
      <AppText kind="titleS14" color="#FFFFFF" center>
        Chia sẻ thôi nào cạ cứng ơi!
      </AppText>
      <View style={styles.row}>
        {TARGETS.map(([name, icon]) => (
          <TouchableOpacity
            key={name}
            accessibilityRole="button"
            style={styles.target}
            onPress={() => shareLink(myLink())}
          >
            <Image source={icons[icon]} resizeMode="contain" style={styles.icon} />
            <AppText kind="primaryS12" color="#FFFFFF">
              {name}
            </AppText>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 24, gap: 16 },
  row: { flexDirection: 'row' },
  target: { flex: 1, alignItems: 'center', gap: 8 },
  icon: { width: 32, height: 32 },
});
