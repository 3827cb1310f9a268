import { whileBusy } from '@/services/whileBusy';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

export const topUpWithScratchCard = createAppAsyncThunk(
  'topUpWithScratchCard',
  ({ phone, cardNumber }: { phone: string; cardNumber: string }) =>
    whileBusy(async () => {
      const { PaymentApi } = await import('@/services/api/PaymentApi');
      return PaymentApi.rechargeCard(cardNumber, phone);
    }),
);
