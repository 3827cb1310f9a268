import { isRecent, serverNow } from '@/utils/serverTime';

const PAUSE = 5 * 60_000;

/** When a login state last had its data refreshed. It is due again after five whole minutes. */
export class RefreshMarks {
  private marks: Partial<Record<'login' | 'noLogin', number>> = {};

  private static key = (logged: boolean) => (logged ? 'login' : 'noLogin');

  isDue(logged: boolean) {
    const mark = this.marks[RefreshMarks.key(logged)];
    return !mark || !isRecent(mark, PAUSE);
  }

  set(logged: boolean) {
    this.marks[RefreshMarks.key(logged)] = serverNow();
  }

  /** Entering a login state forgets the other's mark, so that coming back there loads afresh. */
  entered(logged: boolean) {
    delete this.marks[RefreshMarks.key(!logged)];
  }

  clear() {
    this.marks = {};
  }
}
