import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { BaseIcons } from '@/theme/BaseIcons';
import { Colors } from '@/theme/Colors';
import { showDoveConfirmDialog } from './dialogs';
import type { DialogOption } from './types';

/** The end of a longer way: the news, what comes next, and where to go from here. */
export function succeed(news: string, more: (string | ReactElement)[], options: DialogOption[]) {
  showDoveConfirmDialog({
    title: 'Yay! Thành công',
    titleStyle: { color: Colors.primary() },
    dismissable: false,
    message: (
      <View style={styles.column}>
        <Image source={BaseIcons.icMascotSuccess} />
        <AppText kind="titleS16" center style={styles.news}>
          {news}
        </AppText>
        {more.map((part, i) =>
          typeof part === 'string' ? (
            <AppText key={i} kind="secondaryS14" center style={styles.text}>
              {part}
            </AppText>
          ) : (
            part
          ),
        )}
      </View>
    ),
    options,
  });
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 10 },
  news: { lineHeight: 24 },
  text: { lineHeight: 20 },
});
