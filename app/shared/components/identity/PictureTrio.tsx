import { StyleSheet, View } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';
import PictureSlot from './PictureSlot';

interface Props {
  /** Addresses of the pictures that are there. */
  front?: string;
  back?: string;
  face?: string;
  onPress: () => void;
}

/** Both sides of a card and its owner's face, side by side in one view. */
export default function PictureTrio({ front, back, face, onPress }: Props) {
  const { icons, images } = useAppTheme();
  return (
    <View style={styles.pictures}>
      <View style={styles.half}>
        <PictureSlot
          label="Ảnh mặt trước"
          sign={images.img_id_front}
          picture={front}
          fit="stretch"
          style={styles.side}
          onPress={onPress}
        />
        <PictureSlot
          label="Ảnh mặt sau"
          sign={images.img_id_back}
          picture={back}
          fit="stretch"
          style={styles.side}
          onPress={onPress}
        />
      </View>
      <PictureSlot
        label="Ảnh chân dung"
        sign={icons.icFaceId}
        picture={face}
        style={styles.portrait}
        onPress={onPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pictures: { aspectRatio: 1.6, flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '48.5%', height: '100%', justifyContent: 'space-between' },
  portrait: { width: '48.5%', height: '100%' },
  side: { width: '100%', height: '48%' },
});
