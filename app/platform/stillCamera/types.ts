import type { ReactNode, Ref } from 'react';

export interface StillCameraHandle {
  /** Address of the picture; null when the camera gave none. */
  take(): Promise<string | null>;
}

export interface StillCameraProps {
  ref?: Ref<StillCameraHandle>;
  /** The user's own face, or what lies before them. */
  facing: 'front' | 'back';
  light?: boolean;
  /** Stands in the picture's place while there is no camera. */
  refused: ReactNode;
  /** Whether pictures can be taken. */
  onReady: (isReady: boolean) => void;
}

/** What a ready picture shows. */
export type PictureOf = 'front' | 'back' | 'face';

/** Takes a picture that exists already; null when the user gives up. Only browsers offer it. */
export type ChoosePicture = ((of: PictureOf) => Promise<string | null>) | null;
