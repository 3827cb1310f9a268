import { appBridge } from '@/services/appBridge';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

export const topUpWithScratchCard = createAppAsyncThunk(
  'topUpWithScratchCard',
  async ({ phone, cardNumber }: { phone: string; cardNumber: string }) => {
    appBridge.GlobalIndicator?.show();
    try {
      const { PaymentApi } = await import('@/services/api/PaymentApi');
      return await PaymentApi.rechargeCard(cardNumber, phone);
    } finally {
      appBridge.GlobalIndicator?.hide();
    }
  },
);
