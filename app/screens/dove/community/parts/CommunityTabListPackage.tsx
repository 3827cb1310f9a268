import DoveTabListPackage, {
  type CardLook,
  type TabListProps,
} from '@/shared/components/lists/DoveTabListPackage';
import CommunityGradientPackagePicker, {
  getDoveGradientPickerHeight,
} from './CommunityGradientPackagePicker';

const LOOK: CardLook = { Card: CommunityGradientPackagePicker, heightOf: getDoveGradientPickerHeight };

/** Packages in groups, each with what it earns in the contest. */
export default function CommunityTabListPackage(props: Omit<TabListProps, 'look' | 'useGradient'>) {
  return <DoveTabListPackage {...props} look={LOOK} />;
}
