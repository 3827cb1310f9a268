import { Image, StyleSheet, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import StrokeText from '@/shared/components/text/StrokeText';
import type { PetOwner } from '@/store/dove/socialRecords';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';

interface FacesProps {
  friends: (PetOwner | undefined)[];
  size: number;
}

/** The two who keep the streak, side by side. */
export function Faces({ friends, size }: FacesProps) {
  const { images } = useAppTheme();
  // Without pictures of theirs the two still look like two.
  const stands = [images.dove_img_default_avatar, images.imgDefaultAvatar];
  const circle = { width: size, height: size, borderRadius: size / 2, borderWidth: size > 40 ? 2.5 : 1.5 };
  return (
    <View style={styles.faces}>
      {friends.map((friend, i) => (
        <CachedImage
          key={i}
          source={friend?.avatar ? { uri: friend.avatar } : stands[i % 2]}
          placeholder={stands[i % 2]}
          contentFit="cover"
          style={[styles.face, circle, i > 0 && { marginLeft: -size / 4 }]}
        />
      ))}
    </View>
  );
}

interface Props {
  streak: number | string;
  tired?: boolean;
  friends: (PetOwner | undefined)[];
  label?: string;
}

/** How many days in a row, and by whom. */
export default function StreakHead(props: Props) {
  const { streak, tired = false, friends, label = 'Streak days' } = props;
  const { icons } = useAppTheme();
  return (
    <View style={styles.row}>
      <View>
        <View style={styles.label}>
          <Image source={tired ? icons.icStreakLock : icons.icDoveStreak} style={styles.flame} />
          <AppText color="#FFFFFF" kind="titleS14">
            {label}
          </AppText>
        </View>
        <View accessible accessibilityLabel={`${streak} ngày`} style={[styles.days, tired && styles.faint]}>
          <StrokeText
            text={String(streak)}
            fontSize={48}
            fontFamily={Font.GrandstanderSemiBold}
            color="#FFF3B8"
            strokeColor="#B8431A"
            strokeWidth={7}
          />
        </View>
      </View>
      <Faces friends={friends} size={50} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', height: 80, marginHorizontal: 20 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  flame: { width: 24, height: 24 },
  days: { marginTop: -2, marginLeft: 4, alignSelf: 'flex-start' },
  faint: { opacity: 0.5 },
  faces: { flexDirection: 'row' },
  face: { borderColor: '#FFFFFF', backgroundColor: '#8FD8FF' },
});
