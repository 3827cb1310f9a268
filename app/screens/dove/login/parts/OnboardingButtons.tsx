import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DoveBannerButton from '@/shared/components/buttons/DoveBannerButton';
import { showPopup } from '@/shared/components/popup/GlobalPopupRef';
import { useConfig } from '@/store/app/selectors';
import { onboardingButtonsOf, type OnboardingButton } from './onboardingButtonsOf';

const follow = ({ type, deeplink, popupBanner }: OnboardingButton) => {
  if (type === 'deeplink' && deeplink) NavigatorUtil.gotoDeepLink(deeplink);
  if (type === 'popup') showPopup({ banner: { linkClickBanner: deeplink, popupBanner } });
};

/** Banners that the configuration puts under the form. */
export default function OnboardingButtons() {
  const buttons = onboardingButtonsOf(useConfig().onboardingButtons);
  if (!buttons.length) return null;
  return (
    <View style={styles.list}>
      {buttons.map((button) => (
        <DoveBannerButton
          key={`${button.bgImage} ${button.deeplink}`}
          width={Const.fullScreenWidth - 60}
          borderRadius={16}
          banner={{ uri: button.bgImage }}
          shadowColor={button.shadowColor}
          accessibilityLabel="Xem ưu đãi"
          onPress={() => follow(button)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 12 } });
