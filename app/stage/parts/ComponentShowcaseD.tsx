import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/services/Toast';
import AvatarPicker from '@/shared/components/avatar/AvatarPicker';
import ButtonFullBgr from '@/shared/components/buttons/ButtonFullBgr';
import CircleButton from '../controls/CircleButton';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import Divider from '@/shared/components/layout/Divider';
import { Space, Space10, Space20, Space30 } from '@/shared/components/layout/Space';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import RecentContact from '@/shared/components/rows/RecentContact';
import StepLineComponent from '../controls/StepLineComponent';
import { Colors } from '@/theme/Colors';
import { useAppTheme } from '@/theme/useAppTheme';

const nothing = () => {};

/** It blocks every touch, also the one that would end it. */
const showIndicator = () => {
  GlobalIndicator.show();
  setTimeout(() => GlobalIndicator.hide(), 2000);
};

export default function ComponentShowcaseD() {
  const { icons } = useAppTheme();
  const [checked, setChecked] = useState(true);
  return (
    <View>
      <Text>Divider</Text>
      <Divider />
      <Text>Toast</Text>
      <ButtonFullBgr title="SHow toast" onPress={() => Toast.show('Hello')} />
      <Text>Activity Indicator</Text>
      <ButtonFullBgr title="Show Activity Indicator" onPress={showIndicator} />
      <Text>CheckBoxText</Text>
      <CheckBoxText
        checked={checked}
        text="Tôi đồng ý"
        onValueChange={(value) => {
          setChecked(value);
          Toast.show(`Value change ${value}`);
        }}
      />
      <Text>RecentContact</Text>
      <RecentContact name="Minh Anh" />
      <Text>Space</Text>
      <View style={styles.row}>
        <Text>Space10</Text>
        <Space10 />
        <Text>Space20</Text>
        <Space20 />
        <Text>Space30</Text>
        <Space30 />
        <Text>End</Text>
      </View>
      <Text>AvatarPicker</Text>
      <AvatarPicker showEdit />
      <Text>StepLineComponent</Text>
      <StepLineComponent stepNo={1} totalStep={5} />
      <Text>CircleButton</Text>
      <CircleButton
        size={50}
        icon={icons.icQrCode}
        backgroundColor={Colors.green}
        text="Nạp tiền"
        onCallback={nothing}
      />
      <Space size={100} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
