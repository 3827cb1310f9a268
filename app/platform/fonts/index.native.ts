import { loadAsync } from 'expo-font';
import { faces } from './faces';
import type { BringFaces, LoadFonts } from './types';

/** A text that is drawn before its face is there keeps the phone's own, so the first screen waits. */
export const loadFonts: LoadFonts = () => loadAsync(faces).catch(() => {});

/** They all came with the start. */
export const bringFaces: BringFaces = () => {};
