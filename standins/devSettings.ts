import type { BuildSettings } from '../app/constants/settings';

/** What a development build and the tests run with. Real values come from the build's environment. */
export const devSettings = (port: number): BuildSettings => ({
  apiHost: `api.localhost:${port}`,
  chatHost: `chat.localhost:${port}`,
  contentHost: `cms.localhost:${port}`,
  secure: false,
  appSecret: 'VelkorLocalBuild20261',
  gameDigestKey: 'local-game-key',
  contestDigestKey: 'local-class',
  ticketPrivateKey: '',
  analyticsToken: 'local',
  downloadLink: `http://localhost:${port}/download`,
});
