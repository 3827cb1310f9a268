/*
 * Both platforms' root components take these same props.
 */
import type { ReactNode } from 'react';

export interface GestureRootProps {
  children: ReactNode;
}
