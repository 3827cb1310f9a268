import { StyleSheet, TouchableOpacity, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useConfig } from '@/store/app/selectors';
import { face } from '@/theme/Font';

/** What the signature agrees to. A tap opens the document. */
export default function Terms({ isGift, onPress }: { isGift: boolean; onPress: () => void }) {
  const { activateSimContractText } = useConfig();
  const name = isGift ? 'Biên bản nhận quà' : String(activateSimContractText);
  const line = (text: string, end = '') => (
    <View style={styles.line}>
      <AppText kind="primaryH20">•</AppText>
      <AppText kind="primaryH20" style={styles.words}>
        {text}
        {end && (
          <AppText color="primaryShadow" style={styles.name}>
            {end}
          </AppText>
        )}
        {end && '.'}
      </AppText>
    </View>
  );
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} style={styles.block} onPress={onPress}>
      {line(`Các giấy tờ tôi cung cấp để ${isGift ? 'xác minh' : 'đăng ký'} chính chủ thuê bao là đúng.`)}
      {line('Tôi đã đọc và đồng ý với các điều khoản trong ', name)}
      {line('Các thông tin và chữ ký của bạn sẽ được tự động điền vào ', name)}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 6, marginLeft: 31, gap: 6 },
  line: { flexDirection: 'row', gap: 8 },
  words: { flex: 1 },
  name: { ...face('medium'), lineHeight: 20 },
});
