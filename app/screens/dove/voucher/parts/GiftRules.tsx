import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import WebPage from '@/shared/components/web/WebPage';
import GiftText from '@/shared/vouchers/GiftText';
import { isUrl } from '@/utils/isUrl';
import { onMessageCT } from '@/utils/onMessageCT';

const follow = (address: string) => NavigatorUtil.gotoDeepLink(address, 'page');

/** The rules of a gift: a page, or a text. Their links lead on in the app. */
export default function GiftRules({ terms }: { terms?: string }) {
  // The page itself comes first, wherever it is sent on to.
  const stands = useRef(false);
  if (!isUrl(terms)) return <GiftText html={terms} onLink={follow} />;
  return (
    <WebPage
      title="Thể lệ"
      source={{ uri: terms!.trim() }}
      style={styles.page}
      onMessage={onMessageCT}
      onState={(state) => {
        stands.current = state === 'loaded';
      }}
      mayLoad={(address) => {
        if (!stands.current || !isUrl(address)) return true;
        follow(address);
        return false;
      }}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
