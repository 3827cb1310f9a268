import { memo, type Ref } from 'react';
import { Image, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { TILE_GAP, type HomeLayout } from '../parts/layout';
import type { MascotTiles } from './useMascotCare';

interface TileProps {
  name: string;
  art: ImageSourcePropType;
  bgColor: string;
  shadowColor: string;
  borderRadius: number;
  size: { width: number; height: number };
  plate?: ImageSourcePropType;
  price?: number;
  onPress: () => void;
}

function Tile({ name, art, size, plate, price, ...button }: TileProps) {
  return (
    <DovePrimaryButton
      {...button}
      {...size}
      accessibilityLabel={price === undefined ? name : `${name}, ${price} xu`}
      gradient={null}
      showInsetShadow={false}
      banner={art}
    >
      {price !== undefined && plate && (
        <View style={[styles.plate, { width: size.width * 0.75 }]}>
          <Image source={plate} resizeMode="contain" style={styles.platePicture} />
          <Text style={styles.price}>{price}</Text>
        </View>
      )}
    </DovePrimaryButton>
  );
}

interface Props extends MascotTiles {
  layout: HomeLayout;
  rowRef: Ref<View>;
}

/** Feed, sleep, wardrobe, play. */
function CareTiles({ layout, rowRef, ...care }: Props) {
  const { colors, icons, images } = useAppTheme();
  const size = { width: layout.actionBtnWidth, height: layout.actionBtnHeight };
  return (
    <View ref={rowRef} collapsable={false} style={styles.row}>
      <Tile
        name="Cho ăn"
        art={icons.ic_dove_feed_bg}
        bgColor="transparent"
        borderRadius={0}
        shadowColor={colors.feedShadow}
        size={size}
        plate={images.img_coin_feed}
        price={care.feedPrice}
        onPress={care.feed}
      />
      <Tile
        name="Đi ngủ"
        art={icons.ic_dove_sleep_bg}
        bgColor={colors.sleepBg}
        borderRadius={16}
        shadowColor={colors.sleepShadow}
        size={size}
        plate={images.img_coin_sleep}
        price={care.sleepPrice}
        onPress={care.sleep}
      />
      <Tile
        name="Kho đồ"
        art={icons.ic_dove_wardrobe_bg}
        bgColor={colors.wardrobeBg}
        borderRadius={16}
        shadowColor={colors.wardrobeShadow}
        size={size}
        onPress={care.wardrobe}
      />
      <Tile
        name="Chơi"
        art={icons.ic_dove_play_bg}
        bgColor={colors.playBg}
        borderRadius={16}
        shadowColor={colors.playShadow}
        size={size}
        onPress={care.play}
      />
    </View>
  );
}

export default memo(CareTiles);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: TILE_GAP, marginTop: 12, marginHorizontal: 20 },
  // On the tile's face, clear of its edge.
  plate: { position: 'absolute', bottom: 6, alignItems: 'center', justifyContent: 'center' },
  // No higher than it is drawn: the tile's name ends just above it.
  platePicture: { width: '100%', aspectRatio: 3.4 },
  price: { position: 'absolute', left: '46%', color: Colors.white, fontSize: 12, fontFamily: Font.semiBold },
});
