import { act, screen } from '@testing-library/react';
import { showScreen } from '../../../../tests/showScreen';
import DovePako from './DovePako';

jest.mock('@/platform/lottie', () => ({
  __esModule: true,
  default: ({ source }: { source: { nm?: string } }) => (
    <p>{source.nm === 'own' ? 'own film' : 'packaged film'}</p>
  ),
}));

const pako = { Level: { pakoSticker: [{ name: 'IDLE_DECISION_MAKING', url: 'https://films/own.json' }] } };

test('an expected mascot stands there while his own film is on its way, and then plays that', async () => {
  let arrive: (reply: Response) => void = () => {};
  globalThis.fetch = () => new Promise((resolve) => (arrive = resolve));
  showScreen(() => <DovePako expected pako={pako} />);
  await screen.findByText('packaged film');
  await act(async () => arrive({ ok: true, text: async () => '{"nm":"own","layers":[]}' } as Response));
  await screen.findByText('own film');
});
