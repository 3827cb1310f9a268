import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { appBridge } from '@/services/appBridge';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  uri: string;
  width: number;
  height: number;
  /** Its question ends then. */
  until?: number | null;
}

/** The picture that a question asks about: whole, and large at a tap. */
export default function AskedPicture({ uri, width, height, until }: Props) {
  const { icons } = useAppTheme();
  const [isHere, setIsHere] = useState(false);
  return (
    <View style={[styles.place, { width, height }]}>
      <TouchableOpacity
        role="button"
        aria-label="Xem ảnh lớn"
        onPress={() => appBridge.NavigatorUtil?.gotoFullscreenImageViewer({ url: uri, until })}
      >
        <ErrorableImage
          source={uri}
          width={width}
          maxHeight={height}
          style={styles.picture}
          onLoad={() => setIsHere(true)}
        />
        {isHere && (
          <View style={styles.sign}>
            <Image source={icons.icSearch} style={styles.lens} />
          </View>
        )}
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  // Its place is there before it: nothing may move under a finger in a hurry.
  place: { alignItems: 'center', justifyContent: 'center' },
  picture: { borderRadius: 10, overflow: 'hidden' },
  // Half beside it: a small picture is seen whole.
  sign: {
    position: 'absolute',
    right: -7,
    bottom: -7,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(6,11,69,0.72)',
  },
  lens: { width: 14, height: 14, tintColor: '#FFFFFF' },
});
