import { run } from './run.mjs';

/** The development settings as the text that a build takes, for a back end on `port`. */
export async function settingsText(port) {
  const script = `import { devSettings } from './standins/devSettings'; console.log(JSON.stringify(devSettings(${port})))`;
  const { code, output } = await run('tsx', ['--eval', script]);
  if (code !== 0) throw new Error(output);
  return output.trim();
}
