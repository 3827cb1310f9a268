import { useState } from 'react';
import { Text, View } from 'react-native';
import { Const } from '@/constants/Const';
import { Toast } from '@/services/Toast';
import ButtonFullBgr from '@/shared/components/buttons/ButtonFullBgr';
import ButtonNoBorder from '../controls/ButtonNoBorder';
import SearchInput from '../controls/SearchInput';
import Selector from '../controls/Selector';
import Header from '@/shared/components/layout/Header';
import HeaderHome from '../controls/HeaderHome';
import HeaderService from '../controls/HeaderService';
import PackageRow from '../controls/PackageRow';
import SimRow from '../controls/SimRow';
import ButtonHasBorder from '@/theme/ButtonHasBorder';
import { useAppTheme } from '@/theme/useAppTheme';

const nothing = () => {};
const NUMBERS = ['090', '096', '093', 'Chọn theo ngày tháng năm sinh'];

export default function ComponentShowcaseC() {
  const { icons } = useAppTheme();
  const [query, setQuery] = useState('');
  return (
    <View>
      <Text>CustomButton</Text>
      <ButtonFullBgr title="Đồng ý" onPress={nothing} />
      <ButtonHasBorder title="Quay lại" onPress={nothing} />
      <ButtonNoBorder title="Quên mật khẩu" onPress={nothing} />
      <Text>Header</Text>
      <Header headerText="Tra cước" isShowDivider rightIcon={icons.icEye} onPressRightIcon={nothing} />
      <Text>PackageRow</Text>
      <PackageRow
        title="Gói A"
        // A text where a number belongs: the row shows 0.
        price={'100.000 Đ' as unknown as number}
        listImages={[]}
        style={{ marginBottom: 10 }}
        onClickButton={nothing}
      />
      <Text>SimRow</Text>
      <SimRow phone="0912345678" price="50.000 Đ" onClickRow={nothing} />
      <Text>Selector</Text>
      <Selector data={NUMBERS} height={Const.heightButton} hint="Chọn loại số" />
      <Text>SearchInput</Text>
      <SearchInput
        txtPlaceHolder="Bạn muốn tìm kiếm gì?"
        value={query}
        onChangeText={setQuery}
        onSearch={() => Toast.show('onSearch')}
        onFocus={nothing}
        onClearData={() => setQuery('')}
      />
      <HeaderHome />
      <Text>Header</Text>
      <Header headerText="Danh sách thông báo" rightIcon={icons.icCointTime} onPressRightIcon={nothing} />
      <Text>Header Service</Text>
      <HeaderService />
    </View>
  );
}
