import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useKeyboardEvent } from '@/hooks/useKeyboardEvent';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { keyboard } from '@/platform/keyboard';
import KnownButton from '@/shared/components/buttons/KnownButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PictureButton from '@/shared/components/buttons/PictureButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import MainBar from '@/shared/components/layout/MainBar';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import AppText from '@/shared/components/text/AppText';
import GiftFacts from '@/shared/vouchers/GiftFacts';
import { useLogged } from '@/store/account/selectors';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { useKnown } from '@/store/known/useKnown';
import { useMyZorbit } from '@/store/dove/balances';
import type { LoyaltyGift } from '@/store/loyalty/LoyaltySlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { askForGift, canExchange, exchangeKey, LIMIT, readQuantity, type GiftOrder } from './exchangeGift';

interface Props {
  giftDetail?: LoyaltyGift;
  /** For a gift that comes by post: asks where to. */
  showPhySubmit: (order: GiftOrder) => void;
}

const DELIVERED = 9;

interface StepProps {
  label: string;
  up?: boolean;
  disabled: boolean;
  onPress: () => void;
}

function Step({ label, up = false, disabled, onPress }: StepProps) {
  const { colors, icons } = useAppTheme();
  return (
    <PictureButton
      label={label}
      icon={icons.icArrowDown}
      iconStyle={[
        styles.arrow,
        up && styles.up,
        { tintColor: disabled ? '#9FB2CC' : colors.tabIconActiveBg },
      ]}
      resizeMode="contain"
      disc={40}
      disabled={disabled}
      hitSlop={6}
      style={{ backgroundColor: disabled ? '#EDF2FA' : colors.secondary_02_50 }}
      onPress={onPress}
    />
  );
}

/** What a gift is, how many are wanted, and the button that spends the Zorbit. */
export default function DoveGiftDetailExchangeTab({ giftDetail: gift, showPhySubmit }: Props) {
  const { colors } = useAppTheme();
  const logged = useLogged();
  const zorbit = useMyZorbit(false);
  const loyalty = useKnown(loadProfile);
  const busy = useBusy(exchangeKey(gift));
  const later = useLaterMove();
  const isTyping = useKeyboardEvent() === 'didShow';
  const { stock, expireDuration, quantity: held } = gift ?? {};
  const left = Number(held) || 0;
  const isThere = Boolean(stock) && left > 0;
  // Until something was chosen it is one, as soon as there are any.
  const [typed, setTyped] = useState<string>();
  // The full record begins anew: one is wanted, whatever was chosen before.
  useEffect(() => setTyped(undefined), [gift]);
  const text = typed ?? (isThere ? '1' : '0');
  const quantity = readQuantity(text);
  const isWhole = quantity >= 1 && quantity <= left;
  const { page, sign } = useGoesOn();

  const exchange = () => {
    if (!gift) return;
    keyboard.dismiss();
    const order = { gift, quantity };
    if (Number(gift.type) === DELIVERED) showPhySubmit(order);
    else void askForGift(order, later);
  };

  return (
    <View style={styles.fill}>
      <ScrollView {...page} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <GiftFacts
          gift={gift}
          until={expireDuration}
          stock={
            <AppText color={stock ? '#1B7F3B' : '#D3212C'} style={styles.stock}>
              {t(isThere ? 'Available' : 'Out of stocks')}
            </AppText>
          }
        />
      </ScrollView>
      {sign}
      <MainBar>
        {logged && (
          <View style={styles.amount}>
            <View style={styles.side}>
              {quantity > LIMIT && (
                <AppText kind="secondary18" color="error01" numberOfLines={3}>
                  {t('limit_reach', { limit: LIMIT })}
                </AppText>
              )}
            </View>
            <Step
              label="Bớt một"
              disabled={quantity <= 1}
              onPress={() => setTyped(String(Math.max(1, Math.min(left, quantity - 1))))}
            />
            <View style={styles.field}>
              <DoveCustomTextInput
                isNumber
                hiddenClear
                accessibilityLabel="Số lượng"
                value={text}
                textStyle={styles.number}
                onChangeText={setTyped}
              />
            </View>
            <Step
              up
              label="Thêm một"
              disabled={quantity >= left}
              onPress={() => setTyped(String(Math.min(quantity + 1, left)))}
            />
            <View style={[styles.side, styles.end]}>
              {isTyping && (
                <TouchableOpacity
                  accessibilityRole="button"
                  disabled={!isWhole}
                  hitSlop={12}
                  onPress={() => keyboard.dismiss()}
                >
                  <AppText kind="titleS16" style={{ color: isWhole ? colors.primaryShadow : colors.disable }}>
                    {t('Done')}
                  </AppText>
                </TouchableOpacity>
              )}
            </View>
          </View>
        )}
        {logged ? (
          <KnownButton
            waits={[loyalty]}
            title={t('Exchange')}
            height={45}
            delta={4}
            busy={busy}
            disabled={!canExchange(gift, quantity, zorbit)}
            onPress={() => NavigatorUtil.checkVelkorUser(exchange)}
          />
        ) : (
          <DovePrimaryButton
            title={t('Log in to exchange')}
            height={45}
            delta={4}
            onPress={NavigatorUtil.logInFirst}
          />
        )}
      </MainBar>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { paddingHorizontal: 20, paddingTop: 16, paddingBottom: 20 },
  // The field's edge hangs below it.
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, marginBottom: 9 },
  stock: { marginTop: 6 },
  side: { flex: 1, minHeight: 36, justifyContent: 'center' },
  end: { alignItems: 'flex-end' },
  field: { width: 70 },
  number: { textAlign: 'center' },
  arrow: { width: 20, height: 20 },
  up: { transform: [{ rotate: '180deg' }] },
});
