import type { ImageSourcePropType } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DovePaymentMethorRow from '@/shared/components/rows/DovePaymentMethorRow';
import { colorOr } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  title: string;
  icon: ImageSourcePropType;
  /** Draws a switch in this position; the whole row turns it. */
  value?: boolean;
  /** Leads to something of its own. */
  arrow?: boolean;
  round?: boolean;
  onPress: () => void;
}

/** A row of the settings: a white button as wide as the screen. */
export default function SettingRow({ title, icon, value, arrow = false, round = false, onPress }: Props) {
  const { colors, icons } = useAppTheme();
  const isSwitch = value !== undefined;
  return (
    <DovePrimaryButton
      height={52}
      borderRadius={12}
      delta={3}
      accessibilityLabel={title}
      checked={value}
      bgColor={colors.background}
      borderColor={colorOr(colors, 'doveSecondaryButtonShadow', colors.border)}
      shadowColor={colorOr(colors, 'passportShadowColorNormal', colors.border)}
      showInsetShadow={false}
      onPress={onPress}
    >
      <DovePaymentMethorRow
        title={title}
        iconLeft={icon}
        widthIconLeft={30}
        heightIconLeft={30}
        imageLeftStyle={round && { borderRadius: 8 }}
        switchs={isSwitch}
        value={value}
        iconRight={arrow ? icons.icArrowRight : undefined}
        style={{ width: '100%', paddingHorizontal: 14 }}
      />
    </DovePrimaryButton>
  );
}
