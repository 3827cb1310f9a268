/** Reports of crashes, with the user they happened to. */
export interface CrashReports {
  setUser(id: string): void;
}
