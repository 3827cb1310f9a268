import fs from 'node:fs';
import path from 'node:path';
import { IOSConfig, withDangerousMod, withXcodeProject, type ConfigPlugin } from 'expo/config-plugins';

const { licences } = require('./licences.cjs') as { licences(): string };

const FILE = 'licences.txt';

/** Lays the licences of all that is inside into both phones' apps. */
export const withLicences: ConfigPlugin = (config) => {
  const android = withDangerousMod(config, [
    'android',
    (next) => {
      const folder = path.join(next.modRequest.platformProjectRoot, 'app/src/main/assets');
      fs.mkdirSync(folder, { recursive: true });
      fs.writeFileSync(path.join(folder, FILE), licences());
      return next;
    },
  ]);
  return withXcodeProject(android, (next) => {
    const { platformProjectRoot, projectName = '' } = next.modRequest;
    fs.writeFileSync(path.join(platformProjectRoot, projectName, FILE), licences());
    IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: `${projectName}/${FILE}`,
      groupName: projectName,
      project: next.modResults,
      isBuildFile: true,
    });
    return next;
  });
};
