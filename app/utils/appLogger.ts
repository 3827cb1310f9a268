/** The device log as it was before the root module silences the console. */
const output = {
  debug: console.debug.bind(console),
  info: console.info.bind(console),
  warn: console.warn.bind(console),
  error: console.error.bind(console),
  other: console.log.bind(console),
};

/** Writes the raw message, without date or level, to the log function of its level. */
export const safeConsoleTransport = ({ msg, level }: { msg: string; level: { text: string } }) => {
  const write = level.text in output ? output[level.text as keyof typeof output] : output.other;
  write(msg);
};

const at = (text: 'debug' | 'info' | 'warn' | 'error') => (msg: string) =>
  safeConsoleTransport({ msg, level: { text } });

/** The app's own lines in the device log. */
export const appLogger = { debug: at('debug'), info: at('info'), warn: at('warn'), error: at('error') };
