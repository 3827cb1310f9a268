import { Colors } from '@/theme/Colors';
import { useAppTheme } from '@/theme/useAppTheme';
import { wordsOf } from '@/theme/wordsOf';
import { useNegativeBtnBanner } from '@/store/dove/season';
import DovePrimaryButton, { type DovePrimaryButtonProps } from './DovePrimaryButton';

type Passed =
  | 'onPress'
  | 'title'
  | 'titleStyle'
  | 'style'
  | 'width'
  | 'height'
  | 'borderRadius'
  | 'children'
  | 'hideBanner'
  | 'layer1Style'
  | 'delta'
  | 'disabled'
  | 'busy'
  | 'accessibilityLabel';

/** The quiet button: a white face with a coloured edge. A disabled one keeps its look and only stops reacting. */
export default function DoveNegativeButton({
  onPress,
  disabled,
  titleStyle,
  ...more
}: Pick<DovePrimaryButtonProps, Passed>) {
  const { primary } = useAppTheme().colors;
  const banner = useNegativeBtnBanner();
  return (
    <DovePrimaryButton
      {...more}
      onPress={disabled ? undefined : onPress}
      bgColor={Colors.white}
      borderColor={primary}
      shadowColor={primary}
      titleStyle={[{ color: wordsOf(primary) }, titleStyle]}
      banner={banner ? { uri: banner } : undefined}
    />
  );
}
