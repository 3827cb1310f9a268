import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { signRoom as onPhones } from './index.native';
import { signRoom } from './index.web';

it.each<[string, StyleProp<TextStyle>, object]>([
  ['nothing else', { fontSize: 12 }, { marginTop: 'calc(0px - 0.2em)', paddingTop: 'calc(0px + 0.2em)' }],
  ['its own margin', [{ margin: 2 }, { marginTop: 8 }], { marginTop: 'calc(8px - 0.2em)' }],
  ['room of its own', { paddingVertical: 6 }, { paddingTop: 'calc(6px + 0.2em)' }],
  ['a plate', { backgroundColor: '#FFFFFF', paddingVertical: 2 }, { paddingVertical: 2 }],
  ['a fixed height', { height: 20, marginTop: 3 }, { height: 20, marginTop: 3 }],
])('leaves a text with %s where it stands', (_, style, seen) => {
  expect(StyleSheet.flatten(signRoom(style))).toMatchObject(seen);
});

it('makes the same room on Android phones, where a line has a height of its own', () => {
  const look = (style: TextStyle) => StyleSheet.flatten(onPhones(style, false));
  const line = { fontSize: 12, lineHeight: 16 };
  expect(look({ ...line, marginVertical: 8 })).toMatchObject({ marginTop: 5, paddingTop: 3 });
  for (const style of [{ fontSize: 12 }, { ...line, height: 16 }, { ...line, marginTop: 'auto' as const }])
    expect(look(style)).toEqual(style);
});
