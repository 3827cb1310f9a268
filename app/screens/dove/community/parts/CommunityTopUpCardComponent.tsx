import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import ScratchCardForm from '@/shared/topup/ScratchCardForm';
import { useScratchCard } from '@/shared/topup/useScratchCard';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import { INNER } from './measures';

/** Tops up one's own number with a scratch card, for a mission of the contest. */
export default function CommunityTopUpCardComponent(props: { missionCommunityId: string | null }) {
  const { images } = useAppTheme();
  const later = useLaterMove();
  const card = useScratchCard({
    ...props,
    onDone: (value) =>
      showDoveNotificationDialog({
        title: t('congratulation'),
        message: t('success_topup_card', { cardValue: formatCurrency(value) }),
        dismissable: false,
        confirmText: t('great'),
        onConfirm: () => later(() => NavigatorUtil.goBack()),
      }),
  });
  return (
    <ScratchCardForm card={card}>
      <ErrorableImage source={images.img_viz2025_bgr_recharge_card} width={INNER} />
    </ScratchCardForm>
  );
}
