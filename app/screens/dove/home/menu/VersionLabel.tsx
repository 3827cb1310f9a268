import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { device } from '@/platform/device';
import { updates } from '@/platform/updates';
import { useEffectEvent } from '@/platform/useEffectEvent';
import AppText from '@/shared/components/text/AppText';
import { useDevSwitch, useEnv } from '@/store/app/selectors';
import { changeEnvironment } from './leave';

/** Taps in a row that lead to the development environment, and back. */
const TO_DEVELOPMENT = 10;
const TO_PRODUCTION = 5;

/** Which version runs. For developers it is also the way to the other environment. */
export default function VersionLabel() {
  const env = useEnv();
  const isEnabled = useDevSwitch();
  const [taps, setTaps] = useState(0);
  const [showsUpdate, setShowsUpdate] = useState(false);

  useWhileOnTop(() => () => setTaps(0), [env]);
  const follow = useEffectEvent(() => {
    const step = taps % TO_DEVELOPMENT || (taps ? TO_DEVELOPMENT : 0);
    if (env === 'PROD' && step === TO_DEVELOPMENT) changeEnvironment('DEV');
    if (env === 'DEV' && step === TO_PRODUCTION) changeEnvironment('PROD');
  });
  useEffect(() => follow(), [taps]);

  return (
    <View style={styles.label}>
      <Pressable
        accessible={false}
        disabled={!isEnabled}
        hitSlop={{ top: 10, left: 10, right: 10 }}
        onPress={() => setTaps(taps + 1)}
      >
        <AppText center kind="secondary18">
          {`Phiên bản: ${device.appVersion}.${device.buildNumber}${env === 'DEV' ? '.dev' : ''}`}
        </AppText>
      </Pressable>
      {showsUpdate && (
        <AppText center kind="secondary18">
          {updates.runningId() || ' '}
        </AppText>
      )}
      <Pressable accessible={false} hitSlop={{ bottom: 10 }} onPress={() => setShowsUpdate(!showsUpdate)}>
        <AppText center kind="secondary18">
          © Velkor
        </AppText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({ label: { marginTop: 8, alignItems: 'center' } });
