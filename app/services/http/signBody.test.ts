import { createHash } from 'node:crypto';
import { signBody } from './signBody';

test('signs the sorted fields, and the same again when a signed record is sent once more', () => {
  const text = '{"B":"é","a":{"z":1,"b":null},"missionId":7}';
  const hashed = createHash('sha256').update(`${text}key`).digest('hex');
  const body = { missionId: 7, customData: undefined, a: { z: 1, b: null }, B: 'é' };
  expect(signBody(body, 'key').hashed).toBe(hashed);
  expect(signBody(body, 'key').hashed).toBe(hashed);
});
