export const exportWeb: (folder: string, more?: string[]) => Promise<{ code: number; output: string }>;
