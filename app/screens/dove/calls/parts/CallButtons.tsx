import { StyleSheet, View } from 'react-native';
import HangUp from '@/shared/components/buttons/HangUp';
import PictureButton from '@/shared/components/buttons/PictureButton';
import type { IconName } from '@/theme/AppTheme';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import type { Controls } from './useCallControls';

const MOONLIGHT = '#6A7AC8';

/** What can be done to the running call, and its end below. */
export default function CallButtons({ controls, onEnd }: { controls: Controls; onEnd: () => void }) {
  const { icons } = useAppTheme();
  const { muted, cameraOn, speakerOn } = controls;

  const button = (label: string, icon: IconName, isOff: boolean, onPress: () => void) => (
    <PictureButton
      label={label}
      icon={icons[icon]}
      iconStyle={[styles.icon, isOff && { tintColor: MOONLIGHT }]}
      resizeMode="contain"
      disc={52}
      style={styles.button}
      onPress={onPress}
    />
  );

  return (
    <View style={styles.foot}>
      <View style={styles.row}>
        {button(muted ? 'Bật micro' : 'Tắt micro', muted ? 'icMute' : 'icMic', muted, controls.toggleMute)}
        {button(
          cameraOn ? 'Tắt camera' : 'Bật camera',
          cameraOn ? 'icCameraOn' : 'icCameraOff',
          !cameraOn,
          controls.toggleCamera,
        )}
        {cameraOn
          ? button('Đổi camera', 'icSwitchCamera', false, controls.switchCamera)
          : button(
              speakerOn ? 'Tắt loa ngoài' : 'Bật loa ngoài',
              speakerOn ? 'icLoudSpeakerOn' : 'icLoudSpeakerOff',
              !speakerOn,
              controls.toggleSpeaker,
            )}
      </View>
      <HangUp onPress={onEnd} />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center', gap: 24 },
  row: { width: 230, flexDirection: 'row', justifyContent: 'space-between' },
  button: { backgroundColor: '#FFFFFF', ...hardEdge('#7E93D8') },
  icon: { width: 28, height: 28 },
});
