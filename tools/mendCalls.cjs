/**
 * The faults of the calls' module (react-native-callkeep) that end or hang the app, and their cure: from, to, in the
 * file named. An install writes it (prepare.mjs); a release of the module without them makes this needless.
 */
const MODULE = 'android/src/main/java/io/wazo/callkeep/RNCallKeepModule.java';

/** Written over an activity that not every phone has. */
const carefully = (indent, more = '') =>
  ['try {', `    context.startActivity(intent);${more}`, '} catch (RuntimeException missing) {']
    .concat('    Log.w(TAG, missing);', '}')
    .map((line) => line.replace(/^/gm, indent))
    .join('\n');

const MENDS = [
  // Exported twice, which today's React Native refuses at the start: the shorter ones lose their export.
  [
    MODULE,
    /@ReactMethod\s+(public void (?:displayIncomingCall|startCall)\(String uuid, String number, String callerName\))/g,
    '$1',
  ],
  // Up to Android 10 no call would ever show: it first waits for ever for news of the phone's other calls.
  [MODULE, /^ *this\.listenToNativeCallsState\(\);\n/gm, ''],
  // Some phones lack the one screen for calling accounts or the other: the app ended there.
  [
    MODULE,
    /^ {12}context\.startActivity\(intent\);\n {12}return;$/m,
    carefully(' '.repeat(12), '\n    return;'),
  ],
  [MODULE, /^ {8}context\.startActivity\(intent\);$/m, carefully(' '.repeat(8))],
  // When the app's screen goes, the other side is still to hear that the call is over.
  [MODULE, /^ *(\/\/ This line will kill.*\n *)?android\.os\.Process\.killProcess\(.*\);\n/gm, ''],
  // An iPhone wakes a closed app for a call. Who answers before the app's code asks for this module wasn't heard: the
  // list of what comes early was made only then.
  [
    'ios/RNCallKeep/RNCallKeep.m',
    /(?<!array\];\n)^( *)(?=\[_delayedEvents addObject:)/m,
    '$1if (_delayedEvents == nil) _delayedEvents = [NSMutableArray array];\n$1',
  ],
  // A tap beside the question is an answer, too.
  ['index.js', /\{ cancelable: true \}/, '{ cancelable: true, onDismiss: reject }'],
];

/** What the file of that name should say. It may have been mended before. */
exports.mendCalls = (name, source) =>
  MENDS.filter(([file]) => file === name).reduce((text, [, from, to]) => text.replace(from, to), source);

exports.mendedFiles = [...new Set(MENDS.map(([file]) => file))];
