package vn.velkor.webdata

import android.webkit.CookieManager
import android.webkit.WebStorage
import android.webkit.WebView
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** All that pages have kept in the app's web views: the web view's own library clears less. */
class VelkorWebDataModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("VelkorWebData")

    AsyncFunction("clear") {
      val cookies = CookieManager.getInstance()
      cookies.removeAllCookies { cookies.flush() }
      WebStorage.getInstance().deleteAllData()
      // The cache belongs to all web views, but only one of them can empty it.
      appContext.reactContext?.let { context ->
        val view = WebView(context)
        view.clearCache(true)
        view.destroy()
      }
    }.runOnQueue(Queues.MAIN)
  }
}
