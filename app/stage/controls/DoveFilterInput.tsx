/*
 * Sets two money fields side by side with a dash between them, each with its own currency suffix.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import DoveCellFilterInput from './DoveCellFilterInput';

/** A range of money: from, to. */
export default function DoveFilterInput(props: { placeholderStart?: string; placeholderEnd?: string }) {
  // Starts undefined, so the first field opens without a value.
  const [from, setFrom] = useState<string>();
  // The right padding matches the length of the suffix: 15 for "đ", 40 for the longer "VNĐ".
  return (
    <View style={styles.row}>
      <DoveCellFilterInput
        placeholder={props.placeholderStart}
        text={from}
        onTextChange={setFrom}
        keyboardType="number-pad"
        suffix="đ"
        textInputProps={{ style: { paddingRight: 15 } }}
        style={styles.half}
      />
      <Text>-</Text>
      <DoveCellFilterInput
        placeholder={props.placeholderEnd}
        suffix="VNĐ"
        textInputProps={{ style: { paddingRight: 40 } }}
        style={styles.half}
      />
    </View>
  );
}

/**
 * Equal flex gives both fields the same width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  half: { flex: 1 },
});
