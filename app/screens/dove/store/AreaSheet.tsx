import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import type { List } from '@/hooks/useList';
import { t } from '@/i18n/i18n';
import type { StoreArea } from '@/services/api/CmsApi';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import { SIGN_ROOM } from '@/shared/components/layout/useGoesOn';
import ServerList from '@/shared/components/lists/ServerList';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';

interface Props {
  visible: boolean;
  title: string;
  areas: List<StoreArea>;
  chosen: StoreArea | null;
  onChoose: (area: StoreArea) => void;
  onClose: () => void;
}

/** Provinces or districts to choose from. What is chosen counts at once. */
export default function AreaSheet({ visible, title, areas, chosen, onChoose, onClose }: Props) {
  const { colors, icons } = useAppTheme();
  return (
    <BottomSheet visible={visible} title={title} style={styles.content} onClose={onClose}>
      <ServerList
        open
        list={areas}
        gap={0}
        rowHeight={48}
        contentStyle={styles.list}
        bar={
          <View style={styles.foot}>
            <DovePrimaryButton delta={4} title={t('Confirm')} onPress={onClose} />
          </View>
        }
        row={(area) => {
          const on = sameId(area.areaId, chosen?.areaId);
          return (
            <TouchableOpacity
              accessibilityRole="radio"
              accessibilityLabel={area.name}
              aria-checked={on}
              style={[styles.row, { borderColor: colors.doveSecondaryButtonBg }]}
              onPress={() => onChoose(area)}
            >
              <AppText
                kind={on ? 'titleS14' : 'primary'}
                color={on ? 'primaryShadow' : undefined}
                style={styles.name}
              >
                {area.name}
              </AppText>
              {on && <Image source={icons.icTick} style={[styles.tick, { tintColor: colors.primary }]} />}
            </TouchableOpacity>
          );
        }}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { height: Const.fullScreenHeight * 0.64, paddingHorizontal: 0 },
  list: { paddingTop: 0, paddingBottom: 20 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, gap: 12 },
  name: { flex: 1, fontSize: 15 },
  tick: { width: 16, height: 16 },
  // Rows sink into its light.
  foot: { paddingHorizontal: 20, paddingTop: SIGN_ROOM, boxShadow: '0 -10px 14px white' },
});
