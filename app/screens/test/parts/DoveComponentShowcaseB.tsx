import { StyleSheet, View } from 'react-native';
import { Space10, Space20 } from '@/shared/components/layout/Space';
import DoveCoinStatButton from '@/shared/components/buttons/DoveCoinStatButton';
import DoveFilterInput from '@/shared/components/fields/DoveFilterInput';
import DoveIconButton from '@/shared/components/buttons/DoveIconButton';
import DoveSearchBar from '@/shared/components/fields/DoveSearchBar';
import DoveAccessoriesItem from '@/shared/components/items/DoveAccessoriesItem';
import DoveCellButtonRow from '@/shared/components/rows/DoveCellButtonRow';
import DoveCellDetailRow from '@/shared/components/rows/DoveCellDetailRow';
import DoveCellIconText from '@/shared/components/rows/DoveCellIconText';
import DoveCellInfoRow from '@/shared/components/rows/DoveCellInfoRow';
import DoveCellRankRow from '@/shared/components/rows/DoveCellRankRow';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';

const NAME = 'Nguyễn Minh Anh';
const nothing = () => {};

export default function DoveComponentShowcaseB() {
  const { colors, icons } = useAppTheme();
  return (
    <View>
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
      <Space10 />
      <DoveFilterInput placeholderStart="0,00" placeholderEnd="Nhập ngày" />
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  share: { flex: 1 },
});
