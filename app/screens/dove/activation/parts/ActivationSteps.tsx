import { StyleSheet } from 'react-native';
import { ActivateSIMSteps, GiftboxEkycSteps } from '@/constants/Const';
import { EKYCActions } from '@/services/identity/startCapture';
import Mist from '@/shared/components/layout/Mist';
import DoveRoadMap from '@/shared/components/progress/DoveRoadMap';
import type { GiftRun } from '../params';

/** A gift that comes by post asks for an address last. */
export const stepsOf = ({ action, addressType }: GiftRun) =>
  action !== EKYCActions.GiftBox
    ? ActivateSIMSteps
    : GiftboxEkycSteps.slice(0, addressType === 'URBOX' ? 4 : 3);

/** Where the user stands on the way to a SIM or a gift. */
export default function ActivationSteps({ at, ...run }: GiftRun & { at: number }) {
  const options = stepsOf(run).map((subtitle, i) => ({ title: String(i + 1), subtitle }));
  return (
    <>
      <DoveRoadMap disabled paleWhenDone flat options={options} currentIndex={at} style={styles.steps} />
      <Mist />
    </>
  );
}

const styles = StyleSheet.create({ steps: { marginTop: 14, marginHorizontal: 12, marginBottom: 4 } });
