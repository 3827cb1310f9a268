/*
 * Greets the user by name beside the search and notification buttons, with a handle on the line
 * below. The account store supplies the name, phone number, user info and subscriber state, and
 * the type in the user info decides whether the handle comes from the username or the phone
 * number. The greeting row leads to the subscriber screen, for subscribers alone.
 */
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { GAFTypes } from '@/constants/Const';
import { appBridge } from '@/services/appBridge';
import { useMyName, useMyPhoneNumber, useMyUserInfo, useVelkorUser } from '@/store/account/selectors';
import { Font } from '@/theme/Font';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { formatGAFVelkorNickname } from '@/utils/formatGAFVelkorNickname';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { formatVelkorPhone } from '@/utils/formatVelkorPhone';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import HeaderBand from './HeaderBand';
import SearchAndNotificationButton from './SearchAndNotificationButton';

/** The classic home's greeting, with the user's handle. */
export default function HeaderHome() {
  const { headerTextColor: color } = useAppTheme().colors;
  const themeName = useThemeName();
  const isSubscriber = useVelkorUser();
  const name = useMyName();
  const phone = useMyPhoneNumber();
  const info = useMyUserInfo();
  // The type is made a string first because includes does not convert: a number 3 would not match
  // '3'. For the phone the calls run from the inside out, padding before formatting, and a null
  // result becomes an empty text instead of the word "null".
  const handle = GAFTypes.includes(String(info?.type))
    ? formatGAFVelkorNickname(String(info?.username ?? ''))
    : formatVelkorPhone(String(formatPhoneNumber(padStartPhoneNumber(phone)) ?? ''));
  return (
    <HeaderBand>
      <TouchableOpacity
        accessibilityRole={isSubscriber ? 'button' : undefined}
        disabled={!isSubscriber}
        style={styles.row}
        onPress={() => appBridge.NavigatorUtil?.gotoSubscriberInfoScreen()}
      >
        <Text
          style={[Styles.Text.titleS18(themeName), styles.name, { color }]}
        >{`Wassup! ${name ?? ''}`}</Text>
        <SearchAndNotificationButton search notification />
      </TouchableOpacity>
      <Text style={[Styles.Text.titleW500(themeName), styles.handle, { color }]}>{handle}</Text>
    </HeaderBand>
  );
}

/**
 * The flex on name pushes the buttons to the right edge. The font in handle comes after the
 * theme's style in the list and so replaces its family.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  handle: { marginTop: 5, fontFamily: Font.medium },
});
