import { startStandin } from './server';
import { LOGIN } from './world';

/** Runs the back end by itself: tsx standins/main.ts [--port N] [--app FOLDER] [--address A] */
const args = process.argv.slice(2);
const option = (name: string) => {
  const i = args.indexOf(`--${name}`);
  return i < 0 ? undefined : args[i + 1];
};

async function main() {
  const standin = await startStandin({
    port: Number(option('port') ?? 4100),
    address: option('address'),
    app: option('app'),
    log: (line) => console.log(line),
  });
  const where = option('app') ? `app at http://localhost:${standin.port}/` : 'no app pages';
  console.log(
    `Local back end on port ${standin.port} (${where}). Log in: ${LOGIN.phone}, code ${LOGIN.code}`,
  );
  console.log(`Pushes, links and popups are sent from http://phone.localhost:${standin.port}/`);
}

main().catch((error: Error) => {
  console.error(`The local back end can't start: ${error.message}`);
  process.exit(1);
});
