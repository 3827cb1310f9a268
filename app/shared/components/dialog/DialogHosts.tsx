import { provideDialogs } from '@/services/withDialogs';
import GiphyDialog from '../giphy/GiphyDialog';
import IdentityCaptureHost from '../identity/IdentityCaptureHost';
import * as classicDialogs from './classicDialogs';
import * as dialogs from './dialogs';
import DoveConfirmDialog from './DoveConfirmDialog';
import DoveGlobalPickerActionSheet from './DoveGlobalPickerActionSheet';
import DoveOtpDialog from './DoveOtpDialog';
import { DoveConfirmDialogRef, DoveGlobalOTPDialogRef, DoveGlobalPickerActionSheetRef } from './overlayRefs';

provideDialogs({ dialogs, classicDialogs });

/** The dialogs of the whole app, each mounted once. */
export default function DialogHosts() {
  return (
    <>
      <DoveConfirmDialog dialogRef={DoveConfirmDialogRef} />
      <DoveOtpDialog dialogRef={DoveGlobalOTPDialogRef} />
      <DoveGlobalPickerActionSheet pickerRef={DoveGlobalPickerActionSheetRef} />
      <GiphyDialog />
      <IdentityCaptureHost />
    </>
  );
}
