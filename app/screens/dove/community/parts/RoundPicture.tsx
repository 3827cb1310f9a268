import { useState } from 'react';
import { Image, StyleSheet, View, type ImageRequireSource } from 'react-native';
import CachedImage from '@/platform/cachedImage';

interface Props {
  /** May be empty. */
  address?: string | null;
  /** Stands in until the picture has come, and when there is none. */
  otherwise: ImageRequireSource;
  size: number;
  /** Width of the white rim. */
  rim?: number;
  /** The picture that stands in has a rim of its own. */
  bareOtherwise?: boolean;
}

/** A school's crest or a student's face. */
export default function RoundPicture({ address, otherwise, size, rim = 1.5, bareOtherwise = false }: Props) {
  const [failed, setFailed] = useState<string>();
  const isThere = Boolean(address) && failed !== address;
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[styles.frame, round]}>
      <Image source={otherwise} style={[styles.fill, round]} />
      {isThere && (
        <CachedImage
          source={{ uri: address! }}
          contentFit="cover"
          style={[styles.fill, round]}
          onError={() => setFailed(address!)}
        />
      )}
      {(isThere || !bareOtherwise) && <View style={[styles.fill, styles.rim, round, { borderWidth: rim }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  fill: { position: 'absolute' },
  rim: { borderColor: '#FFFFFF' },
});
