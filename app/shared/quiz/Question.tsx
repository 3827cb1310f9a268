import { StyleSheet, View } from 'react-native';
import { Const, IS_ROOMY, IS_SHORT } from '@/constants/Const';
import AppText from '../components/text/AppText';
import { useSaid } from '../components/text/useSaid';
import AskedPicture from './AskedPicture';

interface Props {
  words: string;
  picture?: string;
  ink?: `#${string}`;
  /** The answers need the room: words come before pictures. */
  isSmall: boolean;
  /** The moment at which its time is up. */
  until: number | null;
}

/** What is asked, with the picture that it is about. */
export default function Question({ words, picture, ink, isSmall, until }: Props) {
  // Behind the verdict on the last answer: an alert would cut that short.
  useSaid(words);
  const isBeside = picture !== undefined && (!IS_ROOMY || isSmall);
  const size = isSmall ? styles.small : IS_ROOMY && !picture && styles.large;
  return (
    <View style={picture && (isBeside ? styles.pair : styles.column)}>
      <AppText kind="titleS16" color={ink} center style={[styles.words, size, isBeside && styles.beside]}>
        {words}
      </AppText>
      {picture && <AskedPicture uri={picture} {...(isSmall ? SMALL : PICTURE)} until={until} />}
    </View>
  );
}

/** Only on tall phones it has a place of its own below the words. */
const PICTURE = IS_ROOMY
  ? { width: Const.fullScreenWidth - 100, height: 170 }
  : IS_SHORT
    ? { width: 120, height: 108 }
    : { width: 130, height: 132 };
const SMALL = { width: 84, height: 84 };

const styles = StyleSheet.create({
  words: { lineHeight: 23, marginVertical: 4 },
  large: { fontSize: 20, lineHeight: 29, marginVertical: 24 },
  small: { fontSize: 15, lineHeight: 20 },
  column: { alignItems: 'center', gap: 10 },
  pair: { flexDirection: 'row-reverse', alignItems: 'center', gap: 10 },
  beside: { flex: 1, marginVertical: 0 },
});
