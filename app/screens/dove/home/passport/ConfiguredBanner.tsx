import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DoveBannerButton from '@/shared/components/buttons/DoveBannerButton';
import { showPopup } from '@/shared/components/popup/GlobalPopupRef';
import { useConfig } from '@/store/app/selectors';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { CARD, SIDE } from '../parts/layout';
import TabSection from '../parts/TabSection';

interface Banner {
  type?: string;
  deeplink?: string;
  bannerImg?: string;
  title?: string;
  shadowColor?: string;
  popupBanner?: string;
}

/** A banner that the configuration brings. It follows its link, or shows a picture first. */
export default function ConfiguredBanner() {
  const { passportBanner } = useConfig() as { passportBanner?: unknown };
  if (!isJSONStringified(passportBanner)) return null;
  const banner = JSON.parse(passportBanner) as Banner;
  const { type, deeplink, bannerImg, title, shadowColor, popupBanner } = banner;
  const open = () => {
    if (type === 'deeplink') NavigatorUtil.gotoDeepLink(deeplink);
    else if (type === 'popup') showPopup({ banner: { linkClickBanner: deeplink, popupBanner } });
  };
  return (
    <TabSection title={title}>
      <DoveBannerButton
        accessibilityLabel={title || 'Ưu đãi'}
        banner={bannerImg ? { uri: bannerImg } : undefined}
        width={CARD}
        borderRadius={12}
        bgColor="transparent"
        shadowColor={shadowColor}
        style={{ marginHorizontal: SIDE }}
        onPress={open}
      />
    </TabSection>
  );
}
