/** Fetches the faces that no text has needed yet. */
export type BringFaces = () => void;

/** Brings the packaged font faces; settles once texts may be drawn with them, also when one failed to load. */
export type LoadFonts = () => Promise<void>;
