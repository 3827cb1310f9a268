import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import AppText from '../text/AppText';
import { DecreePolicyArticles, POLICY_INTRO } from './DecreePolicyArticles';
import ExpandTermDetail from './ExpandTermDetail';

/** The articles begin in sight: what leads to them opens on a touch. */
const FIRST_LINES = 3;

/** The whole policy on personal data: every article opens by itself. */
export default function PolicyText({ title }: { title: string }) {
  const [open, setOpen] = useState<Record<number, boolean>>({});
  const [isWhole, setWhole] = useState(false);
  return (
    <View style={styles.column}>
      <AppText accessibilityRole="header" kind="titleS20" color="primary" center>
        {title}
      </AppText>
      <View style={styles.intro}>
        <AppText numberOfLines={isWhole ? undefined : FIRST_LINES} style={styles.words}>
          {POLICY_INTRO}
        </AppText>
        {!isWhole && (
          <AppText
            accessibilityRole="button"
            kind="titleS14"
            color="primaryShadow"
            style={styles.more}
            onPress={() => setWhole(true)}
          >
            Xem thêm
          </AppText>
        )}
      </View>
      {DecreePolicyArticles.map(({ id }) => (
        <ExpandTermDetail
          key={id}
          id={id}
          show={open[id] ?? false}
          onPress={() => setOpen({ ...open, [id]: !open[id] })}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 10 },
  intro: { marginBottom: 2 },
  words: { lineHeight: 21 },
  more: { alignSelf: 'flex-start', paddingVertical: 12, marginBottom: -6 },
});
