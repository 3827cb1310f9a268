package vn.velkor.calls

import android.app.Activity
import android.content.Context
import android.os.Build
import android.os.Bundle
import android.view.WindowManager.LayoutParams
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactActivityLifecycleListener
import java.lang.ref.WeakReference

class VelkorCallsPackage : Package {
  override fun createReactActivityLifecycleListeners(activityContext: Context) = listOf(AboveLock)
}

/** Shows the app above the phone's lock: as long as an answered call goes on, and no longer. */
object AboveLock : ReactActivityLifecycleListener {
  private var isWanted = false
  private var screen = WeakReference<Activity>(null)

  /** A closed app has no screen yet when its call is answered. */
  override fun onCreate(activity: Activity, savedInstanceState: Bundle?) {
    screen = WeakReference(activity)
    if (isWanted) show(activity)
  }

  fun want(wanted: Boolean) {
    isWanted = wanted
    screen.get()?.let(::show)
  }

  private fun show(activity: Activity) {
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O_MR1) {
      activity.setShowWhenLocked(isWanted)
      activity.setTurnScreenOn(isWanted)
      return
    }
    @Suppress("DEPRECATION")
    val flags = LayoutParams.FLAG_SHOW_WHEN_LOCKED or LayoutParams.FLAG_TURN_SCREEN_ON
    if (isWanted) activity.window.addFlags(flags) else activity.window.clearFlags(flags)
  }
}
