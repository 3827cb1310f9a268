import DoveOtpDialog from '@/shared/components/dialog/DoveOtpDialog';
import type { DoveGlobalOTPDialogRef } from '@/shared/components/dialog/overlayRefs';

/** Empty while no classic dialog is mounted, and no screen mounts one. */
export const GlobalOTPDialogRef: typeof DoveGlobalOTPDialogRef = { current: null };

/** The classic twin of the code dialog. It asks, checks and refuses alike, so it is the same one under its own reference. */
export default function OtpDialog() {
  return <DoveOtpDialog dialogRef={GlobalOTPDialogRef} />;
}
