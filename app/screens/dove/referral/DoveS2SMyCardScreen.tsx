import { ActivityIndicator, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useBusy } from '@/hooks/useBusy';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { writeCacheFile } from '@/platform/cacheFile';
import { Toast } from '@/services/Toast';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import QrCode from '@/shared/components/codes/QrCode';
import { qrPng } from '@/shared/components/codes/qrSquares';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import NightCard from '@/shared/components/layout/NightCard';
import AppText from '@/shared/components/text/AppText';
import { useEnv } from '@/store/app/selectors';
import { useS2SEditRefBanner } from '@/store/dove/season';
import ErrorableImage from '@/theme/ErrorableImage';
import { glass, NOTE, paleButton } from '@/theme/night';
import { useAppTheme } from '@/theme/useAppTheme';
import { once } from '@/utils/once';
import { parseBoolean } from '@/utils/parseBoolean';
import { saveMedia } from '@/utils/saveMedia';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import ReferralGround from './parts/ReferralGround';
import { personalLink } from './referral';
import { myLink, shareLink, useReferral } from './useReferral';

const SAVING = 'referral/card';

const save = () =>
  once(SAVING, async () => {
    try {
      const file = await writeCacheFile('s2s-card.png', qrPng(myLink()), 'image/png');
      // Nothing comes back when the user keeps their pictures to themselves.
      if (await saveMedia(file, 'photo')) Toast.show('Đã lưu ảnh');
    } catch {
      Toast.show('Chưa lưu được ảnh, bạn thử lại nhé');
    }
  });

/** The user's link as a code that a friend's camera reads. */
export default function DoveS2SMyCardScreen() {
  const { images } = useAppTheme();
  const { profile, code, status, load } = useReferral();
  const env = useEnv();
  const saving = useBusy(SAVING);
  const isFixed = parseBoolean(profile?.refEdit);

  return (
    <ReferralGround>
      <DoveHeader headerText="Card của tui" backgroundColor="transparent" />
      <ScrollPage picture="fire">
        <NightCard colors={GROUND} edge="#150E5E" style={styles.card}>
          <Image source={images.imgDoveS2SMyCardBg} resizeMode="contain" style={styles.frame} />
          <View style={styles.code}>
            {status === 'known' && <QrCode value={personalLink(code, env)} size={160} color="#10186B" />}
          </View>
          {status === 'failed' ? (
            <NotLoaded what="mã giới thiệu của bạn" again={load} />
          ) : status === 'loading' ? (
            <ActivityIndicator accessibilityLabel="Đang tải" color="#FFFFFF" style={styles.words} />
          ) : isFixed ? (
            <View style={styles.words}>
              <AppText color={NOTE} center>
                Quét và gia nhập Velkor cùng
              </AppText>
              <AppText kind="titleS24" color="#FFFFFF" center style={styles.own}>
                {code}
              </AppText>
            </View>
          ) : (
            <EditableCode code={code} />
          )}
          <View style={styles.buttons}>
            <DovePrimaryButton
              {...paleButton}
              title="Lưu ảnh"
              delta={3}
              width={HALF}
              busy={saving}
              disabled={status !== 'known'}
              onPress={save}
            />
            <DovePrimaryButton
              title="Chia sẻ"
              width={HALF}
              delta={3}
              disabled={status !== 'known'}
              onPress={() => shareLink(myLink())}
            />
          </View>
        </NightCard>
      </ScrollPage>
    </ReferralGround>
  );
}

function EditableCode({ code }: { code: string }) {
  const { icons } = useAppTheme();
  const banner = useS2SEditRefBanner();
  return (
    <>
      <AppText color={NOTE} center>
        Quét và gia nhập Velkor cùng tui!
      </AppText>
      <View style={styles.edit}>
        <AppText color="#FFFFFF">Mã giới thiệu</AppText>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`Đổi mã giới thiệu ${code}`}
          style={[glass, styles.row]}
          onPress={() => NavigatorUtil.navigate('DoveS2SEditRefScreen')}
        >
          <AppText kind="titleS16" color="#FFFFFF" numberOfLines={1} style={styles.shown}>
            {code}
          </AppText>
          <Image source={icons.icEdit} style={styles.pencil} />
        </TouchableOpacity>
        <ErrorableImage source={banner} width={Const.fullScreenWidth - 64} />
      </View>
    </>
  );
}

const GROUND = ['#3A2BB8', '#5A2FC0', '#8E2F9E'] as const;
const WIDTH = Const.fullScreenWidth - 40;
const HALF = (Const.fullScreenWidth - 76) / 2;

const styles = StyleSheet.create({
  card: {
    minHeight: 374,
    paddingTop: 50,
    paddingHorizontal: 12,
    paddingBottom: 16,
    gap: 24,
  },
  frame: { position: 'absolute', top: 0, left: 0, width: WIDTH, height: (WIDTH * 250) / 335 },
  // Dark on white: many readers know no other codes.
  code: {
    width: 188,
    height: 188,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: -14,
    borderRadius: 22,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.4)',
    backgroundColor: '#FFFFFF',
  },
  words: { gap: 8 },
  own: { fontSize: 28, lineHeight: 36 },
  edit: { gap: 8 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 14,
    paddingHorizontal: 16,
    marginBottom: 8,
  },
  shown: { flex: 1 },
  pencil: { width: 24, height: 24, tintColor: '#FFFFFF' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
});
