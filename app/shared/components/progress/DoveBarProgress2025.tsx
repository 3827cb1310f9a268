import type { ComponentProps } from 'react';
import DoveBarProgress from './DoveBarProgress';

type Bar = ComponentProps<typeof DoveBarProgress>;
type Props = Omit<Bar, 'progress' | 'width'> & { progress?: number; width?: number };

const within = (value = 0, most = Infinity) =>
  Number.isFinite(value) ? Math.min(most, Math.max(0, value)) : 0;

/** The contest's bar. Whatever it is given, it stays between empty and full. */
export default function DoveBarProgress2025({ progress, width, ...bar }: Props) {
  return <DoveBarProgress {...bar} progress={within(progress, 1)} width={within(width)} />;
}
