import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IS_ROOMY } from '@/constants/Const';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import FormPage from '@/shared/components/layout/FormPage';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import AppText from '@/shared/components/text/AppText';
import type { Lack } from './useRun';

interface Props {
  title: string;
  head?: ReactNode;
  lack: Lack;
}

/** In the place of a step that has nothing to work on: an empty form would ask for what nobody can give. */
export default function LackPage({ title, head, lack }: Props) {
  return (
    <FormPage title={title} head={head} foot={null} contentStyle={styles.content}>
      <View style={styles.notice}>
        <ListEmptyComponent
          style={styles.picture}
          bannerStyle={styles.pako}
          messageStyle={styles.unsaid}
          message=""
        />
        <AppText accessibilityRole="header" kind="titleS18" center>
          {lack.title}
        </AppText>
        <AppText kind="secondaryS14" center style={styles.words}>
          {lack.message}
        </AppText>
        <DovePrimaryButton delta={4} width={220} title={lack.confirmText} onPress={lack.onConfirm} />
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // A little above the middle.
  content: { flexGrow: 1, paddingBottom: IS_ROOMY ? 180 : 60 },
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { flexGrow: 0, height: 'auto' },
  pako: IS_ROOMY ? { width: 190, height: 190 } : {},
  unsaid: { marginTop: 0, lineHeight: 10 },
  words: { marginTop: 8, marginBottom: 20, marginHorizontal: 16, lineHeight: 20 },
});
