import ExpoModulesCore
import WebKit

/** What stays on the phone: pages' own data until somebody leaves, and the app's own for as long as it is there. */
public class VelkorWebDataModule: Module {
  public func definition() -> ModuleDefinition {
    Name("VelkorWebData")

    // Conversations and profile lie where the storage's library puts its databases. A backup would take them along, as
    // Android's doesn't. Some steps of the system's own take the mark away, so each start sets it.
    OnCreate {
      guard var databases = appContext?.config.documentDirectory?.appendingPathComponent("SQLite") else { return }
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try? FileManager.default.createDirectory(at: databases, withIntermediateDirectories: true)
      try? databases.setResourceValues(values)
    }

    // The web view's own library clears less.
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
