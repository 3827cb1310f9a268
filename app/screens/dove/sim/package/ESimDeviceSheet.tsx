import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import AppText from '@/shared/components/text/AppText';
import { useConfig } from '@/store/app/selectors';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { isJSONStringified } from '@/utils/isJSONStringified';

interface Maker {
  name: string;
  devices: string[];
  note?: string;
}

/** `[{"Apple": {"devices": ["iPhone 15"], "note": "..."}}]`, or the same in a record. */
export function readMakers(text: unknown): Maker[] {
  if (!isJSONStringified(text)) return [];
  return Object.values(JSON.parse(text) as object).flatMap((entry: unknown) =>
    Object.entries((entry ?? {}) as object).map(([name, value]) => {
      const { devices, note } = (value ?? {}) as Partial<Maker>;
      return { name, devices: Array.isArray(devices) ? devices.map(String) : [], note };
    }),
  );
}

/** Which phones take an eSIM. */
export default function ESimDeviceSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { esim_device_list: list } = useConfig();
  return (
    <BottomSheet
      visible={visible}
      title="Danh sách thiết bị hỗ trợ eSIM"
      style={styles.sheet}
      onClose={onClose}
    >
      <AppText color="secondaryText" kind="primaryH20">
        {'eSIM là SIM điện tử, được gửi về email của khách hàng\nChỉ dùng cho các dòng máy hỗ trợ eSIM'}
      </AppText>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.list, { paddingBottom: Math.max(bottom + 12, 20) }]}
      >
        {readMakers(list).map(({ name, devices, note }) => (
          <View key={name} style={[plate(colors), styles.maker]}>
            <AppText kind="titleS16">{name}</AppText>
            {devices.map((device) => (
              <AppText key={device} kind="primaryH20">
                <AppText kind="titleS14">• </AppText>
                {device}
              </AppText>
            ))}
            {note ? (
              <AppText kind="primaryH20" color="error01">
                {note}
              </AppText>
            ) : null}
          </View>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  // Its list runs on below the screen's edge instead of ending above it.
  sheet: { paddingBottom: 0 },
  list: { gap: 12, paddingTop: 16 },
  maker: { borderRadius: 20, padding: 16, gap: 4 },
});
