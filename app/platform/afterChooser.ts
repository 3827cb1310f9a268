import { device } from './device';

/** How long an iPhone's own chooser takes to go (ms). */
const CLOSING = 600;

/**
 * Waits for what the user chooses. An iPhone hands it over while its chooser is still on its way out: a sheet that opens
 * meanwhile would never be seen, and one below that closes would stay for good.
 */
export async function afterChooser<Choice>(choosing: Promise<Choice>): Promise<Choice> {
  try {
    return await choosing;
  } finally {
    if (device.os === 'ios') await new Promise((done) => setTimeout(done, CLOSING));
  }
}
