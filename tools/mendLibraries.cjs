/**
 * The faults of libraries that end or hang the app, or let strangers in, and their cure: from, to, in the file named.
 * Each install mends them, and so does whatever needs the packages later: a cure may have changed since. A release of
 * the library without the fault makes its cure needless.
 */
const { execFileSync, execSync } = require('node:child_process');
const { createHash } = require('node:crypto');
const fs = require('node:fs');
const os = require('node:os');
const path = require('node:path');

const MODULE = 'react-native-callkeep/android/src/main/java/io/wazo/callkeep/RNCallKeepModule.java';
const WEB_VIEW =
  'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';
const WEB_VIEW_IOS = 'react-native-webview/apple/RNCWebViewImpl.m';

/**
 * On Android a page got whatever the app itself may do. Here its user is asked who gets camera and microphone, as an
 * iPhone asks. What a page was allowed, and who was refused, holds until the web view closes.
 */
const ASKING = `    private final java.util.Set<String> allowed = new java.util.HashSet<>();
    private final java.util.Set<String> refused = new java.util.HashSet<>();
    private PermissionRequest asked;
    private android.app.AlertDialog question;

    @Override
    public void onPermissionRequest(final PermissionRequest request) {
        List<String> resources = java.util.Arrays.asList(request.getResources());
        boolean camera = resources.contains(PermissionRequest.RESOURCE_VIDEO_CAPTURE);
        boolean microphone = resources.contains(PermissionRequest.RESOURCE_AUDIO_CAPTURE);
        if (!camera && !microphone) {
            giveWhatTheAppMay(request);
            return;
        }
        // A frame of somebody else's may ask, or a page that has moved on: the request alone knows who it is.
        final String host = request.getOrigin().getHost();
        final String what = camera && microphone ? "máy ảnh và micro" : camera ? "máy ảnh" : "micro";
        Activity activity = this.mWebView.getThemedReactContext().getCurrentActivity();
        if (host == null || activity == null || activity.isFinishing() || refused.contains(host)) {
            refused.add(host);
            request.deny();
        } else if (allowed.contains(host + " " + what)) {
            giveWhatTheAppMay(request);
        } else if (asked != null) {
            request.deny();
        } else {
            asked = request;
            question = new android.app.AlertDialog.Builder(activity)
                    .setMessage("Trang " + host + " muốn dùng " + what + " của bạn")
                    .setPositiveButton("Cho phép", (dialog, button) -> {
                        allowed.add(host + " " + what);
                        giveWhatTheAppMay(request);
                    })
                    .setNegativeButton("Không cho phép", (dialog, button) -> dialog.cancel())
                    .setOnCancelListener(dialog -> {
                        refused.add(host);
                        request.deny();
                    })
                    .setOnDismissListener(dialog -> asked = null)
                    .show();
        }
    }

    @Override
    public void onPermissionRequestCanceled(PermissionRequest request) {
        if (request == asked) question.dismiss();
    }

    private void giveWhatTheAppMay(final PermissionRequest request) {`;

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
    'react-native-callkeep/ios/RNCallKeep/RNCallKeep.m',
    /(?<!array\];\n)^( *)(?=\[_delayedEvents addObject:)/m,
    '$1if (_delayedEvents == nil) _delayedEvents = [NSMutableArray array];\n$1',
  ],
  // A tap beside the question is an answer, too.
  ['react-native-callkeep/index.js', /\{ cancelable: true \}/, '{ cancelable: true, onDismiss: reject }'],
  [
    WEB_VIEW,
    / {4}@Override\n {4}public void onPermissionRequest\(final PermissionRequest request\) \{(?=\s+grantedPermissions = new)/,
    ASKING,
  ],
  // On an iPhone any page could ask for a password in a dialog that looked like the app's own. As on Android, it says
  // whose it is.
  [
    WEB_VIEW_IOS,
    /(?<=alertControllerWithTitle:)@""/g,
    '(frame.securityOrigin.host.length ? frame.securityOrigin.host : @"Trang web")',
  ],
  // It came over whatever lay above the page, too. If that closed first, nobody could answer any more, and the app ended.
  [
    WEB_VIEW_IOS,
    /(runJavaScript.*\(\^\)\((void|BOOL|NSString \*)\)\)completionHandler\s*\{\n#if !TARGET_OS_OSX\n)/g,
    (head, _, answer) => `${head}  UIViewController *top = [self topViewController];
  if (!self.window || (top.presentingViewController && ![self isDescendantOfView:top.view])) {
    completionHandler(${{ void: '', BOOL: 'NO' }[answer] ?? 'nil'});
    return;
  }
`,
  ],
];

const root = path.join(__dirname, '..');
const files = [...new Set(MENDS.map(([file]) => file))];
const mendsOf = (name) => MENDS.filter(([file]) => file === name);
const mend = (name, source) => mendsOf(name).reduce((text, [, from, to]) => text.replace(from, to), source);

/** Whole or not at all: others may read it meanwhile. */
function write(file, text) {
  const making = `${file}-${process.pid}`;
  fs.writeFileSync(making, text);
  fs.renameSync(making, file);
}

/** A file as its package brings it, from the registry. */
function fetchAnew(name) {
  const [library] = /^(?:@[^/]+\/)?[^/]+/.exec(name);
  const { packages } = JSON.parse(fs.readFileSync(path.join(root, 'package-lock.json'), 'utf8'));
  const { version, integrity } = packages[`node_modules/${library}`];
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'velkor-package-'));
  try {
    // By a shell: npm is a script.
    const options = { cwd: folder, encoding: 'utf8', stdio: ['ignore', 'pipe', 'pipe'] };
    execSync(`npm pack ${library}@${version} --loglevel=error`, options);
    const input = fs.readFileSync(path.join(folder, fs.readdirSync(folder)[0]));
    if (`sha512-${createHash('sha512').update(input).digest('base64')}` !== integrity)
      throw new Error('it is another one than package-lock.json names.');
    return execFileSync('tar', ['-xzOf', '-', name.replace(library, 'package')], { encoding: 'utf8', input });
  } catch (error) {
    throw new Error(`${library} ${version} could not be fetched anew: ${error.message}`, { cause: error });
  } finally {
    fs.rmSync(folder, { recursive: true, force: true });
  }
}

/** A file without any cure. It is kept beside the mended one. */
function untouched(name) {
  const file = path.join(root, 'node_modules', name);
  const kept = `${file}.untouched`;
  if (fs.existsSync(kept)) return fs.readFileSync(kept, 'utf8');
  const source = fs.readFileSync(file, 'utf8');
  // Where one of the faults is missing, an earlier version of this has mended the file and kept nothing.
  const isMended = mendsOf(name).some(([, from, to]) => source.replace(from, to) === source);
  const text = isMended ? fetchAnew(name) : source;
  write(kept, text);
  return text;
}

exports.mendLibraries = () => {
  for (const name of files) {
    const file = path.join(root, 'node_modules', name);
    if (!fs.existsSync(file)) continue;
    const mended = mend(name, untouched(name));
    if (fs.readFileSync(file, 'utf8') !== mended) write(file, mended);
  }
};
