import { readJson } from './readJson';

const nested = (depth: number): string => '[{"a":'.repeat(depth) + '1' + '}]'.repeat(depth);

test('leaves out what is nested too deep for phones, and nothing else', () => {
  const parse = JSON.parse;
  // As phones do.
  jest.spyOn(JSON, 'parse').mockImplementation((text) => {
    if (text.includes(nested(400))) throw new RangeError('Maximum nesting level in JSON parser exceeded');
    return parse(text) as unknown;
  });
  const chats = (odd: string) => `{"chats":[{"a":"]}\\"[{"},{"b":${odd},"c":[]},{"d":${nested(2)}}]}`;
  const { chats: read } = readJson(chats(nested(400))) as { chats: object[] };
  const { chats: meant } = parse(chats('1')) as { chats: object[] };
  expect([read[0], { ...read[1], b: 1 }, read[2]]).toEqual(meant);
  for (const broken of ['<html>', `[${nested(400)},"${'a'.repeat(99)}`])
    expect(() => readJson(broken)).toThrow(SyntaxError);
});
