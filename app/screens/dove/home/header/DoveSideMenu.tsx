import { memo, type Ref } from 'react';
import { Image, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  topOffset: number;
  countUnReadNoti: number;
  boxShopsTurns: number;
  availableVouchers: number;
  inReview?: boolean;
  layoutStep4Ref: Ref<View>;
  layoutStep5Ref: Ref<View>;
  onNotiPress: () => void;
  onSeasonMapPress: () => void;
  onRankRacePress: () => void;
  onBoxesPress: () => void;
  onVoucherPress: () => void;
}

interface EntryProps {
  icon: ImageSourcePropType;
  label: string;
  count?: number;
  /** The count is of what nobody has seen yet. */
  news?: boolean;
  holderRef?: Ref<View>;
  onPress: () => void;
}

const MOST = 99;

function Entry({ icon, label, count, news, holderRef, onPress }: EntryProps) {
  const { colors, icons, images } = useAppTheme();
  return (
    <View ref={holderRef} collapsable={false}>
      <DovePrimaryButton
        accessibilityLabel={count ? `${label}, ${count}${news ? ' mới' : ''}` : label}
        width={40}
        height={40}
        borderRadius={12}
        bgColor="transparent"
        gradient={null}
        showInsetShadow={false}
        shadowColor={colors.menuButtonShadow}
        banner={images.img_square_holder_bg}
        onPress={onPress}
      >
        <Image source={icon} resizeMode="contain" style={styles.icon} />
      </DovePrimaryButton>
      {count ? (
        <View aria-hidden pointerEvents="none" style={styles.badge}>
          <Image source={icons.icDoveNotiBg} style={styles.badgePicture} />
          <Text style={styles.count}>{count > MOST ? `${MOST}+` : count}</Text>
        </View>
      ) : null}
    </View>
  );
}

/** The column of shortcuts at the home's right edge. */
function DoveSideMenu(props: Props) {
  const { inReview = false } = props;
  const { icons } = useAppTheme();
  return (
    <View style={[styles.column, { top: props.topOffset }]}>
      <Entry
        icon={icons.icDoveNotification}
        label="Thông báo"
        news
        count={props.countUnReadNoti}
        onPress={props.onNotiPress}
      />
      <Entry icon={icons.icDoveMenuPlanet} label="Bản đồ hành tinh" onPress={props.onSeasonMapPress} />
      {!inReview && (
        <Entry icon={icons.icDoveMenuRank} label="Bảng xếp hạng" onPress={props.onRankRacePress} />
      )}
      {!inReview && (
        <Entry
          icon={icons.icDoveBox}
          label="Đập hộp"
          count={props.boxShopsTurns}
          holderRef={props.layoutStep4Ref}
          onPress={props.onBoxesPress}
        />
      )}
      <Entry
        icon={icons.icDoveVoucher}
        label="Voucher"
        count={props.availableVouchers}
        holderRef={props.layoutStep5Ref}
        onPress={props.onVoucherPress}
      />
    </View>
  );
}

export default memo(DoveSideMenu);

const styles = StyleSheet.create({
  column: { position: 'absolute', right: 20, width: 40, gap: 8, zIndex: 2 },
  icon: { width: 28, height: 28 },
  badge: {
    position: 'absolute',
    top: -8,
    right: -12,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badgePicture: { position: 'absolute', width: 28, height: 28 },
  count: { color: Colors.white, fontSize: 10, fontFamily: Font.semiBold },
});
