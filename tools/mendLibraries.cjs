/**
 * The faults of libraries that end or hang the app, or let strangers in, and their cure: from, to, in the file named. An
 * install writes it (prepare.mjs); a release of the library without them makes this needless.
 */
const MODULE = 'react-native-callkeep/android/src/main/java/io/wazo/callkeep/RNCallKeepModule.java';
const WEB_VIEW =
  'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';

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
];

/** What the file of that name should say. It may have been mended before. */
exports.mend = (name, source) =>
  MENDS.filter(([file]) => file === name).reduce((text, [, from, to]) => text.replace(from, to), source);

exports.mendedFiles = [...new Set(MENDS.map(([file]) => file))];
