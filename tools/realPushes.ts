import { withMainActivity } from 'expo/config-plugins';
import type { ExpoConfig } from 'expo/config';

const START = '    super.onCreate(null)\n  }\n';

/**
 * A web page may open an Android app by a link with fields of its choice. The push library takes any start with the first
 * of these for a tapped push, and the analytics service shows what the others hold as a message of ours: strangers would
 * speak as our servers. A real push comes without an address; with one, the service at most tests how a message looks.
 *
 * Android ends apps that lie behind others, and brings them back first with what once opened them, then, before their
 * window is there, with what has been tapped now. Neither React Native nor the library hears of the latter. Later links
 * they do hear; kept, those would be followed again when an update restarts the app.
 */
const CAREFULLY = `    val isBack = savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (isBack) intent = Intent(Intent.ACTION_MAIN)
    takeForgedPush(intent)
${START}
  override fun onNewIntent(intent: Intent) {
    takeForgedPush(intent)
    if (intent.hasExtra("google.message_id")) {
      NotificationManager.onNotificationResponseFromExtras(intent.extras!!)
      intent.removeExtra("google.message_id")
    }
    if (!window.decorView.isAttachedToWindow) setIntent(intent)
    super.onNewIntent(intent)
  }

  private fun takeForgedPush(intent: Intent) {
    if (intent.data == null) return
    listOf("google.message_id", "wzrk_inapp", "wzrk_inapp_type", "wzrk_inapp_s3_url", "wzrk_inbox", "wzrk_adunit")
      .forEach { intent.removeExtra(it) }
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
