const net = require('node:net');

const isFree = (port) =>
  new Promise((tell) => {
    const server = net.createServer().once('error', () => tell(false));
    server.listen(port, '127.0.0.1', () => server.close(() => tell(true)));
  });

/** Test files run side by side: each has its back end at a port of its own, below those that systems hand out. */
module.exports = async () => {
  let port = 10000 + (process.pid % 20000);
  while (!(await isFree(port))) port = 10000 + Math.floor(Math.random() * 20000);
  process.env.STANDIN_PORT = String(port);
};
