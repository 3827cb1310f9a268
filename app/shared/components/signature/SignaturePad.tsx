import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import WebView from '@/platform/webView';
import { signaturePage } from './signaturePage';

const INK = '#3043A0';

/**
 * Takes a signature with the finger. `onChange` gets all strokes so far as a PNG data URL, each time one ends.
 * Another `key` gives an empty pad.
 */
export default function SignaturePad({ onChange }: { onChange: (picture: string) => void }) {
  const source = useMemo(() => ({ html: signaturePage(INK) }), []);
  return (
    <WebView
      source={source}
      title="Ký tên"
      scrollEnabled={false}
      style={styles.pad}
      onMessage={(text) => text.startsWith('data:image/png') && onChange(text)}
    />
  );
}

const styles = StyleSheet.create({ pad: { flex: 1 } });
