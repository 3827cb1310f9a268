import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveCaptchaInput from '@/shared/components/fields/DoveCaptchaInput';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import MainBar from '@/shared/components/layout/MainBar';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { withoutBlanks } from '@/utils/withoutBlanks';
import ScratchCardPicture from './ScratchCardPicture';
import type { useScratchCard } from './useScratchCard';

interface Props {
  card: ReturnType<typeof useScratchCard>;
  /** Stands in the captcha's place while none is needed. */
  children?: ReactNode;
}

/** The code of a scratch card, typed or scanned, for one's own number. */
export default function ScratchCardForm({ card, children }: Props) {
  const { colors, icons } = useAppTheme();
  return (
    <ScrollPage
      picture={Boolean(children) && 'headset'}
      contentContainerStyle={styles.content}
      bar={
        <MainBar>
          <DovePrimaryButton height={45} delta={4} title={t('Nạp thẻ')} onPress={card.submit} />
        </MainBar>
      }
    >
      <DoveCustomTextInput
        title={t('top_up_for_number')}
        placeholder={t('top_up_input_phone')}
        isNumber
        editable={false}
        value={card.phone}
        suffixIcon={icons.icLock}
      />
      <View style={styles.code}>
        <DoveCustomTextInput
          type="QRCode"
          title={t('top_up_info_card')}
          placeholder={t('top_up_card_number')}
          isNumber
          value={card.code}
          borColor={card.missing ? colors.error01 : undefined}
          onChangeText={(code) => card.type(withoutBlanks(code))}
          onClear={() => card.type('')}
          onActionDone={({ data }) => card.takeScan(data)}
        />
        <View style={styles.operator}>
          <AppText color="secondaryText">Mã thẻ cào của </AppText>
          <Image source={icons.icCorvanetLogo} resizeMode="contain" style={styles.logo} />
        </View>
      </View>
      {card.captcha ? (
        <DoveCaptchaInput
          {...card.captcha}
          title={t('Confirm code')}
          placeholder={t('input_confirm_code')}
          heightImage={100}
        />
      ) : (
        children
      )}
      {!children && <ScratchCardPicture code={card.code} />}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24 },
  code: { gap: 14 },
  operator: { flexDirection: 'row', alignItems: 'center' },
  logo: { width: 62, height: 16 },
});
