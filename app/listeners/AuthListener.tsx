import { useFirstLoads } from './useFirstLoads';
import { useLoginRouting } from './useLoginRouting';
import { useUserReports } from './useUserReports';

/** Follows logins and logouts. */
export default function AuthListener() {
  useUserReports();
  useFirstLoads();
  useLoginRouting();
  return null;
}
