import { useState } from 'react';
import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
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

/** An offer that is a picture. A pane of the night holds its place until the picture is here. */
export default function Poster({ picture, width, ratio, label, role, onPress, style }: Props) {
  const [settled, setSettled] = useState<string>();
  return (
    <TouchableOpacity
      accessibilityRole={onPress && role}
      accessibilityLabel={label}
      disabled={!onPress}
      style={[styles.poster, { width }, picture && settled !== picture && styles.awaited, style]}
      onPress={onPress}
    >
      {picture ? (
        <ErrorableImage
          source={{ uri: picture }}
          width={width}
          ratio={ratio}
          fadeDuration={200}
          onLoadEnd={() => setSettled(picture)}
        />
      ) : null}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  poster: { borderRadius: 12, overflow: 'hidden' },
  awaited: { backgroundColor: 'rgba(16,22,106,0.35)' },
});
