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
    // Taken over by packages with another licence.
    'Colin Percival',
    'Cameron Desrochers',
  ];
  expect(inside.filter((one) => !text.includes(one))).toEqual([]);
  // Without its mark, browsers spell "Gaëtan" wrongly.
  expect(text).toMatch(/^\uFEFF/);
  expect(text).not.toMatch(/^(@babel\/core|@expo\/cli|metro|typescript|jest|sharp) \d/m);
});
