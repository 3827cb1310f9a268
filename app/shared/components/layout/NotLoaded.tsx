import { StyleSheet, View } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import { glass, paleButton } from '@/theme/night';

interface Props {
  /** In the middle of a sentence. */
  what: string;
  again: () => void;
}

/** Stands where something belongs that didn't come. */
export default function NotLoaded({ what, again }: Props) {
  return (
    <View style={[glass, styles.pane]}>
      <AppText color="#FFFFFF" center>
        {`Chưa tải được ${what}. Bạn thử lại sau ít phút nhé.`}
      </AppText>
      <DovePrimaryButton {...paleButton} title="Thử lại" width={140} height={36} onPress={again} />
    </View>
  );
}

const styles = StyleSheet.create({
  pane: { alignItems: 'center', gap: 12, padding: 16 },
});
