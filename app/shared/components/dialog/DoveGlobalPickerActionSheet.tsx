import { useEffect, useMemo, useRef, useState, type ComponentType, type ReactNode } from 'react';
import { FlatList, Modal, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { device } from '@/platform/device';
import { useAppTheme } from '@/theme/useAppTheme';
import { isMatchSearch } from '@/utils/isMatchSearch';
import { Space10 } from '../layout/Space';
import { FEW_AHEAD } from '../lists/fewAhead';
import ListEmptyComponent from '../lists/ListEmptyComponent';
import DoveBackground from '../layout/DoveBackground';
import DaySheet from '../layout/DaySheet';
import DoveHeader from '../layout/DoveHeader';
import DoveCustomTextInput from '../fields/DoveCustomTextInput';
import type { CustomTextInputProps } from '../fields/labelledInput';
import type { DoveGlobalPickerActionSheetRef } from './overlayRefs';
import PickerRow from './PickerRow';
import type { PickerActionSheetParams, PickerItem } from './types';
import { useScreenBelow } from './useScreenBelow';

const REPORT_DELAY = 300;

const matches = ({ title, subtitle }: PickerItem, query: string) =>
  [title, subtitle].some((text) => typeof text === 'string' && isMatchSearch(text, query));

/** What the sheet is made of. */
export interface PickerDress {
  Ground: ComponentType<{ children: ReactNode }>;
  Head: ComponentType<{ headerText?: string; backgroundColor?: string; onBackPress: () => void }>;
  headColor?: string;
  Search: ComponentType<CustomTextInputProps>;
  /** Rows without a picture keep its place. */
  alwaysIcon?: boolean;
}

interface Props {
  pickerRef: typeof DoveGlobalPickerActionSheetRef;
  dress?: PickerDress;
}

const GAMIFIED: PickerDress = {
  Ground: DoveBackground,
  Head: DoveHeader,
  headColor: 'transparent',
  Search: DoveCustomTextInput,
};

/** A full-screen list with a search, of which the user takes one entry. */
export default function DoveGlobalPickerActionSheet({ pickerRef, dress = GAMIFIED }: Props) {
  const { Ground, Head, Search } = dress;
  const [params, setParams] = useState<PickerActionSheetParams>({ data: [] });
  const [visible, setVisible] = useState(false);
  const [query, setQuery] = useState('');
  const { icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const shown = useRef(visible);
  shown.current = visible;

  useEffect(() => {
    pickerRef.current = {
      show(next) {
        if (!Array.isArray(next?.data) || !next.data.length) return;
        if (!shown.current) setQuery('');
        setParams(next);
        setTimeout(() => setVisible(true));
      },
    };
    return () => {
      pickerRef.current = null;
    };
  }, [pickerRef]);

  const { data, headerTitle, defaultSelectedItem, onSelectItem, customRenderItem, customSearch } = params;
  const found = useMemo(
    () => data.filter((item) => (customSearch ?? matches)(item, query)),
    [data, customSearch, query],
  );
  const close = () => setVisible(false);
  useScreenBelow(visible, close);
  const choose = (item: PickerItem) => {
    // A second tap while the sheet is closing.
    if (!shown.current) return;
    shown.current = false;
    close();
    if (onSelectItem) setTimeout(() => onSelectItem(item), REPORT_DELAY);
  };
  const isSelected = ({ id }: PickerItem) =>
    defaultSelectedItem?.id !== undefined && String(defaultSelectedItem.id) === String(id);

  return (
    <Modal
      statusBarTranslucent
      animationType={device.os === 'ios' ? 'slide' : 'fade'}
      aria-label={headerTitle}
      visible={visible}
      onRequestClose={close}
    >
      <Ground>
        <Head headerText={headerTitle} backgroundColor={dress.headColor} onBackPress={close} />
        <DaySheet>
          <View style={styles.search}>
            <Search
              accessibilityLabel="Tìm trong danh sách"
              prefixIcon={icons.icSearch}
              value={query}
              onChangeText={setQuery}
              onClear={() => setQuery('')}
            />
          </View>
          <FlatList
            {...FEW_AHEAD}
            data={found}
            keyExtractor={(item, index) => String(item.id ?? index)}
            keyboardShouldPersistTaps="handled"
            ItemSeparatorComponent={Space10}
            ListEmptyComponent={<ListEmptyComponent />}
            contentContainerStyle={[styles.list, { paddingBottom: bottom + 12 }]}
            renderItem={({ item, index }) =>
              customRenderItem ? (
                customRenderItem({ item, index })
              ) : (
                <PickerRow
                  item={item}
                  selected={isSelected(item)}
                  alwaysIcon={dress.alwaysIcon}
                  onPress={() => choose(item)}
                />
              )
            }
          />
        </DaySheet>
      </Ground>
    </Modal>
  );
}

const styles = StyleSheet.create({
  search: { marginTop: 20, marginHorizontal: 20 },
  list: { flexGrow: 1, paddingTop: 12, paddingHorizontal: 20 },
});
