package vn.velkor.icon

import android.content.ComponentName
import android.content.Intent
import android.content.pm.PackageManager
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val MAIN = "MainActivity"

/** Each launcher icon is an entry of its own, and just one is open. The library only closes the one the app began with. */
class VelkorIconModule : Module() {
  private val context
    get() = requireNotNull(appContext.reactContext)

  private fun entries(flags: Int): List<ComponentName> {
    val launcher = Intent(Intent.ACTION_MAIN).addCategory(Intent.CATEGORY_LAUNCHER).setPackage(context.packageName)
    return context.packageManager.queryIntentActivities(launcher, flags).map {
      ComponentName(it.activityInfo.packageName, it.activityInfo.name)
    }
  }

  private fun iconOf(entry: ComponentName) = entry.className.substringAfterLast('.').removePrefix(MAIN)

  override fun definition() = ModuleDefinition {
    Name("VelkorIcon")

    Function("current") { entries(0).firstOrNull()?.let(::iconOf) ?: "" }

    AsyncFunction("choose") { icon: String ->
      val all = entries(PackageManager.MATCH_DISABLED_COMPONENTS)
      val chosen = requireNotNull(all.find { iconOf(it) == icon }) { "The app has no icon of this name" }
      // The new entry first: without any, the app would be gone from the phone.
      for (entry in listOf(chosen) + (all - chosen)) {
        val state =
          if (entry == chosen) PackageManager.COMPONENT_ENABLED_STATE_ENABLED
          else PackageManager.COMPONENT_ENABLED_STATE_DISABLED
        context.packageManager.setComponentEnabledSetting(entry, state, PackageManager.DONT_KILL_APP)
      }
    }
  }
}
