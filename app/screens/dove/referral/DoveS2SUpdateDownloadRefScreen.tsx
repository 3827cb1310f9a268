import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useBusy } from '@/hooks/useBusy';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { keyboard } from '@/platform/keyboard';
import { sendForSure } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';
import { Toast } from '@/services/Toast';
import DoveBannerButton from '@/shared/components/buttons/DoveBannerButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import Portrait from '@/shared/components/chat/Portrait';
import { showDoveResponseDialog } from '@/shared/components/dialog/dialogs';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import Awaited from '@/shared/components/layout/Awaited';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import FootPicture from '@/shared/components/layout/FootPicture';
import AppText from '@/shared/components/text/AppText';
import { useLogged } from '@/store/account/selectors';
import { DoveActions } from '@/store/dove/DoveSlice';
import { useS2SDownloadRefBanner } from '@/store/dove/season';
import { thunkGetS2SProfile, thunkUpdateS2SDownloadRef } from '@/store/dove/socialOperations';
import { refererOf, type S2SProfile } from '@/store/dove/socialRecords';
import { useAppDispatch } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import ErrorableImage from '@/theme/ErrorableImage';
import { paleButton } from '@/theme/night';
import { useAppTheme } from '@/theme/useAppTheme';
import { personName } from '@/utils/personName';
import ReferralGround from './parts/ReferralGround';
import { useReferral } from './useReferral';

/** Who brought the user here: asked once, then told. */
export default function DoveS2SUpdateDownloadRefScreen() {
  const { profile } = useReferral();
  const known = useKnown(thunkGetS2SProfile);
  const logged = useLogged();
  const referer = refererOf(profile);
  if (referer) return <Referrer {...referer} />;
  if (known.here || !logged) return <Question />;
  // A second answer would be refused: nobody is asked on a guess.
  return (
    <ReferralGround>
      <DoveHeader headerText="" backgroundColor="transparent" />
      <Awaited waits={[known]} what="người giới thiệu của bạn" />
    </ReferralGround>
  );
}

const KEY = 'referral/referer';

function Question() {
  const dispatch = useAppDispatch();
  const { images } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const busy = useBusy(KEY);
  const [code, setCode] = useState('');

  const send = async () => {
    keyboard.dismiss();
    const outcome = await sendForSure({
      key: KEY,
      wish: code,
      spends: true,
      send: () => dispatch(thunkUpdateS2SDownloadRef({ ref: code })).unwrap(),
      ask: () => dispatch(thunkGetS2SProfile()).unwrap(),
      isDone: ({ data }) => Boolean(refererOf(data)),
      again: () => void send(),
      what: 'lưu người giới thiệu',
    });
    if (outcome.is === 'refused') tellUntold(outcome.reply);
    if (outcome.is === 'earlier') Toast.show('Bạn đã nhập mã của người này từ lần trước rồi');
    if (outcome.is !== 'done') return;
    showDoveResponseDialog({
      type: 'success',
      title: 'Thành công',
      messageText: 'Người đó thật toẹt vừi khi giới thiệu bạn tới Velkor',
      dismissable: false,
      confirmText: 'Tiếp tục',
    });
  };
  const skip = () => {
    NavigatorUtil.goBack();
    dispatch(DoveActions.setShowDownloadRefScreen(true));
  };

  return (
    <ReferralGround>
      <Pressable
        accessible={false}
        style={[styles.question, { paddingTop: top + 12, paddingBottom: bottom + 20 }]}
        onPress={keyboard.dismiss}
      >
        <DovePrimaryButton
          {...paleButton}
          title="Bỏ qua"
          width={88}
          height={34}
          style={styles.skip}
          onPress={skip}
        />
        <AppText color="#FFFFFF" center style={styles.lead}>
          Người giới thiệu bạn là...
        </AppText>
        <AppText accessibilityRole="header" kind="titleS24" color="#FFFFFF" center style={styles.ask}>
          Nhập mã người giới thiệu bạn nếu có nha!
        </AppText>
        <DoveCustomTextInput
          placeholder="Nhập mã người giới thiệu"
          value={code}
          heightInput={44}
          editable={!busy}
          onChangeText={setCode}
          onClear={() => setCode('')}
        />
        <View style={styles.picture}>
          <GivesWay>
            <ErrorableImage source={images.imgDoveS2SDownloadRefScreenBanner} width={Const.fullScreenWidth} />
          </GivesWay>
        </View>
        <DovePrimaryButton title="Tiếp tục" delta={4} disabled={!code} busy={busy} onPress={send} />
      </Pressable>
    </ReferralGround>
  );
}

function Referrer({ avatar, nickname, fullname }: NonNullable<S2SProfile['referer']>) {
  const { images } = useAppTheme();
  const banner = useS2SDownloadRefBanner();
  return (
    <DoveBackground>
      <DoveHeader headerText="Người giới thiệu bạn" backgroundColor="transparent" />
      <View style={styles.panel}>
        <DaySheet>
          <AppText kind="titleS20" center style={styles.name}>
            {personName(nickname, fullname)}
          </AppText>
          {banner ? (
            <DoveBannerButton
              accessibilityLabel="Mời bạn bè, cùng nhận quà"
              banner={{ uri: banner }}
              width={Const.fullScreenWidth - 40}
              borderRadius={20}
              bgColor="transparent"
              shadowColor="transparent"
              style={styles.banner}
              onPress={() => NavigatorUtil.navigate('DoveS2SScreen')}
            />
          ) : null}
          <FootPicture name="letter" />
        </DaySheet>
        <Portrait uri={avatar || images.dove_img_default_avatar} size={FACE} style={styles.face} />
      </View>
    </DoveBackground>
  );
}

const FACE = 120;

const styles = StyleSheet.create({
  question: { flex: 1, paddingHorizontal: 20 },
  skip: { alignSelf: 'flex-end' },
  lead: { marginTop: 24 },
  ask: { marginTop: 8, marginBottom: 24, lineHeight: 32 },
  picture: { flex: 1, minHeight: 12, justifyContent: 'center', marginHorizontal: -20, overflow: 'hidden' },
  panel: { flex: 1, marginTop: 70 },
  face: { position: 'absolute', top: -FACE / 2, alignSelf: 'center' },
  name: { marginTop: FACE / 2 + 12, marginHorizontal: 20 },
  banner: { marginTop: 32, marginHorizontal: 20 },
});
