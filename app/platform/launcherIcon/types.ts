/** The app's picture on the phone's home screen. The build declares which ones there are (app.config.ts). */
export interface LauncherIcon {
  /** "Default" for the icon that the app comes with. */
  current(): string;
  /** Rejects when the phone has no such icon. Without a name, the icon that the app came with returns. */
  change(name?: string): Promise<void>;
}
