import type { BuildSettings } from '../app/constants/settings';

/** What a development build and the tests run with. Real values come from the build's environment. */
export const devSettings = (port: number): BuildSettings => ({
  apiHost: `api.localhost:${port}`,
  chatHost: `chat.localhost:${port}`,
  contentHost: `cms.localhost:${port}`,
  secure: false,
  patience: 30,
  appSecret: 'VelkorLocalBuild20261',
  gameDigestKey: 'local-game-key',
  contestDigestKey: 'local-class',
  ticketPrivateKey: '',
  analyticsToken: 'local',
  downloadLink: `http://localhost:${port}/download`,
  // The back end's own hosts play the other sites too: their paths don't meet.
  sites: {
    web: `api.localhost:${port}`,
    webDev: `api.localhost:${port}`,
    appLink: `api.localhost:${port}`,
    numberShop: `api.localhost:${port}`,
    payment: `api.localhost:${port}`,
    rudivo: `api.localhost:${port}`,
    assistant: `cms.localhost:${port}`,
    assistantDev: `cms.localhost:${port}`,
  },
  bankTopUpTerms: `http://api.localhost:${port}/bank-top-up-terms`,
  votePackages: ['3VK60', '3VK90', '3VK120'],
  supportEmail: 'hotro@velkor.example',
  hotlines: {
    velkor: '1789',
    orders: '0900000001',
    gifts: '0900000002',
    carrier1: '0900000003',
    carrier2: '0900000004',
    machines: '0900000005',
  },
  position: { latitude: 21.0285, longitude: 105.8542 },
  // Both ends of a call are on this machine: they find each other without help.
  iceServers: { agent: [], users: [] },
  callService: { serviceId: 'velkor-app', serviceKey: 'local' },
  analyticsAccountId: 'local',
  identityCheckKey: '',
  captchaSuffix: '204816',
  googleWebClientId: '',
  googleIosClientId: '',
  facebookAppId: '',
  facebookClientToken: '',
  giphy: { url: `http://cms.localhost:${port}/giphy`, apiKey: 'local' },
});

/** Whom the developers' test screens ask the server about. No build of the app holds it: the served page names it. */
export const testAccount = {
  phone: '0912345678',
  code: '123400',
  password: '202612',
  userId: '1002010',
  refreshKey: '00000000-0000-4000-8000-000000000000',
};
