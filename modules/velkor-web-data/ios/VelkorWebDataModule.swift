import ExpoModulesCore
import WebKit

/** All that pages have kept in the app's web views: the web view's own library clears less. */
public class VelkorWebDataModule: Module {
  public func definition() -> ModuleDefinition {
    Name("VelkorWebData")

    AsyncFunction("clear") { (promise: Promise) in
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
