import { useNavigation } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { useAppTheme } from '@/theme/useAppTheme';
import AppText from '../text/AppText';
import Portrait from './Portrait';

export interface HeaderAction {
  icon: number;
  /** What a screen reader says of it. */
  label: string;
  onPress?: () => void;
}

interface Props {
  headerText?: string;
  /** A view, or what draws one. */
  renderHeaderSubtitle?: ReactElement | (() => ReactElement | null) | null;
  /** Address of the conversation's picture. */
  thumbnail?: string | null;
  thumbnailStyle?: StyleProp<ViewStyle>;
  rightIcons?: HeaderAction[];
  /** A tap on the picture or the title. */
  onPressHeaderText?: () => void;
  /** Goes back one screen unless given. */
  onBackPress?: () => void;
  backgroundColor?: string;
  /** Laid over the title, such as a search field. */
  children?: ReactNode;
}

/** The bar above a conversation: who it is with, and what else can be done with them. */
export default function DoveChatHeader(props: Props) {
  const { headerText, renderHeaderSubtitle: subtitle, rightIcons = [], onPressHeaderText, children } = props;
  const { colors, icons } = useAppTheme();
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const tint = { tintColor: colors.headerTextColor };
  return (
    <View style={[styles.bar, { paddingTop: top, backgroundColor: props.backgroundColor }]}>
      <View style={styles.row}>
        <PictureButton
          label="Quay lại"
          icon={icons.icBack}
          iconStyle={[styles.icon, { tintColor: '#FFFFFF' }]}
          hitSlop={10}
          onPress={props.onBackPress ?? (() => navigation.canGoBack() && navigation.goBack())}
        />
        {children ?? (
          <TouchableOpacity
            accessibilityRole={onPressHeaderText ? 'button' : undefined}
            accessibilityHint={onPressHeaderText && 'Xem thông tin'}
            disabled={!onPressHeaderText}
            style={styles.title}
            onPress={onPressHeaderText}
          >
            <Portrait uri={props.thumbnail} name={headerText} style={props.thumbnailStyle} />
            <View style={styles.words}>
              <AppText
                accessibilityRole={headerText ? 'header' : undefined}
                kind="titleS16"
                numberOfLines={1}
                style={[styles.name, { color: colors.headerTextColor }]}
              >
                {headerText}
              </AppText>
              {typeof subtitle === 'function' ? subtitle() : subtitle}
            </View>
          </TouchableOpacity>
        )}
        {rightIcons.map(({ icon, label, onPress }) => (
          <PictureButton
            key={label}
            label={label}
            icon={icon}
            iconStyle={[styles.icon, tint]}
            hitSlop={6}
            onPress={() => onPress?.()}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { zIndex: 2 },
  row: { height: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  icon: { width: 24, height: 24 },
  title: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  name: { lineHeight: 24 },
});
