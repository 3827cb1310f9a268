import type { ReactNode } from 'react';
import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import QrCode from '@/shared/components/codes/QrCode';
import AppText from '@/shared/components/text/AppText';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { keepEnd } from '@/utils/keepEnd';

interface Props {
  title?: string;
  /** What the door reads. */
  code?: string | number;
  /** What to bring. */
  note?: string;
  children?: ReactNode;
}

const QR = 160;

/** The ticket as it is shown at the door. */
export default function TicketCode({ title, code, note, children }: Props) {
  const { colors, icons, images } = useAppTheme();
  return (
    <View style={[plate(colors), styles.card]}>
      <AppText center kind="titleS18" color="primaryShadow" style={styles.title}>
        {keepEnd(title?.toLocaleUpperCase('vi'))}
      </AppText>
      {code ? (
        <ImageBackground
          source={images.img_ticket_music}
          resizeMode="cover"
          imageStyle={styles.whole}
          style={styles.scene}
        >
          <View style={styles.ground}>
            <QrCode value={String(code)} size={QR} />
            <View style={styles.logo}>
              <Image source={icons.ic_velkor_qr_logo} style={styles.mark} />
            </View>
          </View>
        </ImageBackground>
      ) : null}
      {children}
      {note ? (
        <ImageBackground
          source={images.img_ticket_music}
          resizeMode="cover"
          imageStyle={styles.whole}
          style={[styles.scene, styles.apart]}
        >
          <AppText center kind="titleS16" color="primaryShadow" style={styles.note}>
            {keepEnd(note)}
          </AppText>
        </ImageBackground>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { margin: 12, marginTop: 20, padding: 16, borderRadius: 20 },
  title: { lineHeight: 26, marginBottom: 14 },
  scene: {
    minHeight: 120,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    borderRadius: 16,
    overflow: 'hidden',
  },
  apart: { marginTop: 16 },
  // Without a size it would keep its own.
  whole: { width: '100%', height: '100%' },
  ground: { padding: 14, borderRadius: 12, backgroundColor: '#FFFFFF' },
  logo: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 32, height: 32, borderWidth: 2, borderColor: '#FFFFFF', borderRadius: 8 },
  // Between what stands at both sides.
  note: { lineHeight: 24, marginHorizontal: 44 },
});
