import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { SIDE } from './layout';

interface Props {
  title?: string;
  /** Beside the title. */
  more?: ReactNode;
  children?: ReactNode;
}

/** A part of a tab that lies on the night sky. Its content reaches from edge to edge. */
export default function TabSection({ title, more, children }: Props) {
  return (
    <View style={styles.section}>
      {title ? (
        <View style={styles.head}>
          <AppText accessibilityRole="header" kind="titleS18" color="titleColorTab-DovePassportScreen">
            {title}
          </AppText>
          {more}
        </View>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 24 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: SIDE,
    marginBottom: 12,
  },
});
