import { Image, StyleSheet, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { CardType, EKYCActions, start_eKYC } from '@/services/identity/startCapture';
import { mayUse } from '@/services/pickPhoto';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PhotoRules from '@/shared/components/identity/PhotoRules';
import DayPage from '@/shared/components/layout/DayPage';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import { eKYCActions } from '@/store/activation/actions';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';

/** The first step of bringing the subscriber's personal information up to date: which document. */
export default function DoveEkycScreen() {
  const { icons } = useAppTheme();
  const dispatch = useAppDispatch();

  const start = async () => {
    if (!(await mayUse('camera'))) return;
    // Another update begins, with no earlier card, face or signature.
    dispatch(eKYCActions.setEkycInfo({}));
    dispatch(eKYCActions.setSignature(null));
    dispatch(eKYCActions.setSignatureUrl(null));
    start_eKYC(CardType.CCCDAUTO, EKYCActions.UpdateInfomation);
  };

  return (
    <DayPage title="Thông tin cá nhân">
      <ScrollPage picture="showCard" contentContainerStyle={styles.content}>
        <PhotoRules />
        <SectionTitle>Bạn vui lòng chọn loại giấy tờ giúp Velkor nhé</SectionTitle>
        <DovePrimaryButton
          height={90}
          borderRadius={12}
          delta={4}
          style={styles.choice}
          accessibilityLabel="Căn cước công dân / Chứng minh thư nhân dân"
          // Nobody photographs their card for an account that isn't there.
          onPress={() => NavigatorUtil.checkLoggedUser(() => void start())}
        >
          <View style={styles.card}>
            <Image source={icons.icIdCard} resizeMode="contain" style={styles.icon} />
            <AppText kind="titleS14" center style={styles.name}>
              {'Căn cước công dân / \n Chứng minh thư nhân dân'}
            </AppText>
          </View>
        </DovePrimaryButton>
      </ScrollPage>
    </DayPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 0 },
  choice: { marginTop: 4 },
  card: {
    position: 'absolute',
    inset: 2,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  icon: { width: 40, height: 40, marginTop: -6 },
  name: { lineHeight: 20 },
});
