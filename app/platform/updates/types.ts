/** Over-the-air updates of the app's script. */
export interface Updates {
  /** Whether the service has another one than the one that runs. It rejects without a connection. */
  isAvailable(): Promise<boolean>;
  /** The update that runs; empty for the script that came with the app. */
  runningId(): string;
  download(): Promise<unknown>;
  /** Starts the app's script again, on what was downloaded. */
  restart(): void;
}
