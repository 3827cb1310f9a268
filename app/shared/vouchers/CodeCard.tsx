import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { copyText } from '@/services/copyText';
import PictureButton from '@/shared/components/buttons/PictureButton';
import QrCode from '@/shared/components/codes/QrCode';
import AppText from '@/shared/components/text/AppText';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';

export function CopyButton({ text, what }: { text: string; what: string }) {
  const { colors, icons } = useAppTheme();
  return (
    <PictureButton
      label={`Sao chép ${what}`}
      icon={icons.icCopy}
      iconStyle={[styles.copy, { tintColor: colors.primary }]}
      hitSlop={12}
      onPress={() => void copyText(text)}
    />
  );
}

/** Quiet white ground, so that a till's scanner finds the code. */
export function CodeGround({ children }: { children: ReactNode }) {
  const { colors } = useAppTheme();
  return <View style={[plate(colors), styles.ground]}>{children}</View>;
}

/** On short phones, too, the till sees the whole of it at once. */
const QR = IS_SHORT ? 176 : 200;

export const QrOnGround = ({ value }: { value: string }) => (
  <CodeGround>
    <QrCode value={value} size={QR} />
  </CodeGround>
);

/** In the place of a code that isn't there, while it could be used. */
export const NoCode = () => (
  <AppText center kind="primaryH20">
    Chưa có mã
  </AppText>
);

interface Props {
  /** Empty: the picture is all there is. */
  code: string;
  /** The code also stands above as a picture. */
  orUse?: boolean;
  children?: ReactNode;
}

/** What the seller gets to see: the code as a picture and in letters. */
export default function CodeCard({ code, orUse = false, children }: Props) {
  const { colors } = useAppTheme();
  return (
    <View style={styles.card}>
      <AppText kind="titleS16" center>
        {t('Give this code to seller')}
      </AppText>
      {children}
      {code !== '' && (
        <>
          {orUse && <AppText color="secondaryText">{t('or use this code')}</AppText>}
          <View style={[styles.pill, { borderColor: colors.primary }]}>
            <AppText selectable kind="titleS18" center style={styles.code}>
              {code}
            </AppText>
            <CopyButton text={code} what="mã" />
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: IS_SHORT ? 8 : 14,
    paddingVertical: IS_SHORT ? 12 : 18,
    paddingHorizontal: 12,
    borderRadius: 20,
    backgroundColor: '#EFF8FF',
  },
  ground: { padding: 18, alignItems: 'center', backgroundColor: '#FFFFFF' },
  pill: {
    minHeight: 44,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 6,
    borderWidth: 1.5,
    borderRadius: 24,
    backgroundColor: '#FFFFFF',
  },
  // A long code breaks into lines: its button stays in sight.
  code: { flexShrink: 1, minWidth: 0 },
  copy: { width: 20, height: 20 },
});
