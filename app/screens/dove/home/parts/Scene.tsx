import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Const } from '@/constants/Const';
import { useScrollableBg } from '@/store/dove/season';
import ErrorableImage from '@/theme/ErrorableImage';

/** The light of a season's sky. Below it lies the page's own ground: between two seasons it stays. */
const SKY = ['#1A2FA8', '#2F8AE8', '#8FDCF8', '#3A5CC8', '#3A5CC800'] as const;

/** Where the mascot lives. Until its picture is here there is sky already, so that a place arrives and no light goes on. */
export default function Scene({ top }: { top: number }) {
  const address = useScrollableBg();
  const [shown, setShown] = useState<string>();
  return (
    <>
      {(!address || shown !== address) && <LinearGradient colors={SKY} style={styles.sky} />}
      <ErrorableImage
        source={address}
        width={Const.fullScreenWidth}
        style={[styles.place, { top }]}
        onLoad={() => setShown(address)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sky: { position: 'absolute', top: 0, left: 0, right: 0, height: Const.fullScreenHeight },
  place: { position: 'absolute', left: 0 },
});
