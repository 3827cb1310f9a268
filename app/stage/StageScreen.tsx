import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { pageQuery } from '@/platform/pageQuery';
import EarlierDoveMyGiftsScreen from './vouchers/EarlierDoveMyGiftsScreen';
import DoveVelkorExchangeTab from './vouchers/DoveVelkorExchangeTab';
import MyGiftsScreen from './vouchers/MyGiftsScreen';
import ComponentShowcaseA from './parts/ComponentShowcaseA';
import ComponentShowcaseB from './parts/ComponentShowcaseB';
import ComponentShowcaseC from './parts/ComponentShowcaseC';
import ComponentShowcaseD from './parts/ComponentShowcaseD';
import CardStates from './parts/CardStates';
import ContestStates from './parts/ContestStates';
import FieldStates from './parts/FieldStates';
import IdlePieces from './parts/IdlePieces';
import RowStates from './parts/RowStates';
import ControlStates from './parts/ControlStates';
import TestApiScreen from './TestApiScreen';
import TestChangeLanguageScreen from './TestChangeLanguageScreen';
import TestChangeThemeScreen from './TestChangeThemeScreen';
import PlainListScreen from './PlainListScreen';
import TestListScreen from './TestListScreen';
import TestPackageListScreen from './TestPackageListScreen';
import TestServiceListScreen from './TestServiceListScreen';

/** Columns of controls, which the stage scrolls. */
const columns: Record<string, ComponentType> = {
  ControlStates,
  FieldStates,
  RowStates,
  CardStates,
  ContestStates,
  IdlePieces,
  ComponentShowcaseA,
  ComponentShowcaseB,
  ComponentShowcaseC,
  ComponentShowcaseD,
};

/** Whole screens that no route opens. */
const screens: Record<string, ComponentType> = {
  TestListScreen,
  PlainListScreen,
  TestApiScreen,
  TestChangeLanguageScreen,
  TestChangeThemeScreen,
  TestPackageListScreen,
  TestServiceListScreen,
  DoveVelkorExchangeTab,
  MyGiftsScreen,
  DoveMyGiftsScreen: EarlierDoveMyGiftsScreen,
};

const held = (table: Record<string, ComponentType>, key: string) =>
  Object.hasOwn(table, key) ? table[key] : undefined;

const name = pageQuery('show') ?? '';
const Screen = held(screens, name);
const Column = held(columns, name);

/** Shows what the page's address names with `?show=`, else what there is. `more`: names that features show themselves. */
export default function StageScreen({ more }: { more: string[] }) {
  if (Screen) return <Screen />;
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.ground}
      contentContainerStyle={styles.column}
    >
      {Column ? (
        <Column />
      ) : (
        [...Object.keys(columns), ...Object.keys(screens), ...more].map((one) => (
          <Text key={one} accessibilityRole="link" {...{ href: `?show=${one}` }} style={styles.link}>
            {one}
          </Text>
        ))
      )}
      <View style={styles.end} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: 'white' },
  column: { paddingHorizontal: 20 },
  link: { paddingVertical: 8, color: '#2465FD' },
  end: { height: 40 },
});
