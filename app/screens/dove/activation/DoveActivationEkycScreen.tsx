import { CardType, start_eKYC } from '@/services/identity/startCapture';
import { mayUse } from '@/services/pickPhoto';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PhotoRules from '@/shared/components/identity/PhotoRules';
import FormPage from '@/shared/components/layout/FormPage';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import { useAppDispatch } from '@/store/hooks';
import ActivationSteps from './parts/ActivationSteps';
import { useRun, useToldLack } from './parts/useRun';

/** The second step of activating a SIM: how its owner's card is to be photographed. */
export default function DoveActivationEkycScreen() {
  const dispatch = useAppDispatch();
  const { isReady, lack } = useRun();
  useToldLack(lack);

  const start = async () => {
    if (!isReady() || !(await mayUse('camera'))) return;
    dispatch(ActivationSubscriberActions.setEkycInfo({}));
    start_eKYC(CardType.CCCDAUTO);
  };

  return (
    <FormPage
      picture="showCard"
      title="Xác thực thông tin"
      head={<ActivationSteps at={1} />}
      foot={<DovePrimaryButton delta={4} title="Tiếp tục" onPress={() => void start()} />}
    >
      <PhotoRules />
    </FormPage>
  );
}
