import type { Dayjs } from 'dayjs';
import { Image, StyleSheet, View } from 'react-native';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import AppText from '@/shared/components/text/AppText';
import { giftDeadline } from '@/shared/vouchers/giftBox';
import { useAppTheme } from '@/theme/useAppTheme';

export const dayAndTime = (time: Dayjs) => `${time.format('HH:mm')} ngày ${time.format('DD/MM/YYYY')}`;

interface Props {
  gift: GiftBoxTransaction;
  /** The first step's name. */
  first: string;
  deadlineColor: `#${string}`;
  numberColor: `#${string}`;
}

/** What a winner has to do, and until when. */
export default function Proof({ gift, first, deadlineColor, numberColor }: Props) {
  const { icons } = useAppTheme();
  const deadline = giftDeadline(gift);
  const steps = [
    { icon: icons.ic_gift_box_ekyc, title: first, isFirst: true },
    { icon: icons.ic_gift_box_sign, title: 'Ký xác nhận' },
    { icon: icons.ic_gift_box_voucher, title: 'Nhận voucher đổi quà' },
  ];
  return (
    <>
      {deadline && (
        <AppText kind="primaryH20">
          {
            'Bạn hãy thực hiện xác minh theo các bước sau nhé!\n‼\uFE0F Chú ý, điều quan trọng phải nhắc lại 2 lần:\nNếu bạn không hoàn thiện xác minh trước thời hạn '
          }
          <AppText kind="titleS14" color={deadlineColor}>
            {dayAndTime(deadline)}
          </AppText>
          , quà sẽ về lại kho Velkor đó nha!
        </AppText>
      )}
      <View style={styles.steps}>
        {steps.map(({ icon, title, isFirst }) => (
          <View key={title} style={styles.step}>
            <Image source={icon} resizeMode="contain" style={styles.icon} />
            <View style={styles.texts}>
              <AppText kind="titleS14">{title}</AppText>
              {isFirst && (
                <AppText kind="secondary18">
                  {'Chụp ảnh giấy tờ '}
                  <AppText kind="titleS14" color={numberColor} style={styles.number}>
                    {`******${String(gift.idNumber ?? '').slice(-4)}`}
                  </AppText>
                  {'\nChụp ảnh chân dung\nXác minh OTP'}
                </AppText>
              )}
            </View>
          </View>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  steps: { marginTop: 20, gap: 18 },
  step: { flexDirection: 'row', gap: 14 },
  icon: { width: 32, height: 32 },
  texts: { flex: 1, justifyContent: 'center' },
  number: { fontSize: 12 },
});
