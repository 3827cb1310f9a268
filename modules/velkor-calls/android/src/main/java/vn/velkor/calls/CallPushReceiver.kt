package vn.velkor.calls

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.os.PowerManager

/** How long a call rings (ms). */
private const val RINGS = 60_000L

/** Kept here: the phone lets go of a lock that the app has forgotten. */
private var awake: PowerManager.WakeLock? = null

/** A push wakes a sleeping phone for a moment only: the app's code needs longer until a call rings. */
class CallPushReceiver : BroadcastReceiver() {
  override fun onReceive(context: Context, intent: Intent) {
    if (intent.getStringExtra("data")?.contains("onCall") != true) return
    val power = context.getSystemService(Context.POWER_SERVICE) as PowerManager
    val lock = awake ?: power.newWakeLock(PowerManager.PARTIAL_WAKE_LOCK, "velkor:call")
    lock.setReferenceCounted(false)
    lock.acquire(RINGS)
    awake = lock
  }
}
