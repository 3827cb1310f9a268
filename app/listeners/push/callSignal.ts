import type { CallFrame } from '@/services/calls/frames';

/** The record that a push carries as JSON text in its field `data`; null for anything else. */
export function readSignal(data: unknown): CallFrame | null {
  try {
    const value: unknown = typeof data === 'string' ? JSON.parse(data) : data;
    return value && typeof value === 'object' && !Array.isArray(value) ? (value as CallFrame) : null;
  } catch {
    return null;
  }
}

export function callSignalOf(data: unknown) {
  const frame = readSignal(data);
  return frame?.command === 'onCall' ? frame : null;
}
