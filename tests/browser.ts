import fs from 'node:fs';
import path from 'node:path';
import { chromium, type Browser } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const onPath = () =>
  String(process.env.PATH)
    .split(path.delimiter)
    .flatMap((folder) => NAMES.map((name) => path.join(folder, name)))
    .find((file) => fs.existsSync(file));

/**
 * How every browser of the tests starts: the one that VELKOR_CHROMIUM names, Chromium or Chrome from PATH, or Chrome from
 * where each system installs it, which the driver knows.
 */
export function browserOptions() {
  const executablePath = process.env.VELKOR_CHROMIUM || onPath();
  const args = ['--disable-background-networking', '--use-fake-device-for-media-stream'];
  return executablePath ? { executablePath, args } : { channel: 'chrome', args };
}

export async function openBrowser(): Promise<Browser> {
  try {
    return await chromium.launch(browserOptions());
  } catch (error) {
    const [why] = (error as Error).message.split('\n');
    throw new Error(
      `No Chrome or Chromium starts here: install one, or name it in VELKOR_CHROMIUM.\n  ${why}`,
      { cause: error },
    );
  }
}
