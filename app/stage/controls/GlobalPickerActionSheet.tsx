/*
 * Hands the shared picker sheet a fixed set of parts for its ground, header and search field, and
 * passes the ref through untouched.
 */
import CustomTextInput from './CustomTextInput';
import BackgroundGradientContainer from './BackgroundGradientContainer';
import Header from '@/shared/components/layout/Header';
import DoveGlobalPickerActionSheet, {
  type PickerDress,
} from '@/shared/components/dialog/DoveGlobalPickerActionSheet';
import type { GlobalPickerActionSheetRef } from '@/shared/components/dialog/overlayRefs';

/**
 * Made once for the module, so the sheet gets the same object on each render.
 */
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
