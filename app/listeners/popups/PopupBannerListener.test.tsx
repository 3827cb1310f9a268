import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { GlobalPopupRef } from '@/shared/components/popup/GlobalPopupRef';
import { AppActions } from '@/store/app/AppSlice';
import { store } from '@/store/store';
import PopupBannerListener from './PopupBannerListener';

const ALWAYS = { startDate: '01/01/2020', endDate: '31/12/2099', startTime: '00:00:00', endTime: '23:59:59' };
const popup = (id: number, image: string) => ({ id, image, type: 'app', status: 1, ...ALWAYS });

test('a popup without a pause comes once for each list that holds it, and never after it has been taken out', () => {
  const shown: unknown[] = [];
  let close = () => {};
  jest.spyOn(NavigatorUtil, 'isFree').mockReturnValue(true);
  GlobalPopupRef.current = {
    hide: () => {},
    show({ banner, onHidden }) {
      shown.push(banner?.popupBanner);
      close = () => onHidden?.();
    },
  };
  render(<PopupBannerListener />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const configure = (...list: object[]) =>
    act(() => void store.dispatch(AppActions.updateConfig({ popupBanner: list as never })));
  const seenWith = (...list: object[]) => {
    shown.length = 0;
    configure(...list);
    for (let i = 0; i < 4; i++) act(() => close());
    return [...shown];
  };
  expect(seenWith(popup(1, 'a'), popup(2, 'b'))).toEqual(['a', 'b']);
  expect(seenWith(popup(1, 'a'), popup(2, 'b'))).toEqual([]);
  expect(seenWith(popup(1, 'new'))).toEqual(['new']);
  expect(seenWith()).toEqual([]);

  // While the first one is there, the list grows.
  configure(popup(1, 'a'));
  expect(seenWith(popup(1, 'a'), popup(2, 'b'))).toEqual(['b']);
});
