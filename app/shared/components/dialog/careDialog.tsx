import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { openAddress } from '@/platform/openAddress';
import { appBridge } from '@/services/appBridge';
import { useConfig } from '@/store/app/selectors';
import PlateButton from '@/shared/components/buttons/PlateButton';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import AppText from '../text/AppText';
import { hideDoveConfirmDialog, showDoveNotificationDialog } from './dialogs';

interface LineProps {
  icon: ImageSourcePropType;
  title: string;
  number?: string;
  onPress: () => void;
}

function Line({ icon, title, number, onPress }: LineProps) {
  const { colors } = useAppTheme();
  return (
    <PlateButton
      accessibilityLabel={[title.trim(), number].filter(Boolean).join(' ')}
      style={[plate(colors), styles.line]}
      onPress={onPress}
    >
      <Image source={icon} resizeMode="contain" style={styles.icon} />
      <View style={styles.words}>
        <AppText center kind={number ? 'primary' : 'titleS14'}>
          {title.trim()}
        </AppText>
        {number ? (
          <AppText center kind="title" color="primaryDarkBg">
            {number}
          </AppText>
        ) : null}
      </View>
    </PlateButton>
  );
}

/** The configuration may name no number. */
function Hotline({ number, ...line }: Pick<LineProps, 'icon' | 'title'> & { number: unknown }) {
  if (!number) return null;
  return <Line {...line} number={String(number)} onPress={() => openAddress(`tel:${String(number)}`)} />;
}

/** The assistant answers at once, people when they are called. */
function CareLines() {
  const { icons } = useAppTheme();
  const { velkorHotline, ospHotline } = useConfig();
  return (
    <View style={styles.lines}>
      <Line
        icon={icons.icDovePakoAi}
        title={t('Pako AI')}
        onPress={() => {
          hideDoveConfirmDialog();
          appBridge.NavigatorUtil?.openPakoAI();
        }}
      />
      <Hotline icon={icons.icDoveHotline} title={t('guest_support')} number={velkorHotline} />
      <Hotline icon={icons.icDoveSupport} title={t('buy_sim_support')} number={ospHotline} />
    </View>
  );
}

/** Who helps. The dialog stays open behind the phone's dialler. */
export const showCareDialog = () =>
  showDoveNotificationDialog({ title: t('hotline'), message: <CareLines />, dismissable: true });

const styles = StyleSheet.create({
  lines: { width: Const.fullScreenWidth - 80, gap: 12 },
  line: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  icon: { width: 32, height: 32 },
  // The words stand in the middle of the whole line.
  words: { flex: 1, marginRight: 32 },
});
