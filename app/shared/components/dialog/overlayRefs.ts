import { appBridge, type CaptureRun } from '@/services/appBridge';
import type {
  ConfirmDialogParams,
  CountdownBannerParams,
  OtpDialogParams,
  PickerActionSheetParams,
} from './types';

/** What a mounted overlay offers. `show` tells whether it is, or will be, on screen with these parameters. */
export interface Overlay<Params> {
  show: (params: Params) => boolean;
  hide: () => void;
}

/** Empty until its overlay has mounted. */
export interface OverlayRef<Params, Operations = Overlay<Params>> {
  current: Operations | null;
}

export const DoveConfirmDialogRef: OverlayRef<ConfirmDialogParams> = { current: null };
export const DoveGlobalOTPDialogRef: OverlayRef<
  OtpDialogParams,
  Overlay<OtpDialogParams> & { update: (code: string) => void }
> = { current: null };
export const DoveGlobalPickerActionSheetRef: OverlayRef<
  PickerActionSheetParams,
  { show: (params: PickerActionSheetParams) => void }
> = { current: null };
export const IdentityCaptureRef: OverlayRef<CaptureRun, { show: (run: CaptureRun) => void }> = {
  current: null,
};
/** Nothing mounts these three: the classic presentation has no hosts of its own. */
export const GlobalPickerActionSheetRef: typeof DoveGlobalPickerActionSheetRef = { current: null };
export const GlobalConfirmDialogRef: OverlayRef<ConfirmDialogParams> = { current: null };
export const GlobalCountdownBannerRef: OverlayRef<
  CountdownBannerParams,
  { show: (params: CountdownBannerParams) => void; hide: () => void }
> = { current: null };
export const ScaleToastRef: OverlayRef<unknown, { show: (text: unknown) => void; hide: () => void }> = {
  current: null,
};

appBridge.ScaleToastRef = ScaleToastRef;
