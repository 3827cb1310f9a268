const { licences } = jest.requireActual<{ licences(): string }>('./licences.cjs');

it('brings the licence of all that is inside the app, and of nothing that only builds it', () => {
  const text = licences();
  const inside = [
    '@esotericsoftware/spine-player',
    'Spine Runtimes License Agreement',
    'Phosphor Icons',
    'SIL OPEN FONT LICENSE',
    'react-native-audio-api',
    'GNU LESSER GENERAL PUBLIC LICENSE',
    'FFTPACK license',
  ];
  expect(inside.filter((one) => !text.includes(one))).toEqual([]);
  expect(text).not.toMatch(/^(@babel\/core|@expo\/cli|metro|typescript|jest|sharp) \d/m);
});
