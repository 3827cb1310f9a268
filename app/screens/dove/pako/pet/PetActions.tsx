import {
  Image,
  StyleSheet,
  View,
  type ImageRequireSource,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';

interface Props {
  /** The friend; without one the actions lead to where friends are found. */
  partnerId?: string | number;
  phone?: string;
  style?: StyleProp<ViewStyle>;
}

const SIDE = (Const.fullScreenWidth - 56) / 3;

/** What keeps a streak going: a message, a call, a top-up for the friend. */
export default function PetActions({ partnerId, phone, style }: Props) {
  const friend = useAppSelector(({ chat }) =>
    chat.friends.find(({ basicProfile }) => sameId(basicProfile?.id, partnerId)),
  );
  const { images } = useAppTheme();
  const talk = () =>
    partnerId === undefined
      ? NavigatorUtil.navigate('DoveChatHomeScreen')
      : NavigatorUtil.navigate('DoveThreadDetailScreen', { partnerId });
  const topUp = () =>
    NavigatorUtil.navigate('DoveTopUpScreen', { card: 'bank', phone: phone ?? friend?.basicProfile?.phone });
  const acts: [label: string, picture: ImageRequireSource, press: () => void][] = [
    ['Nhắn tin', images.imgDovePetActionText, talk],
    ['Gọi điện', images.imgDovePetActionCall, talk],
    ['Nạp tiền', images.imgDovePetActionCheckmood, topUp],
  ];
  return (
    <View style={[styles.row, style]}>
      {acts.map(([label, picture, press]) => (
        <DovePrimaryButton
          key={label}
          accessibilityLabel={label}
          width={SIDE}
          height={SIDE}
          borderRadius={22}
          bgColor="transparent"
          shadowColor="transparent"
          showInsetShadow={false}
          onPress={press}
        >
          <Image source={picture} resizeMode="contain" style={styles.picture} />
        </DovePrimaryButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  picture: { width: SIDE, height: SIDE },
});
