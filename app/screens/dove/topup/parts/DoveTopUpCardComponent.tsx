import { t } from '@/i18n/i18n';
import { showDoveResponseDialog } from '@/shared/components/dialog/dialogs';
import ScratchCardForm from '@/shared/topup/ScratchCardForm';
import { useScratchCard } from '@/shared/topup/useScratchCard';
import { formatCurrency } from '@/utils/formatCurrency';
import { recordCTEvent } from '@/utils/recordCTEvent';

function showDone(value: number) {
  recordCTEvent('Balance_Top_Up', { method: 'the_cao', amount: value });
  showDoveResponseDialog({
    type: 'success',
    title: t('congratulation'),
    messageText: t('success_topup_card', { cardValue: formatCurrency(value) }),
    confirmText: t('Close'),
  });
}

/** Tops up one's own number with a scratch card. */
export default function DoveTopUpCardComponent() {
  return <ScratchCardForm card={useScratchCard({ onDone: showDone })} />;
}
