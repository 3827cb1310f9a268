import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import WebView from '@/platform/webView';
import { signaturePage } from './signaturePage';

const INK = '#3043A0';

interface Props {
  /** A stroke begins: what lies around must not scroll until `onChange`. */
  onBegin?: () => void;
  onChange: (picture: string) => void;
}

/**
 * Takes a signature with the finger. `onChange` gets all strokes so far as a PNG data URL, each time one ends.
 * Another `key` gives an empty pad.
 */
export default function SignaturePad({ onBegin, onChange }: Props) {
  const source = useMemo(() => ({ html: signaturePage(INK) }), []);
  return (
    <WebView
      source={source}
      title="Ký tên"
      scrollEnabled={false}
      style={styles.pad}
      onMessage={(text) => {
        if (text === 'begin') onBegin?.();
        if (text.startsWith('data:image/png')) onChange(text);
      }}
    />
  );
}

const styles = StyleSheet.create({ pad: { flex: 1 } });
