import { useEffect } from 'react';
import { runAssistant } from './runAssistant';

/** Keeps the newer assistant's link for as long as the configuration has him. */
export default function PakoAIListener() {
  useEffect(runAssistant, []);
  return null;
}
