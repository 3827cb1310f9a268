import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { lazyPart } from '../layout/lazyPart';
import AppText from '../text/AppText';
import { Label } from './labelledInput';

const CalendarPickerModal = lazyPart(() => import('../dialog/CalendarPickerModal'));

interface Props {
  title?: string;
  /** Marks the label with a star. */
  require?: boolean;
  placeholder: string;
  value?: string;
  /** An arrow unless given. */
  icon?: ImageSourcePropType;
  onPress: () => void;
  /** With it a cross takes the value away. */
  onClear?: () => void;
}

/** A field whose value isn't typed but picked: a tap anywhere opens what there is to choose from. */
export default function PickField({
  title,
  require: star,
  placeholder,
  value,
  icon,
  onPress,
  onClear,
}: Props) {
  const { colors, icons } = useAppTheme();
  return (
    <View>
      {title ? <Label title={title} star={star} gap={8} /> : null}
      <View style={[plate(colors), styles.box]}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={
            title ? `${title}: ${value || placeholder}` : placeholder + (value ? `: ${value}` : '')
          }
          style={styles.value}
          onPress={onPress}
        >
          <AppText color={value ? 'primaryText' : 'secondaryText'} style={styles.text}>
            {value || placeholder}
          </AppText>
        </TouchableOpacity>
        {value && onClear ? (
          <PictureButton
            label={`Xoá ${(title ?? placeholder).toLowerCase()}`}
            icon={icons.icClose}
            iconStyle={styles.cross}
            resizeMode="contain"
            hitSlop={8}
            onPress={onClear}
          />
        ) : null}
        <Image
          source={icon ?? icons.icArrowRight}
          resizeMode="contain"
          style={[styles.icon, !icon && { tintColor: colors.secondary1 }]}
        />
      </View>
    </View>
  );
}

/** The same for a day, which the calendar gives as "DD/MM/YYYY". */
export function DateField(
  props: Omit<Props, 'onPress' | 'icon' | 'placeholder'> & { onPick: (day: string) => void },
) {
  const { icons } = useAppTheme();
  const [open, setOpen] = useState(false);
  return (
    <>
      <PickField {...props} placeholder="dd/mm/yyyy" icon={icons.icCalendar} onPress={() => setOpen(true)} />
      {open && (
        <CalendarPickerModal isVisible onSelected={props.onPick} onCloseModal={() => setOpen(false)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 12 },
  value: { flex: 1, minHeight: 45, justifyContent: 'center', paddingLeft: 12, paddingVertical: 8 },
  text: { fontSize: 14, lineHeight: 20 },
  cross: { width: 20, height: 20 },
  icon: { width: 22, height: 22 },
});
