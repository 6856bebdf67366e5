package halvo.websessions

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** What the pages in the app's web views keep of their user: cookies and storage. */
class WebSessionsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebSessions")

    AsyncFunction("end") { promise: Promise ->
      WebStorage.getInstance().deleteAllData()
      val cookies = CookieManager.getInstance()
      cookies.removeAllCookies {
        // Else they would be back if the app ended now.
        cookies.flush()
        promise.resolve()
      }
    }.runOnQueue(Queues.MAIN)
  }
}
