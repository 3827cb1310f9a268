import { useEffect, useRef } from 'react';
import { Image, StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import { onBackKey } from '@/platform/backKey';
import { typedSignRoom } from '@/platform/signRoom';
import { keyboard } from '@/platform/keyboard';
import { useEffectEvent } from '@/platform/useEffectEvent';
import PictureButton from '@/shared/components/buttons/PictureButton';
import DoveChatHeader from '@/shared/components/chat/DoveChatHeader';
import AppText from '@/shared/components/text/AppText';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import type { ChatSearch } from '../useChatSearch';

const FOCUS = 250;

/** The header while somebody searches: its arrow leads back to the conversation. */
export function SearchHeader({ search, isGroup }: { search: ChatSearch; isGroup: boolean }) {
  const { colors, icons } = useAppTheme();
  const input = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus(), FOCUS);
    return () => clearTimeout(timer);
  }, []);
  const leave = () => {
    keyboard.dismiss();
    search.leave();
  };
  const leaveByKey = useEffectEvent(() => {
    leave();
    return true;
  });
  useEffect(() => onBackKey(() => leaveByKey()), []);
  return (
    <DoveChatHeader onBackPress={leave}>
      {isGroup ? (
        <View style={[styles.field, { backgroundColor: colors.background }]}>
          <Image source={icons.icSearch} style={styles.icon} />
          <TextInput
            ref={input}
            accessibilityLabel={t('Search messages')}
            placeholder={t('Search messages')}
            placeholderTextColor={colors.secondaryText}
            value={search.text}
            style={[Styles.Text.primary(), styles.input]}
            onChangeText={search.setText}
          />
          {search.text !== '' && (
            <PictureButton
              label="Xoá chữ đã nhập"
              icon={icons.icClose}
              iconStyle={styles.icon}
              hitSlop={8}
              onPress={() => search.setText('')}
            />
          )}
        </View>
      ) : (
        <AppText color="#FFFFFF" numberOfLines={2} style={styles.label}>
          {`Kết quả tìm kiếm cho "${search.text}"`}
        </AppText>
      )}
    </DoveChatHeader>
  );
}

/** In the composer's place: how many were found, and the way from one to the next. */
export function ResultBar({ search }: { search: ChatSearch }) {
  const { icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { at, count } = search;
  const arrow = (label: string, by: 1 | -1, isLast: boolean) => (
    <PictureButton
      label={label}
      icon={icons.icArrowDown}
      iconStyle={[styles.arrow, by > 0 && styles.up]}
      disabled={isLast}
      hitSlop={6}
      style={{ opacity: isLast ? 0.3 : 1 }}
      onPress={() => search.step(by)}
    />
  );
  return (
    <View style={[styles.bar, { paddingBottom: bottom + 14 }]}>
      <AppText style={styles.count}>{`${t('Result')} ${at + 1}/${count}`}</AppText>
      {arrow('Kết quả mới hơn', -1, at <= 0)}
      {arrow('Kết quả cũ hơn', 1, at >= count - 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    minWidth: 0,
    height: 42,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 21,
    paddingHorizontal: 12,
  },
  icon: { width: 22, height: 22 },
  input: {
    flex: 1,
    minWidth: 0,
    height: 40,
    ...typedSignRoom(40),
    paddingVertical: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  label: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
    paddingTop: 14,
    backgroundColor: '#FFFFFF',
  },
  count: { flex: 1, textAlign: 'right' },
  arrow: { width: 26, height: 26 },
  up: { transform: [{ rotate: '180deg' }] },
});
