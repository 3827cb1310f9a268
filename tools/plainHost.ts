import fs from 'node:fs';
import path from 'node:path';
import { AndroidConfig, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';
import type { ExpoConfig } from 'expo/config';

const rules = (inner: string) =>
  `<?xml version="1.0" encoding="utf-8"?>\n<network-security-config>${inner}</network-security-config>\n`;

/** What an iPhone calls its rules for plain HTTP. Development talks to servers of its own network. */
export const plainHostOnIos = (host: string) => ({
  NSAllowsArbitraryLoads: false,
  NSAllowsLocalNetworking: true,
  NSExceptionDomains: { [host]: { NSExceptionAllowsInsecureHTTPLoads: true } },
});

/** Lets release builds of the Android app talk plain HTTP with one host, and with no other. */
export function withPlainHost(config: ExpoConfig, host: string): ExpoConfig {
  const withRules = withDangerousMod(config, [
    'android',
    async (mod) => {
      const write = (variant: string, content: string) => {
        const folder = path.join(mod.modRequest.platformProjectRoot, 'app', 'src', variant, 'res', 'xml');
        fs.mkdirSync(folder, { recursive: true });
        fs.writeFileSync(path.join(folder, 'network_security_config.xml'), content);
      };
      const domain = `<domain includeSubdomains="false">${host}</domain>`;
      write('main', rules(`<domain-config cleartextTrafficPermitted="true">${domain}</domain-config>`));
      // The bundler and the local back end have no certificates.
      write('debug', rules('<base-config cleartextTrafficPermitted="true" />'));
      return mod;
    },
  ]);
  return withAndroidManifest(withRules, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config';
    return mod;
  });
}
