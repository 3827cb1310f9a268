import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useGivesWay } from '@/shared/components/layout/AboveKeyboard';
import TabBar, { type TabBarProps, type TabRoute } from '@/shared/components/lists/TabBar';
import { useSwitch } from '@/store/app/selectors';

interface Props extends Pick<
  TabBarProps,
  'tabBarStyle' | 'tabStyle' | 'tabBarScrollEnabled' | 'indicatorContainerStyle'
> {
  /** Their keys are what links and other screens call them. */
  tabs: (TabRoute & { key: 'scratch_card' | 'bank' | 'auto_pay' })[];
  /** The one to open. */
  card?: string;
  label: NonNullable<TabBarProps['customRenderLabel']>;
}

/** The ways to put money on a number, one tab each. Only the open one is there. */
export default function TopUpTabs({ tabs, card, label, ...look }: Props) {
  const navigation = useNavigation();
  const isTyping = useGivesWay(true);
  const isAutoPayOff = useSwitch('disableAutopay');
  const shown = tabs.filter(({ key }) => key !== 'auto_pay' || !isAutoPayOff);
  const asked = tabs.findIndex(({ key }) => key === card);
  const [chosen, setChosen] = useState(Math.max(0, asked));

  // Other screens reuse this one with other params.
  useEffect(() => {
    if (asked >= 0) setChosen(asked);
  }, [asked]);

  return (
    <TabBar
      {...look}
      hideTabs={isTyping}
      routes={shown}
      initialIndex={Math.min(chosen, shown.length - 1)}
      sceneSwipeEnabled={false}
      style={styles.tabs}
      customRenderLabel={label}
      onTabChange={(index) => {
        setChosen(index);
        // The next screen that asks for a tab then asks for another one than this.
        navigation.setParams({ card: shown[index].key } as never);
      }}
    />
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1, height: 'auto' },
});
