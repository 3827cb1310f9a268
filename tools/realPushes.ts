import { withMainActivity } from 'expo/config-plugins';
import type { ExpoConfig } from 'expo/config';

const START = '    super.onCreate(null)\n  }\n';

/**
 * A web page may open an Android app by a link with fields of its choice, and the push library takes any start with this
 * one for a tapped push: strangers would speak as our servers. A real one comes without an address.
 *
 * Android ends apps that lie behind others, and brings them back first with what once opened them, then, before their
 * window is there, with what has been tapped now. Neither React Native nor the library hears of the latter. Later links
 * they do hear; kept, those would be followed again when an update restarts the app.
 */
const CAREFULLY = `    val isBack = savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (isBack) intent = Intent(Intent.ACTION_MAIN)
    if (intent.data != null) intent.removeExtra("google.message_id")
${START}
  override fun onNewIntent(intent: Intent) {
    if (intent.data == null && intent.hasExtra("google.message_id"))
      NotificationManager.onNotificationResponseFromExtras(intent.extras!!)
    intent.removeExtra("google.message_id")
    if (!window.decorView.isAttachedToWindow) setIntent(intent)
    super.onNewIntent(intent)
  }
`;
const IMPORTS = `import android.content.Intent
import expo.modules.notifications.notifications.NotificationManager
`;

/** Written into the main activity; once, however often the projects are written. */
export function refuseForgedPushes(source: string) {
  if (source.includes(CAREFULLY)) return source;
  if (!source.includes(START) || source.includes('onNewIntent'))
    throw new Error('The main activity has another form than the pushes expect');
  return source.replace(START, CAREFULLY).replace(/^(?=import )/m, IMPORTS);
}

export const withRealPushes = (config: ExpoConfig) =>
  withMainActivity(config, (mod) => {
    mod.modResults.contents = refuseForgedPushes(mod.modResults.contents);
    return mod;
  });
