/** Reports of crashes, with the user they happened to. */
export interface CrashReports {
  setUser(id: string, attributes: Record<string, string>): void;
}
