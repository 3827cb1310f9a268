import { AppActions } from '@/store/app/AppSlice';
import { store } from '@/store/store';
import { endOthers, insistOn } from './insisting';

function insist(code: string) {
  let end = (_is: 'refused') => {};
  insistOn(code, new Promise((done) => (end = done)));
  return () => end('refused');
}

it('lets the last of three wishes go on when those before it have ended', async () => {
  store.dispatch(AppActions.updateConfig({ packagePhoneDetailChonsoClient: 'A,B,C' }));
  const [endFirst, endSecond] = [insist('A'), insist('B')];
  void endOthers('B').then(endSecond);
  insist('C');
  const last = endOthers('C');
  endFirst();
  expect(await last).toBeNull();
});
