import { StyleSheet, View } from 'react-native';
import { appBridge } from '@/services/appBridge';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import Spoken from '@/shared/components/text/Spoken';
import { glass, paleButton } from '@/theme/night';
import { useLoginMissing } from './useLoginMissing';

interface Props {
  /** In the middle of a sentence. */
  what: string;
  again: () => void;
  /** Guests may see it, too. */
  open?: boolean;
}

const logIn = () => appBridge.NavigatorUtil?.logInFirst();

/** Stands where something belongs that didn't come. */
export default function NotLoaded({ what, again, open }: Props) {
  const isGuest = useLoginMissing(open);
  return (
    <View style={[glass, styles.pane]}>
      <Spoken color="#FFFFFF" center>
        {isGuest
          ? `Bạn cần đăng nhập để xem ${what}.`
          : `Chưa tải được ${what}. Bạn thử lại sau ít phút nhé.`}
      </Spoken>
      <DovePrimaryButton
        {...paleButton}
        title={isGuest ? 'Đăng nhập' : 'Thử lại'}
        width={140}
        height={36}
        onPress={isGuest ? logIn : again}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pane: { alignItems: 'center', gap: 12, padding: 16 },
});
