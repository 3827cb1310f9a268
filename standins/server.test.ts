import net from 'node:net';
import { withStandin } from '../tests/withStandin';

const standin = withStandin();

/** How the answer to what any program may send begins. */
const ask = (address: string, host: string, more = '') =>
  new Promise<string>((tell) => {
    let answer = '';
    const line = net.connect(standin().port, '127.0.0.1');
    line.on('data', (data) => (answer += String(data)));
    line.on('close', () => tell(answer.slice(0, 12)));
    line.write(`GET ${address} HTTP/1.1\r\nHost: ${host}\r\nConnection: ${more || 'close'}\r\n\r\n`);
  });

test('an address that is none ends its own connection, not the back end', async () => {
  for (const host of ['api.localhost', 'phone.localhost', 'no host']) expect(await ask('//', host)).toBe('');
  expect(await ask('//', 'chat.localhost', 'Upgrade\r\nUpgrade: websocket')).toBe('');
  expect(await ask('/update', 'phone.localhost')).toBe('HTTP/1.1 200');
});
