import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import AppText from '../text/AppText';
import { DecreePolicyArticles, POLICY_INTRO } from './DecreePolicyArticles';
import ExpandTermDetail from './ExpandTermDetail';

/** The whole policy on personal data: every article opens by itself. */
export default function PolicyText({ title }: { title: string }) {
  const [open, setOpen] = useState<Record<number, boolean>>({});
  return (
    <View style={styles.column}>
      <AppText accessibilityRole="header" kind="titleS20" color="primary" center>
        {title}
      </AppText>
      <AppText style={styles.intro}>{POLICY_INTRO}</AppText>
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
  intro: { lineHeight: 21, marginBottom: 6 },
});
