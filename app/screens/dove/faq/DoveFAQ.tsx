import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { settings } from '@/constants/settings';
import { t } from '@/i18n/i18n';
import DayPage from '@/shared/components/layout/DayPage';
import MainBar from '@/shared/components/layout/MainBar';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import AppText from '@/shared/components/text/AppText';
import { FAQData } from './FAQData';
import DoveFAQDetail from './parts/DoveFAQDetail';

/** The built-in questions and answers: shown when the configuration names no page for them. */
export default function DoveFAQ() {
  const [open, setOpen] = useState<Record<number, boolean>>({});
  const { page, sign } = useGoesOn();
  return (
    <DayPage title={t('faq')}>
      <FlatList
        {...page}
        data={FAQData}
        extraData={open}
        initialNumToRender={12}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.list}
        renderItem={({ item: { id } }) => (
          <DoveFAQDetail
            id={id}
            FAQData={FAQData}
            show={open[id] ?? false}
            onPress={() => setOpen({ ...open, [id]: !open[id] })}
          />
        )}
      />
      {sign}
      <MainBar>
        <View style={styles.foot}>
          <AppText accessibilityRole="header" kind="titleS16" center>
            Góp ý
          </AppText>
          <AppText kind="secondaryS14" center style={styles.text}>
            Velkor luôn lắng nghe bạn! Hãy gửi góp ý về sản phẩm cũng như dịch vụ tới chúng tôi nhé!
          </AppText>
          <AppText selectable kind="titleS16" color="doveSignboardTitle" center>
            {settings.supportEmail}
          </AppText>
        </View>
      </MainBar>
    </DayPage>
  );
}

const styles = StyleSheet.create({
  list: { padding: 20, gap: 10 },
  foot: { gap: 3 },
  text: { lineHeight: 18 },
});
