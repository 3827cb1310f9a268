export const exportWeb: (
  folder: string,
  options?: { final?: boolean; more?: string[] },
) => Promise<{ code: number; output: string }>;
export const exportOnce: () => Promise<string>;
