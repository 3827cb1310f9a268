/*
 * Renders a second column of Dove controls: account and voucher cards, package views, detail rows,
 * inputs and small buttons. Everything shown is sample data from constants at the top or literals
 * in the JSX, and the component keeps no state, so it renders again only for its parent or a hook
 * such as the theme. The two package records are shaped for different controls, one for the picker
 * and one for the detail table. Most handlers do nothing; the package detail button is the one
 * that navigates.
 */
import { StyleSheet, View } from 'react-native';
import { Space10, Space20 } from '@/shared/components/layout/Space';
import DoveCoinStatButton from '@/shared/components/buttons/DoveCoinStatButton';
import DoveFilterInput from '../controls/DoveFilterInput';
import DoveIconButton from '../controls/DoveIconButton';
import DoveSearchBar from '@/shared/components/fields/DoveSearchBar';
import DoveAccessoriesItem from '../controls/DoveAccessoriesItem';
import DoveCellButtonRow from '@/shared/components/rows/DoveCellButtonRow';
import DoveCellDetailRow from '@/shared/components/rows/DoveCellDetailRow';
import DoveCellIconText from '../controls/DoveCellIconText';
import DoveCellInfoRow from '../controls/DoveCellInfoRow';
import DoveCellRankRow from '../controls/DoveCellRankRow';
import DoveCardAccount from '../controls/DoveCardAccount';
import DoveCardMyVoucher from '../controls/DoveCardMyVoucher';
import DoveCardTopUpForZorbit from '../controls/DoveCardTopUpForZorbit';
import DoveCellZorbitExchangeItem from '../controls/DoveCellZorbitExchangeItem';
import DovePackagePicker from '@/shared/components/cards/DovePackagePicker';
import DovePackageTableDetail from '../controls/DovePackageTableDetail';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { untyped } from '@/navigation/moves';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';

/**
 * Used once as it is and once repeated four times in a single row, so that a value of ordinary
 * length and one far too long for its line can be compared.
 */
const NAME = 'Nguyễn Minh Anh';
const nothing = () => {};
/**
 * Spread into both voucher cards. The first card also receives the title as its subtitle and the
 * second has no subtitle, which shows the card with and without that line.
 */
const voucher = { title: 'Voucher CGV 2 nước và 1 bỏng', dueDate: '12/3/2024', zorbit: '1000' };

/**
 * Builds a full image address from a bare name: media('package') ends in
 * /public/media/package.png. The constants below call it while the module loads, so the base
 * address is read at that moment and a later change to it would not reach them.
 */
const media = (name: string) => `${EndpointConfig.baseUrlChat}/public/media/${name}.png`;
/**
 * A record with the fields of a promotion card. The promotionIcons field is one string, not a
 * list: four addresses joined by commas with no space between them, so a name containing a comma
 * would blur where one address ends. The two null fields show a package without further content.
 */
const card: PackageRecord = {
  title: 'VK20',
  code: 'VK20',
  price: 20000,
  point: 5,
  promotionText: 'Miễn phí data',
  promotionIcons: ['one', 'two', 'three', 'four'].map(media).join(','),
  promotionContent: null,
  promotionAddtional: null,
  contentColor: '#F6BF3F',
  backgroundColor: '#FFF6E1',
  backgroundWeb: media('package'),
  efficiency_text: '7 ngày',
};
/**
 * One pair of label and value for each kind of call, named so that the table below can repeat them
 * without writing the texts again.
 */
const [outside, inside] = [
  { key: 'Free ngoại mạng', value: '50 phút' },
  { key: 'Free nội mạng', value: '< 10 phút' },
];
/**
 * Holds only a code, a data allowance, a colour and the extra lines, with no title or price. The
 * five extra lines alternate between two objects, giving the table an odd number of rows. The same
 * objects appear several times, so changing one in place would change each row that uses it.
 */
const table: PackageRecord = {
  code: 'VK90',
  data: '1,5 GB/Ngày',
  contentColor: '#0066B9',
  promotionAddtional: [outside, inside, outside, inside, outside],
};

/**
 * The repeated controls are mapped from short number lists that serve only as keys. To show more
 * or fewer copies, change the list and keep its numbers distinct, since React tells siblings apart
 * by key.
 */
export default function DoveComponentShowcaseB() {
  const { colors, icons } = useAppTheme();
  return (
    <View>
      <View style={styles.row}>
        {[1, 2].map((one) => (
          <DoveCardAccount
            key={one}
            title="Tài khoản gốc"
            balance="1.324.000đ"
            textDate="12/6/2024"
            style={styles.share}
          />
        ))}
      </View>
      <Space10 />
      <DovePackagePicker package={card} />
      <Space10 />
      <DoveIconButton title="Nạp tiền" source={icons.icAddFriend} onPress={nothing} />
      <DoveCellDetailRow textLeft="Họ và tên" textRight={`${NAME} ${NAME} ${NAME} ${NAME}`} />
      <DoveCellDetailRow textLeft="Họ và tên" textRight={NAME} />
      <DoveCellDetailRow textLeft="Họ và tên" textRight={NAME} />
      <DoveCellRankRow number={1} title="minhanh" subtitle="lv54" numPoint={207} />
      <Space10 />
      <DoveCellRankRow number={2} title="minhanh" subtitle="lv54" numPoint={207} />
      <DoveCellButtonRow
        iconLeft={icons.icBarCode}
        title="Thông tin thuê bao Thông tin thuê bao Thông tin thuê bao"
      />
      <DoveCellButtonRow title="Thông tin thuê bao" />
      <Space10 />
      <DoveCellDetailRow
        title="Nạp tiền tài khoản"
        textLeft="30GB"
        textRight="+100.000đ"
        style={[Styles.Layout.shadow, { backgroundColor: colors.background }]}
      />
      <View style={styles.grid}>
        {[1, 2, 3, 4, 5, 6].map((one) => (
          <DoveCellZorbitExchangeItem key={one} zorbit="100" subTitle="100MB" style={styles.half} />
        ))}
      </View>
      <Space10 />
      <DoveCardTopUpForZorbit topUpAmount="10k" zorbitEarn="1" style={styles.half} onPress={nothing} />
      <Space10 />
      <DoveFilterInput placeholderStart="0,00" placeholderEnd="Nhập ngày" />
      <Space10 />
      <View style={styles.grid}>
        <DoveCardMyVoucher {...voucher} subTitle={voucher.title} style={styles.half} />
        <DoveCardMyVoucher {...voucher} style={styles.half} />
      </View>
      <Space10 />
      <DoveSearchBar placeholder="Tìm kiếm giao dịch" onClear={nothing} />
      <Space10 />
      <DoveCellInfoRow
        leftIcon={icons.icLocation}
        title="Số 7 Bắc Từ Liêm Hà Nội Số 7 Bắc Từ Liêm Hà Nội"
        subTitle="Bắc Giang "
        rightText="0.9 km"
      />
      <DoveCellIconText title="12/12/2024" iconLeft={icons.icClock} />
      <DoveIconButton title="Nạp tiền" source={icons.icAddFriend} onPress={nothing} />
      <Space10 />
      <DovePackageTableDetail packageDetail={table} />
      <Space10 />
      <DovePrimaryButton title="Chi tiết gói" onPress={() => untyped.navigate('DoveDetailPackage')} />
      <Space20 />
      <View style={styles.row}>
        <DoveCoinStatButton title="1000đ" style={styles.share} />
        <DoveCoinStatButton title="1000đ" style={styles.share} />
      </View>
      <Space10 />
      <View style={styles.row}>
        <DoveAccessoriesItem width={100} height={100} icon={icons.icMascotFailed} />
        <DoveAccessoriesItem width={100} height={100} icon={icons.icHappyMascot} focused onPress={nothing} />
      </View>
      <Space10 />
    </View>
  );
}

/**
 * Two halves take 96% of a grid line and a third no longer fits, so six items wrap into three
 * lines. In a grid 400 wide each item is 192, and space-between leaves 16 in the middle. The
 * marginTop of half is what separates the lines. The top-up card uses half outside a grid, where
 * the 48% is taken from the width of the column.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  share: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  half: { width: '48%', marginTop: 10 },
});
