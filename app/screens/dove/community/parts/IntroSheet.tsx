import { Modal, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_SHORT } from '@/constants/Const';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import type { CommunityMissionIntro } from '@/store/community/selectors';
import ErrorableImage from '@/theme/ErrorableImage';
import ContestGround from './ContestGround';
import { INNER, WIDTH } from './measures';

interface Props {
  /** Null hides the sheet. */
  intro: CommunityMissionIntro | null;
  /** It has appeared. */
  onShow: () => void;
  onClose: () => void;
  onStart: () => void;
}

/** On short phones the picture's last words have to be scrolled out from under it. */
const BUTTON = 64;

/** What a mission is about, before it is played for the first time. */
export default function IntroSheet({ intro, onShow, onClose, onStart }: Props) {
  const foot = useSafeAreaInsets().bottom + 20;
  return (
    <Modal
      visible={Boolean(intro)}
      transparent
      statusBarTranslucent
      animationType="slide"
      onShow={onShow}
      onRequestClose={onClose}
    >
      <ContestGround>
        <ScrollView
          showsVerticalScrollIndicator={false}
          style={StyleSheet.absoluteFill}
          contentContainerStyle={IS_SHORT && { paddingBottom: foot + BUTTON }}
        >
          <ErrorableImage source={intro?.background} width={WIDTH} />
        </ScrollView>
        <DoveHeader headerText="Thông tin mission" backgroundColor="transparent" onBackPress={onClose} />
        <View style={styles.space} />
        <DovePrimaryButton
          title={intro?.confirmText}
          width={INNER}
          style={[styles.button, { marginBottom: foot }]}
          onPress={onStart}
        />
      </ContestGround>
    </Modal>
  );
}

const styles = StyleSheet.create({
  space: { flex: 1, pointerEvents: 'none' },
  button: { alignSelf: 'center' },
});
