import { StyleSheet, View } from 'react-native';
import { hardEdge } from '@/theme/hardEdge';
import AppText from '../components/text/AppText';

/** On the upper edge of a quiz's board: which question it is, and what an answer would earn now. */
export default function BoardTags({ number, worth }: { number: string | number; worth: number }) {
  return (
    <>
      <View style={[styles.tag, styles.number]}>
        <AppText kind="titleS14" color="#FFFFFF">{`Câu ${number}`}</AppText>
      </View>
      <View style={[styles.tag, styles.worth]}>
        <AppText kind="titleS14" color="#FFFFFF">{`${worth} điểm`}</AppText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    top: -15,
    height: 30,
    borderRadius: 15,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.6)',
  },
  number: { left: 16, backgroundColor: '#6A55E0', ...hardEdge('#2E1C8E') },
  worth: { right: 16, backgroundColor: '#D92C98', ...hardEdge('#7A0F5E') },
});
