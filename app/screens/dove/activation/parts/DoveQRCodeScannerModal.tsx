import { useState } from 'react';
import { StyleSheet, Vibration, View } from 'react-native';
import { readPicture } from '@/platform/codeScanner';
import { device } from '@/platform/device';
import { pickPhoto } from '@/services/pickPhoto';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import Spoken from '@/shared/components/text/Spoken';
import { useAppTheme } from '@/theme/useAppTheme';
import { once } from '@/utils/once';
import { isSimCode } from './simCodes';
import SimScanner, { type SimScannerProps } from './SimScanner';

const FROM_PHOTO = device.os === 'android';

/** Reads the QR code of the SIM card. Android phones take it from a photo only. */
export default function DoveQRCodeScannerModal(props: SimScannerProps) {
  const { icons, images } = useAppTheme();
  const [isUnread, setUnread] = useState(false);

  const choose = () =>
    once('SIM code from a photo', async () => {
      setUnread(false);
      const photo = await pickPhoto('photos', { maxSize: 2048, quality: 0.5, films: true });
      if (!photo) return;
      const codes = await readPicture(photo.uri).catch(() => []);
      const data = codes.find(isSimCode);
      setUnread(!data);
      if (!data) return;
      Vibration.vibrate();
      props.onSuccess?.({ data });
    });

  return (
    <SimScanner
      {...props}
      title="Quét mã QR"
      kind="qr"
      mask={images.substract_qr_scanner}
      isOurs={isSimCode}
      refusal="QR SIM không hợp lệ. Di chuyển camera đến mã QR trên SIM để quét nhé!"
      blind={FROM_PHOTO}
      foot={
        <>
          {isUnread ? (
            <Spoken color="labelColor" center>
              Ảnh này không có mã QR của SIM. Bạn chọn ảnh khác nhé!
            </Spoken>
          ) : (
            FROM_PHOTO && (
              <AppText color="labelColor" center>
                Bạn chụp mã QR trên thẻ SIM, rồi tải ảnh đó lên đây nhé!
              </AppText>
            )
          )}
          <View style={styles.row}>
            <DoveNegativeButton delta={4} width={100} title="Huỷ" onPress={() => props.onCloseModal?.()} />
            <View style={styles.wide}>
              <DovePrimaryButton
                delta={4}
                icon={icons.icImage}
                iconStyle={styles.icon}
                title="Tải ảnh từ thư viện"
                onPress={() => void choose()}
              />
            </View>
          </View>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  wide: { flex: 1 },
  icon: { width: 22, height: 22, tintColor: 'white' },
});
