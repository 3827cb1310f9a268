import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import type { Received } from './received';

function open({ opens, id }: Received) {
  if (opens === 'gift') NavigatorUtil.navigate('DoveDetailGiftScreen', { transactionId: id });
  if (opens === 'voucher')
    NavigatorUtil.navigate('CommunityDetailExchangedGiftScreen', { rewardHistoryId: id });
  if (opens === 'coupon')
    NavigatorUtil.navigate('CommunitySNBDetailExchangedGiftScreen', { rewardHistoryId: id });
}

export const RECEIVED_HEIGHT = 80;

/** Something that the contest has given to the student. */
function ReceivedRow({ row }: { row: Received }) {
  const { colors } = useAppTheme();
  const { name, about, picture, until, opens } = row;
  return (
    <TouchableOpacity
      accessibilityRole={opens ? 'button' : undefined}
      accessibilityLabel={[name, about, until && `HSD: ${until}`].filter(Boolean).join(', ')}
      disabled={!opens}
      style={[plate(colors), styles.row]}
      onPress={() => open(row)}
    >
      <View style={[styles.picture, { backgroundColor: colors.doveSecondaryButtonBg }]}>
        <CachedImage source={picture} contentFit="cover" style={styles.fill} />
      </View>
      <View style={styles.words}>
        <AppText kind="titleS14" numberOfLines={2} style={styles.name}>
          {name}
        </AppText>
        {about ? (
          <AppText kind="primaryS12" color="secondaryText" numberOfLines={1}>
            {about}
          </AppText>
        ) : null}
        {until ? <AppText kind="primaryS12" color="secondaryText">{`HSD: ${until}`}</AppText> : null}
      </View>
    </TouchableOpacity>
  );
}
export const drawReceived = (row: Received) => <ReceivedRow row={row} />;

const styles = StyleSheet.create({
  row: { minHeight: RECEIVED_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: {
    width: RECEIVED_HEIGHT,
    height: '100%',
    borderTopLeftRadius: 10,
    borderBottomLeftRadius: 10,
    overflow: 'hidden',
  },
  fill: { width: '100%', height: '100%' },
  words: { flex: 1, gap: 2, paddingVertical: 8, paddingRight: 12 },
  name: { lineHeight: 20 },
});
