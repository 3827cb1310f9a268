import { Image, StyleSheet, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useUnderWay } from '@/navigation/underWay';
import { device } from '@/platform/device';
import { isAllowed, tellRefused } from '@/services/pickPhoto';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import FormPage from '@/shared/components/layout/FormPage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import { useActivationPhone } from '@/store/activation/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { buildEvent } from '@/utils/buildEvent';
import ActivationSteps from './parts/ActivationSteps';
import NoteBox from './parts/NoteBox';

const NOTES = [
  ['icClockSchedule', 'Bộ phận xác minh chỉ làm việc vào khung giờ hành chính 8:00 - 20:00'],
  ['icVolumeRemind', 'Bạn hãy kiểm tra và bật âm lượng trước khi bắt đầu cuộc gọi với tổng đài viên nhé!'],
] as const;

/** What comes before the call in which an agent looks at the SIM's owner. The call leads on to the signature. */
export default function DoveActivationVideoCallScreen() {
  const { colors, icons } = useAppTheme();
  useUnderWay(Boolean(useActivationPhone()));

  const call = async () => {
    if (!(await isAllowed('camera'))) return tellRefused('máy ảnh');
    // An iPhone asks for it when the call begins.
    if (device.os === 'android' && !(await isAllowed('microphone'))) return tellRefused('microphone');
    void buildEvent('kichhoatsim_step6');
    NavigatorUtil.navigate('DoveVideoCallScreen');
  };

  return (
    <FormPage
      picture="videoCall"
      title="Xác thực thông tin"
      head={<ActivationSteps at={2} />}
      foot={<DovePrimaryButton delta={4} title="Gọi Video" onPress={() => void call()} />}
    >
      <SectionTitle>Hướng dẫn</SectionTitle>
      <AppText kind="primaryH20">
        Thực hiện cuộc gọi Video Call với tổng đài viên của Velkor để xác thực chính chủ thuê bao.
      </AppText>
      <View style={styles.notes}>
        <NoteBox>
          <AppText kind="titleS14" style={{ color: colors.darkRed }}>
            Lưu ý:
          </AppText>
          {NOTES.map(([icon, note]) => (
            <View key={icon} style={styles.note}>
              <Image source={icons[icon]} resizeMode="contain" style={styles.icon} />
              <AppText kind="primaryH20" style={[styles.words, { color: colors.darkRed }]}>
                {note}
              </AppText>
            </View>
          ))}
        </NoteBox>
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  notes: { marginTop: 16 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 32, height: 32 },
  words: { flex: 1 },
});
