/** What the command scripts share. Only built-in modules: they run before anything is installed. */
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import fs from 'node:fs';
import net from 'node:net';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { mendLibraries } from './mendLibraries.cjs';

export const root = fileURLToPath(new URL('..', import.meta.url));

const onWindows = process.platform === 'win32';

/** Nothing but the package registry is ever asked: the bundler needn't try, and no proxy knows this machine's own names. */
export const quietEnv = {
  ...process.env,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  NODE_USE_ENV_PROXY: '0',
};

/** The packages' commands by their own scripts: what npm puts into .bin is no program on Windows. */
const SCRIPTS = {
  expo: 'expo/bin/cli',
  jest: 'jest/bin/jest.js',
  oxlint: 'oxlint/bin/oxlint',
  prettier: 'prettier/bin/prettier.cjs',
  tsc: 'typescript/bin/tsc',
  tsx: 'tsx/dist/cli.mjs',
};

/** Starts one of these, or any program, in the project's folder. */
export function launch(command, args, { env = quietEnv, ...options } = {}) {
  const script = SCRIPTS[command] && path.join(root, 'node_modules', SCRIPTS[command]);
  const [program, ...all] = script ? [process.execPath, script, ...args] : [command, ...args];
  return spawn(program, all, { cwd: root, env, ...options });
}

/** For a child that ends together with all that it starts. On Windows a group opens a window, and isn't needed. */
export const asGroup = { detached: !onWindows };

/** What tells a command to end. The last one comes when the terminal is closed. */
export const ENDINGS = ['SIGINT', 'SIGTERM', 'SIGHUP'];

export function endAll(child) {
  // Ended alone, a process leaves there what it has started.
  if (onWindows) return void spawnSync('taskkill', ['/pid', String(child.pid), '/t', '/f']);
  try {
    // At once: asked to end, the bundler first goes on with its start.
    process.kill(-child.pid, 'SIGKILL');
  } catch {
    // It leads no group, or has ended.
    child.kill();
  }
}

const packagesOf = (file) => {
  try {
    return JSON.parse(fs.readFileSync(path.join(root, file), 'utf8')).packages;
  } catch {
    return null;
  }
};

/** What the packages take on disk (bytes). */
const PACKAGES = 1.5e9;

/** Packages that were here before are mended as they would be today. */
function mendAgain() {
  try {
    mendLibraries();
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
}

/** Installs what the lock file names and node_modules lacks. */
export async function ensureInstalled() {
  const wanted = packagesOf('package-lock.json');
  const held = packagesOf('node_modules/.package-lock.json');
  const lacks = ([name, one]) => name && !one.optional && !one.peer && held[name]?.version !== one.version;
  if (held && !Object.entries(wanted).some(lacks)) return mendAgain();
  console.log(held ? 'Bringing the packages up to date ...' : 'Installing packages (about a minute) ...');
  const { bavail, bsize } = fs.statfsSync(root);
  if (!held && bavail * bsize < PACKAGES) console.log('They need 1.5 GB, and this disk has less left.');
  const command = held ? 'npm install --no-save' : 'npm ci';
  // By a shell: npm is a script, too. Told to end, it goes on for a minute; only an update has something to take back.
  const { code, output } = await run(`${command} --loglevel=error`, [], { shell: true, endsAtOnce: !held });
  if (code === 0) return;
  console.error(output);
  const why = output.includes('ENOSPC') ? 'the disk is full.' : 'is the npm registry within reach?';
  console.error(`The packages could not be installed: ${why}`);
  process.exit(1);
}

/** Runs a command to its end, or for `limit` ms, and gives its exit code and all that it printed. */
export function run(command, args, { onLine, limit, endsAtOnce, ...options } = {}) {
  return new Promise((done) => {
    const stdio = ['ignore', 'pipe', 'pipe'];
    const child = launch(command, args, { stdio, timeout: limit, ...(endsAtOnce && asGroup), ...options });
    const end = () => {
      endAll(child);
      process.exit(1);
    };
    if (endsAtOnce) ENDINGS.forEach((signal) => process.on(signal, end));
    child.on('close', () => ENDINGS.forEach((signal) => process.off(signal, end)));
    let output = '';
    const take = (chunk) => {
      output += chunk;
      onLine?.(String(chunk));
    };
    child.stdout.on('data', take);
    child.stderr.on('data', take);
    child.on('error', (error) => done({ code: 1, output: `${output}${error.message}\n` }));
    child.on('close', (code) => done({ code: code ?? 1, output }));
  });
}

const listen = (port, address) =>
  new Promise((done, fail) => {
    const probe = net.createServer();
    probe.once('error', fail);
    probe.listen(port, address, () => {
      const taken = probe.address().port;
      probe.close(() => done(taken));
    });
  });

/** `wanted` when it is free, else any free port. */
export async function freePort(wanted = 0) {
  try {
    // Macs and Windows give a port on all addresses to one server, and on a single one to another.
    return await listen(await listen(wanted), '127.0.0.1');
  } catch (error) {
    if (!wanted) throw error;
    return freePort();
  }
}

export const option = (name, otherwise) => {
  const i = process.argv.indexOf(`--${name}`);
  return i < 0 ? otherwise : process.argv[i + 1];
};

/** Leaves out what nobody imports. It takes longer, so only builds that are measured or shipped do it. */
const SHAKEN = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' };

/** Writes the browser build to `folder`; `final`: as it ships. */
export async function exportWeb(folder, { final = false, more = [] } = {}) {
  const made = await run('expo', ['export', '--platform', 'web', '--output-dir', folder, ...more], {
    env: { ...quietEnv, CI: '1', ...(final && SHAKEN) },
  });
  if (final && made.code === 0) {
    const { default: licences } = await import('./licences.cjs');
    fs.writeFileSync(path.join(folder, 'licences.txt'), licences.licences());
  }
  return made;
}

const HOUR = 3600_000;

/** What the browser build is made of. */
const SOURCES = [
  'app',
  'public',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'tsconfig.json',
];

const filesIn = (name) => {
  const place = path.join(root, name);
  if (!fs.statSync(place).isDirectory()) return [name];
  const below = fs.readdirSync(place, { withFileTypes: true, recursive: true });
  return below
    .filter((one) => one.isFile() && !/\.test\.tsx?$/.test(one.name))
    .map((one) => path.relative(root, path.join(one.parentPath, one.name)))
    .sort();
};

/** The folder of a quick browser build of the sources as they are; an earlier one serves until they change. */
export async function exportOnce() {
  const sum = createHash('sha1');
  for (const file of SOURCES.flatMap(filesIn))
    sum.update(file).update(fs.readFileSync(path.join(root, file)));
  const store = path.join(root, 'node_modules', '.cache', 'velkor-app');
  const folder = path.join(store, sum.digest('hex').slice(0, 16));
  if (fs.existsSync(folder)) return folder;

  console.log('Building the browser app (a minute or two) ...');
  // Written beside its place and moved when whole, so that two at once never see half a build.
  const making = `${folder}-${process.pid}`;
  const { code, output } = await exportWeb(making, { more: ['--max-workers', '3'] });
  if (code !== 0) {
    fs.rmSync(making, { recursive: true, force: true });
    console.error(output);
    process.exit(1);
  }
  if (fs.existsSync(folder)) fs.rmSync(making, { recursive: true });
  else fs.renameSync(making, folder);
  for (const name of fs.readdirSync(store)) {
    const old = path.join(store, name);
    // Another run may have moved or removed it meanwhile.
    const madeAt = fs.statSync(old, { throwIfNoEntry: false })?.mtimeMs ?? Date.now();
    if (old !== folder && Date.now() - madeAt > HOUR) fs.rmSync(old, { recursive: true, force: true });
  }
  return folder;
}
