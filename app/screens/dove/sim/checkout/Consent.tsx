import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { keyboard } from '@/platform/keyboard';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import AppText from '@/shared/components/text/AppText';
import LinkWords from '@/shared/components/text/LinkWords';
import { readConfig } from '@/store/app/readConfig';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  agreed: boolean;
  disabled: boolean;
  onChange: (agreed: boolean) => void;
}

const openTerms = () =>
  NavigatorUtil.gotoDoveWebViewScreen({
    title: t('dieu_kien_thanh_toan_title'),
    url: String(readConfig().dieu_kien_thanh_toan),
  });

/** The terms of payment and the order as it stands: one frame, since both sentences belong to one tick. */
export default function Consent({ agreed, disabled, onChange }: Props) {
  const { colors } = useAppTheme();
  return (
    <View style={styles.apart}>
      <CheckBoxText
        checked={agreed}
        disabled={disabled}
        style={[plate(colors, { chosen: agreed }), styles.frame]}
        text={
          <AppText kind="secondary18" color="primaryText">
            {`${t('I agree with')} `}
            <LinkWords kind="secondary18" onPress={openTerms}>
              {t('dieu_kien_thanh_toan')}
            </LinkWords>
            {` ${t('of Velkor')}\n\n${t('i_had_double_check_order')}`}
          </AppText>
        }
        onValueChange={(on) => {
          keyboard.dismiss();
          onChange(on);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  apart: { marginVertical: 20 },
  frame: { paddingVertical: 12, paddingHorizontal: 10 },
});
