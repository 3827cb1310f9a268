import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { device } from '@/platform/device';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import ContestGround from './parts/ContestGround';
import { INNER, WIDTH } from './parts/measures';

/** The rules, as one picture with the way back at both of its ends. */
export default function CommunityMissionRuleScreen() {
  const { images } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ContestGround>
      <ScrollView showsVerticalScrollIndicator={false}>
        <ErrorableImage source={images.img_viz2025_mission_rules} width={WIDTH} />
        <View style={StyleSheet.absoluteFill}>
          {device.os === 'ios' && <View style={{ height: top }} />}
          <DoveHeader headerText="Thể lệ" backgroundColor="transparent" unsafe />
          <View style={styles.space} />
          <DovePrimaryButton
            title="Nắm được rùi!"
            width={INNER}
            style={styles.button}
            onPress={() => NavigatorUtil.goBack()}
          />
          <View style={{ height: bottom }} />
        </View>
      </ScrollView>
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  space: { flex: 1 },
  button: { alignSelf: 'center', marginBottom: 20 },
});
