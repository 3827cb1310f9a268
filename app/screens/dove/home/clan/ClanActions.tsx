import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useAppTheme } from '@/theme/useAppTheme';

const SIDE = (Const.fullWindowWidth - 56) / 3;

/** What to do with friends: meet them, give them something, write to them. */
export default function ClanActions() {
  const { images } = useAppTheme();
  const tile = (picture: number, label: string, onPress: () => void) => (
    <DovePrimaryButton
      accessibilityLabel={label}
      banner={picture}
      width={SIDE}
      height={SIDE}
      borderRadius={0}
      bgColor="transparent"
      shadowColor="transparent"
      showInsetShadow={false}
      onPress={onPress}
    />
  );
  return (
    <View style={styles.row}>
      {tile(images.imgDoveClanActionEvent, 'Đặt lịch hẹn', () =>
        NavigatorUtil.navigate('DoveCreateEventScreen'),
      )}
      {tile(images.imgDoveClanActionGift, 'Nạp tiền tặng bạn bè', () =>
        NavigatorUtil.navigate('DoveTopUpScreen', { card: 'bank' }),
      )}
      {tile(images.imgDoveClanActionText, 'Chat', () => NavigatorUtil.navigate('DoveChatHomeScreen'))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginTop: 16 },
});
