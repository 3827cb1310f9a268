import { useFirstLoads } from './useFirstLoads';
import { useLoginRouting } from './useLoginRouting';
import { useSessionMirror } from './useSessionMirror';

/** Follows logins and logouts. */
export default function AuthListener() {
  useSessionMirror();
  useFirstLoads();
  useLoginRouting();
  return null;
}
