import fs from 'node:fs';
import path from 'node:path';

/**
 * The phones' engine by itself has no line, and a clock that doesn't wait: here time passes from one timer to the next.
 * What Node has heard from the back end is said again.
 */
const HEAD = `
var say = print, LIMIT = 60000, verdict;
globalThis.global = globalThis;
globalThis.queueMicrotask ??= (work) => void Promise.resolve().then(work);
{
  const soon = setTimeout, began = Date.now(), waiting = new Map(), realTime = () => new Date().getTime();
  let now = 0, last = 0;
  Date.now = () => began + now;
  globalThis.performance = { now: () => now };
  // Never at once: whoever asks again and again would stop the clock.
  const add = (work, ms, every, args) => {
    waiting.set(++last, { work, at: now + Math.max(ms || 0, 0.2), every, args });
    return last;
  };
  globalThis.setTimeout = (work, ms, ...args) => add(work, ms, undefined, args);
  globalThis.setImmediate = (work, ...args) => add(work, 0, undefined, args);
  globalThis.setInterval = (work, ms, ...args) => add(work, ms, Math.max(ms, 1), args);
  globalThis.clearTimeout = globalThis.clearInterval = globalThis.clearImmediate = (id) => void waiting.delete(id);
  const step = () => {
    if (realTime() - began > 300000) verdict ??= 'FAILED: it took too long';
    // It ends by an error of its own, which nobody may catch.
    if (verdict) return void (print(verdict), quit());
    let next;
    for (const [id, one] of waiting) if (!next || one.at < next.one.at) next = { id, one };
    if (next) {
      const { id, one } = next;
      now = Math.max(now, one.at);
      if (one.every) one.at = now + one.every;
      else waiting.delete(id);
      try {
        one.work(...one.args);
      } catch (error) {
        trouble(String(error && error.stack));
      }
    }
    soon(step, 0);
  };
  soon(step, 0);
}
var ask = ({ method, url }, done) => setTimeout(() => done(...(heard[method + ' ' + url] ?? [0])), 5);
`;

const TAIL = `
play().then(
  () => void (verdict = problems.length ? 'FAILED' : 'PASSED'),
  (error) => void (verdict = 'FAILED ' + error.stack),
);
`;

const FEW = 8;

/** One file for the engine: the stand-ins of phone.cjs, the bundle, and the same walk. */
export function engineScript(os, bundle, planFile) {
  const phone = fs.readFileSync(path.join(import.meta.dirname, 'phone.cjs'), 'utf8');
  const standins = phone.slice(
    phone.indexOf('/** Something that can be called'),
    phone.indexOf('vm.runInThisContext('),
  );
  const [plan, heard] = [planFile, `${planFile}.heard`].map((file) =>
    JSON.parse(fs.readFileSync(file, 'utf8')),
  );
  // It reads the whole bundle anew, without a compiler: the home, its tabs, a conversation and a call have to do.
  const short = { ...plan, screens: plan.screens.slice(0, FEW), few: true };
  const given = `var os = '${os}', plan = ${JSON.stringify(short)}, heard = ${JSON.stringify(heard)};`;
  return [given, HEAD, standins, fs.readFileSync(bundle, 'utf8'), TAIL].join('\n');
}
