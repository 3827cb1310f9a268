import { enter, openRoute, press } from './enter';
import type { Stage } from './flow';

/** From a clean profile to the contest's map. */
export async function openContestMap(stage: Stage) {
  const { page } = stage;
  await enter(stage);
  await openRoute(page, 'MemberCommunityScreen');
  await press(page, 'Thực hiện ngay');
  // A mission begins with its introduction only once that is known.
  await page.waitForFunction(() => velkor.store.getState().community.config?.MISSION_INTRO);
}
