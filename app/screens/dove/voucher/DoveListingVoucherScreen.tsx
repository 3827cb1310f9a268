import { useCallback, useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useList } from '@/hooks/useList';
import { t } from '@/i18n/i18n';
import { keyboard } from '@/platform/keyboard';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import ServerList from '@/shared/components/lists/ServerList';
import { giftPicture } from '@/shared/vouchers/giftPicture';
import { useSwitch } from '@/store/app/selectors';
import { useAppSelector } from '@/store/hooks';
import { LoyaltyAction, type LoyaltyGift } from '@/store/loyalty/LoyaltySlice';
import { askSteadily } from '@/store/known/askSteadily';
import PlateButton from '@/shared/components/buttons/PlateButton';
import DayPage from '@/shared/components/layout/DayPage';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import Chips from './parts/Chips';
import DoveCardCatalogueGift from './parts/DoveCardCatalogueGift';
import FilterSheet, { type GiftFilter } from './parts/FilterSheet';
import { openGift } from './parts/openGift';
import { useVoucherPause } from './parts/useVoucherPause';
import ZorbitCard from './parts/ZorbitCard';

const LIMIT = 10;
/** Words are asked for when they have been typed. */
const TYPING = 400;
const WIDTH = Const.fullScreenWidth - 40;
const idOf = ({ giftId }: LoyaltyGift) => giftId;

/** Everything that Zorbit can buy from partners. */
export default function DoveListingVoucherScreen() {
  useVoucherPause();
  const { colors, icons } = useAppTheme();
  const hasOwnVouchers = useSwitch('enable_exchange_velkor');
  const categories = useAppSelector(({ loyalty }) => loyalty.voucherCategories);
  const [selected, setSelected] = useState(0);
  const [filter, setFilter] = useState<GiftFilter>({});
  const [{ title, wait }, setSearch] = useState({ title: '', wait: 0 });
  const setTitle = (words: string) => setSearch({ title: words, wait: words ? TYPING : 0 });
  const [isFiltering, setFiltering] = useState(false);
  // Before the categories have come it is all gifts.
  const catId = categories?.[selected]?.catId ?? null;

  // The list that the hub takes its suggestions from, and the categories themselves.
  useEffect(() => {
    askSteadily(LoyaltyAction.loadVoucherInCategory, { catId: null, page: 0, limit: LIMIT });
    askSteadily(LoyaltyAction.loadVoucherCategory);
  }, []);

  const list = useList<LoyaltyGift>(
    async (page = 0) => {
      const reply = await LoyaltyApi.getGifts({ catId, page, limit: LIMIT, ...filter, title });
      if (!isSuccess(reply)) return null;
      const rows = rowsOf<LoyaltyGift>(reply.gifts, 'giftId');
      // Without a total the next page tells.
      const isLast = !rows.length || (page + 1) * LIMIT >= Number(reply.total ?? Infinity);
      return { rows, next: isLast ? undefined : page + 1 };
    },
    { question: [catId, title, filter], wait, idOf },
  );

  const row = useCallback(
    (gift: LoyaltyGift) => (
      <DoveCardCatalogueGift
        point={gift.point}
        title={gift.title}
        thumbnail={giftPicture(gift)}
        expire={gift.expireDuration}
        width={WIDTH}
        onPress={() => openGift(gift)}
      />
    ),
    [],
  );

  const choose = (index: number) => {
    // The chosen one again brings its gifts as they are now.
    if (index === selected) void list.reload();
    setSelected(index);
    setSearch({ title, wait: 0 });
  };

  return (
    <DayPage
      title={hasOwnVouchers ? 'Voucher' : t('Partner voucher')}
      over={
        <FilterSheet
          visible={isFiltering}
          onClose={() => setFiltering(false)}
          onApply={(chosen) => {
            if (JSON.stringify(chosen) === JSON.stringify(filter)) void list.reload();
            setFilter(chosen);
            setSearch({ title, wait: 0 });
            setFiltering(false);
          }}
        />
      }
    >
      <ServerList
        open
        list={list}
        row={row}
        rowHeight={82}
        gap={14}
        header={
          <View style={styles.head}>
            <GivesWay onShort>
              <ZorbitCard />
            </GivesWay>
            <View style={styles.search}>
              <View style={styles.field}>
                <DoveCustomTextInput
                  accessibilityLabel={t('Search')}
                  placeholder={t('Search')}
                  prefixIcon={icons.icSearch}
                  value={title}
                  onChangeText={setTitle}
                  onClear={() => setTitle('')}
                />
              </View>
              <PlateButton
                accessibilityLabel={t('Filter')}
                style={[plate(colors), styles.filter]}
                onPress={() => {
                  keyboard.dismiss();
                  setFiltering(true);
                }}
              >
                <Image source={icons.icFilter} resizeMode="contain" style={styles.icon} />
              </PlateButton>
            </View>
            <Chips
              titles={categories?.length ? categories?.map((one) => one.title) : [t('All')]}
              selected={selected}
              onSelect={choose}
            />
          </View>
        }
      />
    </DayPage>
  );
}

const styles = StyleSheet.create({
  head: { gap: 16, marginBottom: 6 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: { flex: 1 },
  filter: { width: 50, height: 48, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
});
