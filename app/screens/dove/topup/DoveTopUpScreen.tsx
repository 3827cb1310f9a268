import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import DayPage from '@/shared/components/layout/DayPage';
import AppText from '@/shared/components/text/AppText';
import DoveAutoPayComponent from '@/shared/topup/DoveAutoPayComponent';
import TopUpTabs from '@/shared/topup/TopUpTabs';
import { recordCTEvent } from '@/utils/recordCTEvent';
import DoveTopUpBankComponent from './parts/DoveTopUpBankComponent';
import DoveTopUpCardComponent from './parts/DoveTopUpCardComponent';

/** Three ways to put money on a number. */
export default function DoveTopUpScreen({ route, navigation }: ScreenProps<'DoveTopUpScreen'>) {
  const { card, phone, addedPhone } = route.params ?? {};
  useEffect(() => recordCTEvent('view_nap_tien'), []);

  return (
    <DayPage title={t('Top up')}>
      <TopUpTabs
        card={card}
        tabs={[
          {
            key: 'scratch_card',
            share: 11,
            title: t('Buy stractch card'),
            render: <DoveTopUpCardComponent />,
          },
          {
            key: 'bank',
            share: 12.5,
            title: t('Bank card'),
            render: <DoveTopUpBankComponent phone={phone} />,
          },
          {
            key: 'auto_pay',
            share: 8.5,
            title: t('Auto Pay'),
            render: (
              <DoveAutoPayComponent
                addedPhone={addedPhone}
                onReload={() => navigation.setParams({ addedPhone: null })}
              />
            ),
          },
        ]}
        tabBarStyle={styles.row}
        tabStyle={styles.tab}
        label={({ route: { title }, focused }) => (
          <AppText kind={focused ? 'titleS14' : 'primary'} color={focused ? 'primaryShadow' : undefined}>
            {title}
          </AppText>
        )}
      />
    </DayPage>
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: 20, marginTop: 8 },
  // Three titles fit side by side on the smallest phones.
  tab: { paddingHorizontal: 0 },
});
