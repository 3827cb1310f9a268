import { makePeer } from './makePeer';
import type { Candidate, Description } from './types';

test('a phone hears nothing of another kind than the standard names, whatever the other side’s program sends', async () => {
  const connection = {
    addEventListener() {},
    setRemoteDescription: jest.fn(async () => {}),
    addIceCandidate: jest.fn(async () => {}),
  };
  const peer = makePeer(connection, { onCandidate() {}, onMedia() {}, onIce() {} });
  await peer.accept({ type: 'answer', sdp: 5 } as unknown as Description);
  expect(connection.setRemoteDescription).toHaveBeenCalledWith({ type: 'answer', sdp: '5' });
  const sound = { candidate: 'a', sdpMid: '0', sdpMLineIndex: 0 };
  const odd = [{ candidate: 5 }, { sdpMid: 0 }, { sdpMLineIndex: '0' }].map((one) => ({ ...sound, ...one }));
  for (const one of [...odd, sound, { candidate: '', sdpMid: null }]) peer.reach(one as Candidate);
  expect(connection.addIceCandidate.mock.calls).toEqual([[sound], [{ candidate: '', sdpMid: null }]]);
});
