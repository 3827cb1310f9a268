import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type FlatList } from 'react-native';
import { useList } from '@/hooks/useList';
import { useWayHome } from '@/hooks/useWayHome';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { keyboard } from '@/platform/keyboard';
import { CmsApi, type StoreArea } from '@/services/api/CmsApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import DayPage from '@/shared/components/layout/DayPage';
import MainBar from '@/shared/components/layout/MainBar';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import ServerList from '@/shared/components/lists/ServerList';
import SelectRow from '@/shared/components/rows/SelectRow';
import DoveRenderStoreItem from '@/shared/components/stores/DoveRenderStoreItem';
import { useAppDispatch } from '@/store/hooks';
import { SubscriberActions, type StoreInfo } from '@/store/subscriber/SubscriberSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import AreaSheet from './AreaSheet';

const PAGE = 50;
/** A burst of changes asks once; a chosen card scrolls up once its map has opened. */
const PAUSE = 750;

const areasOf = (reply: ApiResponse) =>
  isSuccess(reply) ? { rows: rowsOf<StoreArea>(reply.data, 'areaId') } : null;
const areaId = { idOf: (area: StoreArea) => area.areaId };

/** The operator's shops. One can be chosen for picking a SIM up. */
export default function DoveStorePickerScreen({ route }: ScreenProps<'DoveStorePickerScreen'>) {
  const { choosable = false, backToHome = false } = route.params ?? {};
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  useWayHome(backToHome);
  const [text, setText] = useState('');
  const [province, setProvince] = useState<StoreArea | null>(null);
  const [district, setDistrict] = useState<StoreArea | null>(null);
  const [selected, setSelected] = useState<StoreInfo | null>(null);
  const [open, setOpen] = useState<'province' | 'district' | null>(null);
  /** What is shown: all its pages answer the same question. */
  const [query, setQuery] = useState<{
    provinceId?: StoreArea['areaId'];
    wardId?: StoreArea['areaId'];
    q: string;
  }>({ q: '' });
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const list = useRef<FlatList>(null);
  /** Brings a chosen card into view. Other shops may have taken its place by then. */
  const scrolling = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(
    () => () => {
      clearTimeout(waiting.current);
      clearTimeout(scrolling.current);
    },
    [],
  );

  const provinces = useList<StoreArea>(async () => areasOf(await CmsApi.getProvinces()), areaId);
  const districts = useList<StoreArea>(
    async () => (province ? areasOf(await CmsApi.getDistricts(province.areaId)) : { rows: [] }),
    { ...areaId, question: province?.areaId },
  );
  const stores = useList<StoreInfo>(
    async (page = 0) => {
      const reply = await CmsApi.getStores({ ...query, limit: PAGE, page });
      if (!isSuccess(reply)) return null;
      const rows = rowsOf<StoreInfo>(reply.data?.rows, 'Id');
      const isLast = !rows.length || page * PAGE + rows.length >= Number(reply.data?.count);
      return { rows, next: isLast ? undefined : page + 1 };
    },
    { question: query, idOf: ({ Id }) => Id },
  );

  const ask = (q: string, area: { province: StoreArea | null; district: StoreArea | null }, pause = 0) => {
    clearTimeout(waiting.current);
    const next = { provinceId: area.province?.areaId, wardId: area.district?.areaId, q };
    waiting.current = setTimeout(() => {
      clearTimeout(scrolling.current);
      setQuery(next);
    }, pause);
  };
  const choose = (area: StoreArea) => {
    if (open === 'district') {
      setDistrict(area);
      return ask('', { province, district: area }, PAUSE);
    }
    if (sameId(area.areaId, province?.areaId)) return;
    setProvince(area);
    setDistrict(null);
    setSelected(null);
    ask('', { province: area, district: null }, PAUSE);
  };
  const openSheet = (which: 'province' | 'district') => {
    keyboard.dismiss();
    setOpen(which);
  };
  const select = (store: StoreInfo, index: number) => {
    if (store.Id === selected?.Id) return;
    setSelected(store);
    clearTimeout(scrolling.current);
    scrolling.current = setTimeout(
      () => list.current?.scrollToIndex({ index, viewOffset: 10, animated: true }),
      PAUSE,
    );
  };

  const filter = (which: 'province' | 'district', title: string, chosen: StoreArea | null) => (
    <SelectRow
      title={chosen?.name ?? title}
      style={styles.filter}
      rightIcon={icons.icArrowDown}
      onPress={() => openSheet(which)}
    />
  );

  return (
    <DayPage
      title={t('store_list')}
      over={
        <AreaSheet
          visible={open !== null}
          title={open === 'district' ? t('QH') : t('TT')}
          areas={open === 'district' ? districts : provinces}
          chosen={open === 'district' ? district : province}
          onChoose={choose}
          onClose={() => setOpen(null)}
        />
      }
    >
      <ServerList
        open
        list={stores}
        listRef={list}
        rowHeight={140}
        empty="Chưa có cửa hàng nào ở đây"
        header={
          <View style={styles.head}>
            <DoveCustomTextInput
              placeholder={t('search_store')}
              heightInput={44}
              prefixIcon={icons.icSearch}
              value={text}
              onChangeText={setText}
              onClear={() => setText('')}
            />
            <GivesWay onShort>
              {filter('province', t('TT'), province)}
              {province && filter('district', t('QH'), district)}
            </GivesWay>
            <DovePrimaryButton
              delta={4}
              height={45}
              style={styles.find}
              title={t('Search')}
              onPress={() => {
                keyboard.dismiss();
                ask(text.trim(), { province, district });
              }}
            />
            <View style={styles.heading}>
              <SectionTitle>Danh sách các cửa hàng</SectionTitle>
            </View>
          </View>
        }
        row={(store, index) => (
          <DoveRenderStoreItem
            item={store}
            showMap={store.Id === selected?.Id}
            onPress={() => select(store, index)}
          />
        )}
        bar={
          choosable && (
            <GivesWay>
              <MainBar>
                <DovePrimaryButton
                  delta={4}
                  title={t('Choose')}
                  disabled={!selected}
                  onPress={() => {
                    NavigatorUtil.goBack();
                    dispatch(SubscriberActions.updatePickupStore(selected));
                  }}
                />
              </MainBar>
            </GivesWay>
          )
        }
      />
    </DayPage>
  );
}

const styles = StyleSheet.create({
  head: { gap: 12, marginBottom: -10 },
  // Close to what it heads.
  heading: { marginTop: -6 },
  filter: { marginTop: 0 },
  // Below the hard edge of the field.
  find: { marginTop: 4 },
});
