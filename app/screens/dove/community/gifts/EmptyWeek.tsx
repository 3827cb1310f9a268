import { ScrollView, StyleSheet } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import ErrorableImage from '@/theme/ErrorableImage';
import type { ImageName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { INNER } from '../parts/measures';

/** Why there is no gift, as a picture, and what the student can do about it. */
export default function EmptyWeek({ picture, hasWay }: { picture: ImageName; hasWay: boolean }) {
  const { images } = useAppTheme();
  return (
    <ScrollView scrollEnabled={false} contentContainerStyle={styles.page}>
      <ErrorableImage source={images[picture]} width={INNER} />
      {hasWay && (
        <DovePrimaryButton
          title="Làm nhiệm vụ ngayy"
          height={40}
          onPress={() => NavigatorUtil.navigate('CommunityMyMissionScreen')}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { gap: 16 } });
