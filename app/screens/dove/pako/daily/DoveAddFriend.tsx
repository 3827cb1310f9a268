import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { SectionList, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import type { Contact } from '@/platform/contacts/types';
import { device } from '@/platform/device';
import { askForContacts } from '@/services/askForContacts';
import { whileBusy } from '@/services/whileBusy';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import { explainClosedContacts } from '@/shared/components/fields/pickContact';
import DayPage from '@/shared/components/layout/DayPage';
import SoftEdge from '@/shared/components/layout/SoftEdge';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { ContactUtils } from './ContactUtils';
import { initialOf, matching, sectionsOf, toChosen } from './people';

/** The phone's contacts, read when the screen opens. Undefined while nobody knows them, null when they can't be read. */
function usePeople() {
  const [people, setPeople] = useState<Contact[] | null>();
  const isHere = useRef(true);
  const read = useCallback(async () => {
    const found = await whileBusy(() => ContactUtils.getAllContacts()).catch(() => null);
    if (isHere.current) setPeople(found);
  }, []);
  useEffect(() => {
    isHere.current = true;
    const start = async () => {
      // An iPhone asks by itself when the contacts are read.
      const answer = device.os === 'android' ? await askForContacts() : 'granted';
      if (!isHere.current) return;
      if (answer === 'granted' || answer === 'limited') await read();
      else if (answer === 'blocked') explainClosedContacts();
    };
    void start();
    return () => {
      isHere.current = false;
    };
  }, [read]);
  return { people, read };
}

/** From the top, as on every face. */
const LIGHT = ['#FFFFFF59', '#FFFFFF00'] as const;

/** Lets the user pick one person from the phone's contacts. */
export default function DoveAddFriend({ route }: ScreenProps<'DoveAddFriend'>) {
  const { colors, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { people, read } = usePeople();
  const [text, setText] = useState('');
  const sections = useMemo(() => sectionsOf(people ?? []), [people]);
  const shown = useMemo(() => matching(sections, text), [sections, text]);
  const discs = [colors.primary, colors.secondary1, colors.secondary2];

  const choose = (contact: Contact) => {
    route.params?.onChoosePerson?.(toChosen(contact));
    NavigatorUtil.goBack();
  };
  const nothing = () => {
    if (people === undefined) return null;
    return (
      <View style={styles.nothing}>
        <ListEmptyComponent
          message={people ? 'Không tìm thấy kết quả' : 'Chưa đọc được danh bạ của bạn'}
          style={styles.notice}
        />
        {!people && <DoveNegativeButton title="Thử lại" width={160} onPress={() => void read()} />}
      </View>
    );
  };

  return (
    <DayPage title={t('title_add_friend')}>
      <View style={styles.search}>
        <DoveCustomTextInput
          value={text}
          onChangeText={setText}
          onClear={() => setText('')}
          prefixIcon={icons.icSearch}
          placeholder={t('placeholder_search')}
          heightInput={48}
        />
      </View>
      <SoftEdge>
        <SectionList
          sections={shown}
          keyExtractor={({ name, phoneNumbers }, index) => `${name}${phoneNumbers[0]?.number}${index}`}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          showsVerticalScrollIndicator={false}
          stickySectionHeadersEnabled={false}
          renderSectionHeader={({ section: { title } }) =>
            title ? (
              <View style={styles.heading}>
                <AppText accessibilityRole="header" kind="titleS14" color="secondaryText">
                  {title}
                </AppText>
                <View style={[styles.line, { backgroundColor: colors.doveSecondaryButtonShadow }]} />
              </View>
            ) : null
          }
          renderItem={({ item, index }) => {
            const name = [item.familyName, item.givenName].filter(Boolean).join(' ');
            return (
              <View style={styles.row}>
                <View style={[styles.disc, { backgroundColor: discs[index % discs.length] }]}>
                  <LinearGradient colors={LIGHT} style={StyleSheet.absoluteFill} />
                  <AppText color="#FFFFFF" kind="titleS18">
                    {initialOf(item)}
                  </AppText>
                </View>
                <AppText kind="titleS14" style={styles.name}>
                  {name}
                </AppText>
                <TouchableOpacity
                  accessibilityRole="button"
                  accessibilityLabel={`Chọn ${name}`}
                  hitSlop={8}
                  style={[styles.choose, { borderColor: colors.primary }]}
                  onPress={() => choose(item)}
                >
                  <AppText kind="titleS14" color="primary">
                    Chọn
                  </AppText>
                </TouchableOpacity>
              </View>
            );
          }}
          ListEmptyComponent={nothing()}
          contentContainerStyle={[styles.content, { paddingBottom: bottom + 20 }]}
        />
      </SoftEdge>
    </DayPage>
  );
}

const styles = StyleSheet.create({
  search: { marginTop: 16, marginHorizontal: 20, paddingBottom: 5 },
  content: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 6 },
  nothing: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  notice: { flexGrow: 0, height: 'auto' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 10 },
  line: { flex: 1, height: 1 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 60, gap: 12 },
  disc: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    overflow: 'hidden',
  },
  name: { flex: 1, lineHeight: 20 },
  choose: { paddingHorizontal: 14, paddingVertical: 6, borderRadius: 16, borderWidth: 1.5 },
});
