import ButtonHasBorder from '@/theme/ButtonHasBorder';
import ButtonFullBgr from '@/shared/components/buttons/ButtonFullBgr';
import DoveConfirmDialog, { type DialogButton } from '@/shared/components/dialog/DoveConfirmDialog';
import type { OverlayRef } from '@/shared/components/dialog/overlayRefs';
import type { ConfirmDialogParams } from '@/shared/components/dialog/types';

const Main: DialogButton = ({ title = '', width, style, onPress }) => (
  <ButtonFullBgr title={title} width={width} style={style} onPress={onPress} />
);
const Quiet: DialogButton = ({ title = '', width, style, onPress }) => (
  <ButtonHasBorder title={title} width={width} style={style} onPress={() => onPress?.()} />
);
const BUTTONS = [Main, Quiet] as const;

/** The confirm dialog in the dress of the classic presentation. */
export default function ConfirmDialog({ dialogRef }: { dialogRef: OverlayRef<ConfirmDialogParams> }) {
  return <DoveConfirmDialog dialogRef={dialogRef} buttons={BUTTONS} hideImage />;
}
