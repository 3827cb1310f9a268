/*
 * Shows up to three icons in a row: search and notifications when the caller asks for them, chat
 * when the user is logged in and its switch is on. The store supplies the unread counts, which
 * become red dots. A tap goes through the app bridge to the navigator, so the headers need no
 * navigation of their own.
 */
import { Image, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { appBridge } from '@/services/appBridge';
import { useLogged } from '@/store/account/selectors';
import { useSwitch, useUnReadCount } from '@/store/app/selectors';
import { useUnreadThreadsCount } from '@/store/chat/selectors';
import type { PackagedImage } from '@/theme/BaseIcons';
import { Colors } from '@/theme/Colors';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  search?: boolean;
  notification?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface ButtonProps {
  label: string;
  icon: PackagedImage;
  unread?: boolean;
  onPress: () => void;
}

/**
 * The dot is positioned absolutely over the icon, so its coming and going moves nothing. The tint
 * replaces the picture's own colours with the header's text colour.
 */
function IconButton({ label, icon, unread = false, onPress }: ButtonProps) {
  const { colors } = useAppTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      style={styles.button}
      onPress={onPress}
    >
      <Image
        source={icon}
        resizeMode="contain"
        style={[styles.icon, { tintColor: colors.headerTextColor }]}
      />
      {unread && <View style={styles.dot} />}
    </TouchableOpacity>
  );
}

/** The classic headers' way to the search, the chat and the notifications. */
export default function SearchAndNotificationButton({ search, notification, style }: Props) {
  const { icons } = useAppTheme();
  const logged = useLogged();
  // No prop governs the chat icon: it needs this switch and a logged-in user together.
  const chat = useSwitch('enableOTT');
  const unread = useUnReadCount();
  const threads = useUnreadThreadsCount();
  // Looks the navigator up at the time of the tap, not of the render, so one that was set later is
  // still found. While there is none, the optional calls make a tap do nothing. The chat looks it
  // up again inside the login check's callback, which may run later.
  const go = () => appBridge.NavigatorUtil;
  return (
    <View style={[styles.row, style]}>
      {search && (
        <IconButton label="Tìm kiếm" icon={icons.icSearchHome} onPress={() => go()?.gotoGlobalSearch()} />
      )}
      {logged && chat && (
        <IconButton
          label="Chat"
          icon={icons.icChat}
          unread={threads > 0}
          onPress={() => go()?.checkLoggedUser(() => go()?.gotoChatHomeScreen())}
        />
      )}
      {notification && (
        <IconButton
          label="Thông báo"
          icon={icons.icNotification}
          unread={Boolean(unread)}
          onPress={() => go()?.gotoNotificationListScreen()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5 },
  button: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  dot: {
    position: 'absolute',
    top: 5,
    right: 6,
    width: 8,
    height: 8,
    borderRadius: 5,
    backgroundColor: Colors.red,
  },
});
