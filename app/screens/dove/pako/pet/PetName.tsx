import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useWish } from '@/hooks/useWish';
import { typedSignRoom } from '@/platform/signRoom';
import PictureButton from '@/shared/components/buttons/PictureButton';
import AppText from '@/shared/components/text/AppText';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { petNameKey, renamePet } from './renamePet';

interface Props {
  name?: string;
  /** Whose name may be changed here; without it the name is only read. */
  petUserId?: string | number;
}

const LONGEST = 8;

/** A pet's name. What is being typed stays, whatever arrives meanwhile, and is sent with the keyboard's own key. */
export default function PetName({ name: stored = '', petUserId }: Props) {
  const { icons } = useAppTheme();
  const name = useWish<string>(petNameKey(petUserId)) ?? stored;
  const field = useRef<TextInput>(null);
  const isTyping = useRef(false);
  /** What has been typed, until another name is stored: one that couldn't be saved stays, to be sent again. */
  const [draft, setDraft] = useState<string>();
  const typed = draft ?? name;
  useEffect(() => {
    if (!isTyping.current) setDraft(undefined);
  }, [stored]);

  if (petUserId === undefined)
    return (
      <View style={styles.row}>
        <AppText numberOfLines={1} accessibilityRole="header" style={styles.name}>
          {name}
        </AppText>
      </View>
    );

  const submit = () => {
    const next = typed.trim();
    if (!next) setDraft(undefined);
    else
      void renamePet(petUserId, next).then(
        (isStored) => isStored && !isTyping.current && setDraft(undefined),
      );
  };
  const edit = () => {
    field.current?.focus();
    field.current?.setSelection?.(typed.length, typed.length);
  };
  return (
    <View style={styles.row}>
      <View>
        {/* The field is as wide as what stands in it: name and pencil are in the middle as one. */}
        <AppText aria-hidden numberOfLines={1} style={[styles.name, styles.measure]}>
          {typed || ' '}
        </AppText>
        <TextInput
          ref={field}
          accessibilityLabel="Tên pet"
          value={typed}
          maxLength={LONGEST}
          returnKeyType="done"
          onChangeText={setDraft}
          onFocus={() => (isTyping.current = true)}
          onBlur={() => (isTyping.current = false)}
          onSubmitEditing={submit}
          style={[styles.name, styles.field]}
        />
      </View>
      <PictureButton
        label="Đổi tên pet"
        icon={icons.icEditFill}
        iconStyle={styles.edit}
        hitSlop={10}
        onPress={edit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 20,
  },
  name: {
    fontFamily: Font.GrandstanderSemiBold,
    fontSize: 24,
    lineHeight: 32,
    textAlign: 'center',
    color: '#FFFFFF',
    textShadowColor: '#5A2CA8',
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 3,
  },
  measure: { minWidth: 32, paddingHorizontal: 3, opacity: 0 },
  field: {
    position: 'absolute',
    top: -6,
    bottom: -6,
    width: '100%',
    paddingVertical: 0,
    paddingHorizontal: 0,
    ...typedSignRoom(32 + 2 * 6),
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  edit: { width: 24, height: 24 },
});
