import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { t } from '@/i18n/i18n';
import type { AddressSelection, PlaceItem, PlaceLevel, PlaceSource } from '@/services/places';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import DayPage from '@/shared/components/layout/DayPage';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import { useAppTheme } from '@/theme/useAppTheme';
import DovePrimaryButton from '../buttons/DovePrimaryButton';
import DoveCustomTextInput from '../fields/DoveCustomTextInput';
import MainBar from '../layout/MainBar';
import AppText from '../text/AppText';
import { useRenamed } from '../text/useSaid';
import PlaceList from './PlaceList';
import SelectedPlaces from './SelectedPlaces';

interface Props {
  title: string;
  searchHint: string;
  doneTitle: string;
  /** Its button stands beside the street alone, not below the lists, too. */
  doneAtStreet?: boolean;
  source?: PlaceSource;
  /** The selection to start from. */
  given: Partial<AddressSelection>;
  isSpecificAddressRequired?: boolean;
  onDone: (selection: AddressSelection) => void;
}

/** A level whose places are shown, or the street, which has no list. */
type Step = PlaceLevel | 'SPECIFIC';

const EMPTY: AddressSelection = { province: null, district: null, ward: null, specificAddress: '' };

const stepAfter = ({ province, district, ward }: AddressSelection): Step =>
  ward ? 'SPECIFIC' : province && district ? 'PX' : province ? 'QH' : 'TT';

const choose = (selection: AddressSelection, place: PlaceItem): AddressSelection => {
  if (place.type === 'TT') return { ...selection, province: place, district: null, ward: null };
  if (place.type === 'QH') return { ...selection, district: place, ward: null };
  return { ...selection, ward: place };
};

const start = (given: Partial<AddressSelection>): AddressSelection => ({
  province: given.province ?? null,
  district: given.district ?? null,
  ward: given.ward ?? null,
  specificAddress: given.specificAddress ?? '',
});

/** An address from the province down to the street, from the places of one of three sources. */
export default function AddressPicker(props: Props) {
  const { given, isSpecificAddressRequired = false } = props;
  const { icons } = useAppTheme();
  const [{ selection, step, from }, setState] = useState(() => {
    const first = start(given);
    return { selection: first, step: stepAfter(first), from: JSON.stringify(first) };
  });
  const [query, setQuery] = useState('');

  // The caller may open the picker again with another address.
  const next = JSON.stringify(start(given));
  if (next !== from) setState({ selection: start(given), step: stepAfter(start(given)), from: next });

  const change = (changed: AddressSelection, to: Step) => setState({ selection: changed, step: to, from });
  const onSelect = (place: PlaceItem) => {
    setQuery('');
    const changed = choose(selection, place);
    change(changed, stepAfter(changed));
  };

  const { province, district, ward, specificAddress } = selection;
  const isStreet = step === 'SPECIFIC';
  useRenamed(t(isStreet ? 'Specific address' : step));
  const isComplete =
    province && district && (ward || isStreet) && (!isSpecificAddressRequired || specificAddress.trim());

  const search = (
    <DoveCustomTextInput
      accessibilityLabel={props.searchHint}
      placeholder={props.searchHint}
      prefixIcon={icons.icSearch}
      value={query}
      onChangeText={setQuery}
      onClear={() => setQuery('')}
    />
  );
  const way = province && (
    <View style={styles.way}>
      <View style={styles.headed}>
        <AppText accessibilityRole="header" kind="titleS16">
          {t('Choosen address')}
        </AppText>
        <TouchableOpacity accessibilityRole="button" hitSlop={12} onPress={() => change(EMPTY, 'TT')}>
          <AppText kind="titleS14" color="primaryShadow">
            {t('Reset')}
          </AppText>
        </TouchableOpacity>
      </View>
      <SelectedPlaces
        selection={selection}
        level={isStreet ? undefined : step}
        onPress={(level) => change(selection, level)}
      />
    </View>
  );

  const bar = (
    <MainBar>
      <DovePrimaryButton
        title={props.doneTitle}
        height={45}
        borderRadius={24}
        delta={4}
        disabled={!isComplete}
        onPress={() => props.onDone(selection)}
      />
    </MainBar>
  );

  return (
    <DayPage title={props.title}>
      <View style={styles.top}>
        {search}
        {!isStreet && <GivesWay onShort>{way}</GivesWay>}
      </View>
      {isStreet ? (
        <ScrollPage bar={bar} picture="street" contentContainerStyle={styles.street}>
          {way}
          <DoveCustomTextInput
            title={t('Specific address')}
            require={isSpecificAddressRequired}
            value={specificAddress}
            onChangeText={(text) => change({ ...selection, specificAddress: text }, step)}
            onClear={() => change({ ...selection, specificAddress: '' }, step)}
          />
        </ScrollPage>
      ) : (
        <PlaceList
          source={props.source}
          level={step}
          selection={selection}
          query={query}
          onSelect={onSelect}
          onNone={() => step === 'PX' && change(selection, 'SPECIFIC')}
          bar={!props.doneAtStreet && <GivesWay onShort>{bar}</GivesWay>}
        />
      )}
    </DayPage>
  );
}

const styles = StyleSheet.create({
  top: { paddingTop: 20, paddingHorizontal: 20 },
  street: { paddingTop: 0, gap: 20 },
  way: { marginTop: 18, gap: 10 },
  headed: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
