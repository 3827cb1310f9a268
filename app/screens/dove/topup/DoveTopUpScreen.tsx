import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import { device } from '@/platform/device';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import TabBar from '@/shared/components/lists/TabBar';
import AppText from '@/shared/components/text/AppText';
import DoveAutoPayComponent from '@/shared/topup/DoveAutoPayComponent';
import { useSwitch } from '@/store/app/selectors';
import { recordCTEvent } from '@/utils/recordCTEvent';
import DoveTopUpBankComponent from './parts/DoveTopUpBankComponent';
import DoveTopUpCardComponent from './parts/DoveTopUpCardComponent';

const CARDS = ['scratch_card', 'bank', 'auto_pay'];

/** Three ways to put money on a number. */
export default function DoveTopUpScreen({ route, navigation }: ScreenProps<'DoveTopUpScreen'>) {
  const { card, phone, addedPhone } = route.params ?? {};
  const asked = CARDS.indexOf(card ?? '');
  const [chosen, setChosen] = useState(Math.max(0, asked));
  const isAutoPayOff = useSwitch('disableAutopay');

  useEffect(() => recordCTEvent('view_nap_tien'), []);
  // Other screens reuse this one with other params.
  useEffect(() => {
    if (asked >= 0) setChosen(asked);
  }, [asked]);

  const tabs = [
    { key: CARDS[0], title: t('Buy stractch card'), render: <DoveTopUpCardComponent /> },
    { key: CARDS[1], title: t('Bank card'), render: <DoveTopUpBankComponent phone={phone} /> },
    {
      key: CARDS[2],
      title: t('Auto Pay'),
      render: (
        <DoveAutoPayComponent
          addedPhone={addedPhone}
          onReload={() => navigation.setParams({ addedPhone: null })}
        />
      ),
    },
  ].slice(0, isAutoPayOff ? 2 : 3);

  return (
    <DoveBackground>
      <DoveHeader headerText={t('Top up')} backgroundColor="transparent" />
      <DaySheet>
        <KeyboardAvoidingView behavior="padding" enabled={device.os === 'ios'} style={styles.fill}>
          <TabBar
            key={tabs.length}
            routes={tabs}
            initialIndex={chosen < tabs.length ? chosen : 0}
            sceneSwipeEnabled={false}
            style={styles.tabs}
            tabBarStyle={styles.row}
            tabStyle={styles.tab}
            customRenderLabel={({ route: { title }, focused }) => (
              <AppText kind={focused ? 'titleS14' : 'primary'} color={focused ? 'primaryShadow' : undefined}>
                {title}
              </AppText>
            )}
            onTabChange={(index) => {
              setChosen(index);
              // The next screen that asks for a tab then asks for another one than this.
              navigation.setParams({ card: CARDS[index] });
            }}
          />
        </KeyboardAvoidingView>
      </DaySheet>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tabs: { flex: 1, height: 'auto' },
  row: { marginHorizontal: 20, marginTop: 8 },
  // Three titles fit side by side on the smallest phones.
  tab: { paddingHorizontal: 0 },
});
