import { useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, View, type TextStyle } from 'react-native';
import { Const } from '@/constants/Const';
import { useBusy } from '@/hooks/useBusy';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { device } from '@/platform/device';
import { openAddress } from '@/platform/openAddress';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import FootPicture from '@/shared/components/layout/FootPicture';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import { useClockShade } from '@/shared/components/layout/useClockShade';
import AppText from '@/shared/components/text/AppText';
import LinkedText from '@/shared/components/text/LinkedText';
import { giftPicture } from '@/shared/vouchers/giftPicture';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoyaltyAction, type TicketTransaction } from '@/store/loyalty/LoyaltySlice';
import { Colors } from '@/theme/Colors';
import ErrorableImage from '@/theme/ErrorableImage';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { isUrl } from '@/utils/isUrl';
import { keepEnd } from '@/utils/keepEnd';
import { sameId } from '@/utils/sameId';
import { checkIn, checkInKey } from './parts/checkIn';
import { isClosed } from './parts/isClosed';
import { openTicket } from './parts/openTicket';
import TicketCode from './parts/TicketCode';
import { useWanted } from './parts/useWanted';

const WIDTH = Const.fullScreenWidth;
interface FactProps {
  icon: number;
  label: string;
  value?: string;
  color?: string;
}

function Fact({ icon, label, value, color }: FactProps) {
  const { colors } = useAppTheme();
  return (
    <View style={[styles.fact, { borderColor: colors.doveSecondaryButtonBg }]}>
      <Image source={icon} resizeMode="contain" style={styles.icon} />
      <AppText color="secondaryText">{label}</AppText>
      <AppText
        kind="titleS14"
        textBreakStrategy="balanced"
        style={[styles.value, { color: color ?? colors.primaryShadow }]}
      >
        {keepEnd(value)}
      </AppText>
    </View>
  );
}

/** When and where the event is. */
function Place({ ticket }: { ticket: TicketTransaction }) {
  const { icons } = useAppTheme();
  const { date, address } = ticket.gift?.info ?? {};
  return (
    <>
      <Fact icon={icons.ic_ticket_date} label="Ngày tổ chức:" value={date} />
      <Fact icon={icons.ic_ticket_location} label="Địa điểm:" value={address} />
    </>
  );
}

/** What there is to know before the user checks in. */
function Open({ ticket }: { ticket: TicketTransaction }) {
  const { colors, icons } = useAppTheme();
  const { info } = ticket.gift ?? {};
  const stock = Number(ticket.gift?.stock) || 0;
  const busy = useBusy(checkInKey(ticket.transactionId));
  const isLate = isClosed(info?.expire);
  return (
    <View style={[styles.sheet, { backgroundColor: colors.background }]}>
      <View style={[styles.strip, { backgroundColor: colors.tabIconActiveBg }]}>
        <AppText kind="titleS14" color={stock ? '#5FE08A' : '#FF8A80'} style={styles.fill}>
          {stock ? 'Còn vé' : 'Hết vé'}
        </AppText>
        <AppText color="#FFFFFF">{`Còn ${stock}`}</AppText>
        <Image source={icons.ic_ticket} resizeMode="contain" style={[styles.icon, styles.light]} />
      </View>
      <AppText kind="primaryH20" style={styles.about}>
        {info?.content}
      </AppText>
      <Place ticket={ticket} />
      <Fact
        icon={icons.ic_ticket_time}
        label="Hạn check-in:"
        value={info?.expire}
        color={isLate ? Colors.fireEngineRed : undefined}
      />
      <SectionTitle>Cung cấp bởi</SectionTitle>
      <View style={styles.sponsors}>
        <View style={[plate(colors), styles.sponsor]}>
          <Image source={icons.ic_velkor_title} resizeMode="contain" style={styles.logo} />
        </View>
        <View style={[plate(colors), styles.sponsor]}>
          <Image source={icons.ic_ticket_sponsor} resizeMode="contain" style={styles.logo} />
        </View>
      </View>
      {isLate ? (
        <DovePrimaryButton disabled title="Hết hạn checkin" height={45} />
      ) : (
        <DovePrimaryButton
          title="Checkin lấy mã"
          height={45}
          delta={4}
          busy={busy}
          disabled={!stock}
          onPress={() => void checkIn(ticket.transactionId)}
        />
      )}
    </View>
  );
}

/** The ticket itself, once the user has checked in. */
function Checked({ ticket }: { ticket: TicketTransaction }) {
  const { code, gift } = ticket;
  const display = gift?.codeDisplay;
  const [page, setPage] = useState<string | null>(null);
  useEffect(() => {
    setPage(null);
    if (display !== 'ENCRYPTED_URL' || !code) return undefined;
    // It takes a phone a moment: the card stands first.
    const timer = setTimeout(() => setPage(openTicket(code)));
    return () => clearTimeout(timer);
  }, [code, display]);
  const open = () => {
    if (!page) return;
    if (device.os === 'ios') NavigatorUtil.gotoDeepLink(page, 'page');
    else openAddress(page);
  };
  return (
    <TicketCode
      title={gift?.title}
      note={display === 'ENCRYPTED_URL' ? gift?.info?.note : undefined}
      code={display === 'QRCODE' ? code : undefined}
    >
      {display === 'QRCODE' && <Place ticket={ticket} />}
      {display === 'ENCRYPTED_URL' && isUrl(page) && (
        <>
          <Place ticket={ticket} />
          <DovePrimaryButton title="Xem vé ngay" height={45} delta={4} style={styles.button} onPress={open} />
        </>
      )}
    </TicketCode>
  );
}

/** A ticket for an event: the user checks in until a deadline, and then shows it at the door. */
export default function DoveDetailTicketScreen({ route }: ScreenProps<'DoveDetailTicketScreen'>) {
  const { transactionId } = route.params ?? {};
  const dispatch = useAppDispatch();
  const { colors } = useAppTheme();
  const ticket = useAppSelector(({ loyalty }) =>
    loyalty.velkorTransactions?.find((one) => sameId(one.transactionId, transactionId)),
  );
  const notice = useWanted({
    isHere: Boolean(ticket),
    load: () => dispatch(LoyaltyAction.loadMyGifts()).unwrap(),
    missing: 'Không tìm thấy vé này',
    leaves: true,
  });
  const clock = useClockShade();
  const picture = giftPicture({ images: ticket?.gift?.images });
  const status = String(ticket?.status);
  const header = (
    <View style={styles.header}>
      <DoveHeader headerText="Chi tiết sự kiện" backgroundColor="transparent" />
    </View>
  );
  return (
    <DoveBackground>
      {ticket ? (
        <ScrollView
          {...clock.list}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.scroll}
        >
          <View style={styles.picture}>
            <ErrorableImage source={picture} width={WIDTH} ratio={1.6} />
          </View>
          {/* It scrolls with the picture: on the white below, nobody could read it. */}
          {header}
          <View style={[styles.panel, { backgroundColor: colors.backgroundSecondary1 }]}>
            {status === '0' && <Open ticket={ticket} />}
            {status === '1' && <Checked ticket={ticket} />}
            {ticket.gift?.note ? (
              <AppText center kind="secondaryS14" style={styles.note}>
                <LinkedText
                  onLink={(address) => NavigatorUtil.gotoDeepLink(address, 'page')}
                  linkStyle={{ color: Colors.azure }}
                >
                  {ticket.gift.note}
                </LinkedText>
              </AppText>
            ) : null}
            <FootPicture name="showCard" />
          </View>
        </ScrollView>
      ) : (
        <View style={styles.waiting}>{notice}</View>
      )}
      {ticket ? clock.shade : header}
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  scroll: { flexGrow: 1 },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  waiting: {
    flex: 1,
    marginTop: 100,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: '#FFFFFF',
  },
  // The header stands on it.
  picture: { minHeight: 120 },
  panel: {
    flexGrow: 1,
    marginTop: -20,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
  },
  sheet: { margin: 10, padding: 12, paddingBottom: 18, borderRadius: 18 },
  strip: {
    minHeight: 44,
    borderRadius: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
  },
  icon: { width: 22, height: 22 },
  // The drawing is as dark as the strip.
  light: { borderRadius: 6, backgroundColor: '#FFFFFF' },
  about: { marginTop: 14, marginBottom: 14 },
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 12,
    borderBottomWidth: 1,
  },
  value: { flex: 1, textAlign: 'right', lineHeight: 20, textWrap: 'balance' } as TextStyle,
  sponsors: { flexDirection: 'row', gap: 12, marginBottom: 24 },
  sponsor: { flex: 1, height: 52, borderRadius: 12, padding: 8 },
  logo: { width: '100%', height: '100%' },
  button: { marginTop: 16 },
  note: { marginHorizontal: 20, marginTop: 10, lineHeight: 20 },
});
