import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import ErrorableImage from '@/theme/ErrorableImage';

interface Props {
  picture?: string;
  width: number;
  ratio: number;
  label: string;
  role: 'button' | 'link';
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An offer that is a picture. A pane of the night holds its place until the picture is here, with words if it got lost. */
export default function Poster({ picture, width, ratio, label, role, onPress, style }: Props) {
  const [drawn, setDrawn] = useState<string>();
  const [lost, setLost] = useState<string>();
  return (
    <TouchableOpacity
      accessibilityRole={onPress && role}
      accessibilityLabel={label}
      disabled={!onPress}
      style={[styles.poster, { width }, picture && drawn !== picture && styles.awaited, style]}
      onPress={onPress}
    >
      {picture && lost === picture && drawn !== picture ? (
        <View style={[styles.words, { height: width / ratio }]}>
          <AppText center kind="titleS14" color="#FFFFFF">
            {label}
          </AppText>
        </View>
      ) : null}
      <ErrorableImage
        source={picture}
        width={width}
        ratio={ratio}
        fadeDuration={200}
        onLoad={() => setDrawn(picture)}
        onError={() => setLost(picture)}
      />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  poster: { borderRadius: 12, overflow: 'hidden' },
  words: { justifyContent: 'center', paddingHorizontal: 12 },
  awaited: { backgroundColor: 'rgba(16,22,106,0.35)' },
});
