import dayjs, { type Dayjs } from 'dayjs';

const MINUTES = 5;

/** When a login state last had its data refreshed. It is due again after five whole minutes. */
export class RefreshMarks {
  private marks: Partial<Record<'login' | 'noLogin', Dayjs>> = {};

  private static key = (logged: boolean) => (logged ? 'login' : 'noLogin');

  isDue(logged: boolean) {
    const mark = this.marks[RefreshMarks.key(logged)];
    return !mark || dayjs().diff(mark, 'minute') >= MINUTES;
  }

  set(logged: boolean) {
    this.marks[RefreshMarks.key(logged)] = dayjs();
  }

  /** Entering a login state forgets the other's mark, so that coming back there loads afresh. */
  entered(logged: boolean) {
    delete this.marks[RefreshMarks.key(!logged)];
  }

  clear() {
    this.marks = {};
  }
}
