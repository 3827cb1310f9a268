package vn.velkor.calls

import android.content.Context
import android.os.Handler
import android.os.Looper
import expo.modules.kotlin.Promise
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** What calls need of an Android phone and no library gives. */
class VelkorCallsModule : Module() {
  private val handler = Handler(Looper.getMainLooper())
  private val context: Context
    get() = requireNotNull(appContext.reactContext)

  override fun definition() = ModuleDefinition {
    Name("RNUnlockDevice")

    Function("unlock") { handler.post { AboveLock.want(true) } }
    Function("lock") { handler.post { AboveLock.want(false) } }

    Function("talk") { title: String, text: String, hasCamera: Boolean ->
      TalkService.start(context, title, text, hasCamera)
    }
    Function("stopTalking") { TalkService.stop(context) }

    // JavaScript's own timers rest while the app is behind others.
    AsyncFunction("wait") { milliseconds: Int, promise: Promise ->
      handler.postDelayed({ promise.resolve(null) }, milliseconds.toLong())
    }
  }
}
