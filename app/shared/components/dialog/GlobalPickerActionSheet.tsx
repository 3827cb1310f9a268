import CustomTextInput from '../fields/CustomTextInput';
import BackgroundGradientContainer from '../layout/BackgroundGradientContainer';
import Header from '../layout/Header';
import DoveGlobalPickerActionSheet, { type PickerDress } from './DoveGlobalPickerActionSheet';
import type { GlobalPickerActionSheetRef } from './overlayRefs';

const CLASSIC: PickerDress = {
  Ground: BackgroundGradientContainer,
  Head: Header,
  Search: CustomTextInput,
  alwaysIcon: true,
};

/** The picker sheet in the dress of the classic presentation. */
export default function GlobalPickerActionSheet(props: { pickerRef: typeof GlobalPickerActionSheetRef }) {
  return <DoveGlobalPickerActionSheet {...props} dress={CLASSIC} />;
}
