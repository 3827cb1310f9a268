import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  title?: string;
  efficiencyText?: string;
  /** An allowance and a period, with "/" between them. */
  data?: string;
  size?: string;
  bgrColor?: string;
  /** "#" and six digits. */
  contentColor?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  btnTitle?: string;
  onPress?: () => void;
  /** As a route it gets nothing but this. */
  navigation?: unknown;
}

/** A small card that offers one package. */
export default function DoveOtherPackageRow(props: Props) {
  const { data = '', contentColor, onPress } = props;
  const { colors } = useAppTheme();
  const [amount, period] = data.split('/');
  const ink = { color: contentColor };
  return (
    <View style={[styles.card, { backgroundColor: props.bgrColor }, props.style]}>
      <AppText kind="title" style={props.titleStyle}>
        {props.title}
      </AppText>
      <AppText style={[styles.validity, ink]}>{props.efficiencyText}</AppText>
      <View style={[styles.panel, { backgroundColor: colors.background }]}>
        <View style={styles.line}>
          <AppText kind="titleS18">{amount}</AppText>
          <View style={[styles.rule, { backgroundColor: contentColor }]} />
          <AppText>{period?.toLowerCase()}</AppText>
        </View>
        <AppText kind="titleS24" style={[styles.size, ink]}>
          {props.size}
        </AppText>
        <DovePrimaryButton
          width={124}
          height={30}
          delta={3}
          title={props.btnTitle || 'Đăng ký'}
          bgColor={contentColor}
          shadowColor={contentColor && `${contentColor}CC`}
          style={styles.button}
          onPress={() => onPress?.()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, marginRight: 20 },
  validity: { marginHorizontal: 8, marginTop: 5 },
  panel: {
    alignItems: 'center',
    padding: 8,
    marginTop: 4,
    marginHorizontal: 1,
    marginBottom: 4,
    borderBottomLeftRadius: 9,
    borderBottomRightRadius: 9,
  },
  line: { flexDirection: 'row', alignItems: 'center' },
  rule: { width: 1, height: 16, marginHorizontal: 6 },
  size: { marginTop: 4 },
  button: { marginTop: 7 },
});
