import { fireEvent, render, screen } from '@testing-library/react';
import { appBridge } from '@/services/appBridge';
import HtmlText from './HtmlText';

interface Given {
  renderersProps: { a: { onPress: (event: null, address: string, attributes: object) => void } };
}
jest.mock('@native-html/render', () => ({
  __esModule: true,
  default: ({ renderersProps: { a } }: Given) => (
    <button onClick={() => a.onPress(null, '', { href: 'velkor://?action=badgeScreen' })} />
  ),
}));

test("a link in a partner's text doesn't count as ours", () => {
  const gotoDeepLink = jest.fn();
  Object.assign(appBridge, { NavigatorUtil: { gotoDeepLink } });
  const { rerender } = render(<HtmlText html="" width={300} />);
  fireEvent.click(screen.getByRole('button'));
  rerender(<HtmlText html="" width={300} writer="ours" />);
  fireEvent.click(screen.getByRole('button'));
  expect(gotoDeepLink.mock.calls.map(([, writer]) => writer as string)).toEqual(['page', 'ours']);
});
