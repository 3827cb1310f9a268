import { execFileSync } from 'node:child_process';
import path from 'node:path';

/** By this the bundler finds what an earlier build has translated. */
const KEY = `
  const { cacheVersion, transformerPath, transformer } = require('./metro.config.js');
  require('@expo/metro/metro/DeltaBundler/getTransformCacheKey').default({
    cacheVersion,
    projectRoot: '.',
    transformerConfig: { transformerPath, transformerConfig: transformer },
  });
`;

test('no build takes over what another one with other settings has left', () => {
  const keyOf = (host: string) =>
    execFileSync(process.execPath, ['--print', KEY], {
      cwd: path.join(__dirname, '..'),
      env: {
        ...process.env,
        NODE_ENV: 'production',
        EXPO_PUBLIC_SETTINGS: JSON.stringify({ apiHost: host }),
      },
      encoding: 'utf8',
    }).trim();
  const key = keyOf('api.velkor.vn');
  expect(key).toMatch(/^[0-9a-f]{40}$/);
  expect(keyOf('api.velkor.vn')).toBe(key);
  expect(keyOf('api.test.vn')).not.toBe(key);
});
