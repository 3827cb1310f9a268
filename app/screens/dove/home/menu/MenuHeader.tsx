import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import DoveAvatarPicker from '@/shared/components/avatar/DoveAvatarPicker';
import AppText from '@/shared/components/text/AppText';
import { useLogged, useMyName } from '@/store/account/selectors';
import { useMyPako } from '@/store/dove/selectors';
import { useAppTheme } from '@/theme/useAppTheme';

const HEIGHT = (160 * Const.fullScreenWidth) / 375;

/** Who the user is: picture, name and the badge they show. */
export default function MenuHeader() {
  const { top } = useSafeAreaInsets();
  const { icons } = useAppTheme();
  const logged = useLogged();
  const name = useMyName();
  const { badge } = useMyPako();
  return (
    <View style={[styles.header, { minHeight: HEIGHT, paddingTop: top + 12 }, !logged && styles.alone]}>
      <View style={styles.disc}>
        <DoveAvatarPicker size={72} showEdit={logged} />
      </View>
      {logged && (
        <View style={styles.words}>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={`Đổi tên ${name ?? ''}`}
            hitSlop={8}
            style={styles.name}
            onPress={() => NavigatorUtil.navigate('DoveRenameActionSheet', { isChangeNickName: true })}
          >
            <AppText kind="titleS18" color="menuNameTilte" style={styles.shrinks}>
              {name}
            </AppText>
            <Image source={icons.icEdit} style={styles.edit} />
          </TouchableOpacity>
          {badge && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={`Huy hiệu ${badge.name ?? ''}`}
              hitSlop={10}
              style={styles.badge}
              onPress={() => NavigatorUtil.navigate('DoveBadgeScreen')}
            >
              <AppText kind="primaryS12" color="#FFFFFF" numberOfLines={1} style={styles.shrinks}>
                {badge.name}
              </AppText>
              <CachedImage source={{ uri: badge.image }} contentFit="contain" style={styles.badgePicture} />
            </TouchableOpacity>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: 28,
    paddingBottom: 20,
    gap: 16,
  },
  alone: { justifyContent: 'center' },
  disc: {
    width: 76,
    height: 76,
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  words: { flex: 1, minHeight: 76, justifyContent: 'center', alignItems: 'flex-start', gap: 8 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%' },
  shrinks: { flexShrink: 1 },
  edit: { width: 20, height: 20, tintColor: '#FFFFFF' },
  badge: {
    height: 24,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    paddingRight: 6,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.4)',
    backgroundColor: '#7A3FD1',
  },
  badgePicture: { width: 20, height: 20 },
});
