import ExpoModulesCore
import WebKit

/** What the pages in the app's web views keep of their user: cookies, storage, caches. */
public class WebSessionsModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebSessions")

    AsyncFunction("end") { (promise: Promise) in
      DispatchQueue.main.async {
        WKWebsiteDataStore.default().removeData(
          ofTypes: WKWebsiteDataStore.allWebsiteDataTypes(),
          modifiedSince: Date.distantPast
        ) {
          promise.resolve()
        }
      }
    }
  }
}
