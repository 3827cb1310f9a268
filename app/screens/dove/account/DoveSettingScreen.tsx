import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { switchPresentation } from '@/navigation/switchPresentation';
import { callScreen } from '@/platform/callScreen';
import { device } from '@/platform/device';
import { launcherIcon } from '@/platform/launcherIcon';
import { whenSent } from '@/services/whenSent';
import DayPage from '@/shared/components/layout/DayPage';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import { useLogged, useMyUserInfo, useVelkorUser } from '@/store/account/selectors';
import { AppActions } from '@/store/app/AppSlice';
import {
  useConfig,
  useDoveVersion,
  useInReview,
  useShowDoveSwitchButton,
  useSwitch,
} from '@/store/app/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { isJSONStringified } from '@/utils/isJSONStringified';
import LauncherIconSheet, { LAUNCHER_ICONS } from './parts/LauncherIconSheet';
import SettingRow from './parts/SettingRow';
import { useBiometricSwitch } from './parts/useBiometricSwitch';

/** The promotion that floats over the home: an object in JSON, and none without its picture. */
function useFloatButton() {
  const { floatButton } = useConfig();
  if (!isJSONStringified(floatButton)) return null;
  const button = JSON.parse(floatButton) as { icon?: unknown; name?: unknown } | null;
  return button && typeof button.icon === 'string' && button.icon
    ? { icon: button.icon, name: typeof button.name === 'string' ? button.name : '' }
    : null;
}

/** What the user may switch: each row is there only for whom it concerns. */
export default function DoveSettingScreen() {
  const isSubscriber = useVelkorUser();
  const inReview = useInReview();
  return (
    <DayPage title={t('Settings')}>
      <ScrollPage picture="spanner" contentContainerStyle={styles.rows}>
        {isSubscriber && <LoginRows />}
        {!inReview && <FloatingRows />}
        {!inReview && <PresentationRow />}
        <CallRow />
        <IconRow />
      </ScrollPage>
    </DayPage>
  );
}

function LoginRows() {
  const { icons } = useAppTheme();
  const { hasPass } = useMyUserInfo();
  const hidesPassword = useSwitch('disablePassLogin');
  const { isOn, toggle } = useBiometricSwitch();
  const openPassword = () =>
    NavigatorUtil.checkLoggedUser(() =>
      NavigatorUtil.navigate(hasPass ? 'DoveChangePasswordScreen' : 'DoveSetPasswordScreen'),
    );
  return (
    <>
      {!hidesPassword && (
        <SettingRow
          arrow
          title={t(hasPass ? 'ChangePassword' : 'SetPassword')}
          icon={icons.icChangePass}
          onPress={openPassword}
        />
      )}
      <SettingRow
        title="Đăng nhập bằng Touch / Face ID"
        icon={icons.icFaceIdDove}
        value={isOn}
        onPress={toggle}
      />
    </>
  );
}

/** The two buttons that float over the tabs. */
function FloatingRows() {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const hasAssistant = useSwitch('pakoEnable');
  const promotion = useFloatButton();
  const { hideChatGPTThumb, hideFloatButton } = useAppSelector(({ app }) => app);
  return (
    <>
      {hasAssistant && (
        <SettingRow
          title="Hiện Pako AI"
          icon={icons.icDovePako}
          value={!hideChatGPTThumb}
          onPress={() => dispatch(AppActions.hideChatGPTThumb())}
        />
      )}
      {promotion && (
        <SettingRow
          title={`Hiện ${promotion.name}`}
          icon={{ uri: promotion.icon }}
          value={!hideFloatButton}
          onPress={() => dispatch(AppActions.hideFloatButton())}
        />
      )}
    </>
  );
}

function PresentationRow() {
  const { icons } = useAppTheme();
  const isGamified = useDoveVersion();
  const isForced = [useSwitch('forceDoveVersion'), useSwitch('forceOriginVersion')].some(Boolean);
  if (!useShowDoveSwitchButton() || isForced) return null;
  return (
    <SettingRow
      title={isGamified ? 'Chuyển vể phiên bản Velkor✨ cũ' : 'Chuyển sang phiên bản Velkor✨ mới'}
      icon={icons.ic_sync_velkor}
      onPress={() =>
        whenSent(() => switchPresentation(!isGamified), {
          warning: 'Đổi phiên bản thì bạn sẽ bị đăng xuất và mất:',
          goOn: 'Vẫn đổi',
        })
      }
    />
  );
}

/** Android asks its user whether an app may show calls as the phone does. */
function CallRow() {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const logged = useLogged();
  const isAsked = device.os === 'android';
  const [allowed, setAllowed] = useState(false);
  useEffect(() => {
    if (isAsked) void callScreen.isAllowed().then(setAllowed, () => setAllowed(false));
  }, [isAsked]);
  if (!logged || !isAsked || allowed) return null;
  const allow = async () => {
    const now = await callScreen.allow().catch(() => false);
    dispatch(AppActions.updateShowCallRequirePermission(now));
    setAllowed(now);
  };
  return (
    <SettingRow
      arrow
      title="Cho phép Velkor hiển thị cuộc gọi"
      icon={icons.icDovePhone}
      onPress={() => void allow()}
    />
  );
}

function IconRow() {
  const { icons } = useAppTheme();
  const [current, setCurrent] = useState<string>('Default');
  const [open, setOpen] = useState(false);
  useWhileOnTop(() => setCurrent(launcherIcon.current()));
  const known = LAUNCHER_ICONS.find((name) => name === current) ?? 'Default';
  return (
    <>
      <SettingRow
        arrow
        round
        title="Đổi icon ứng dụng"
        icon={icons[`icDoveAppIcon_${known}`]}
        onPress={() => setOpen(true)}
      />
      {open && (
        <LauncherIconSheet
          current={current}
          onClose={() => setOpen(false)}
          onPick={(name) => {
            setCurrent(name);
            // What the phone refuses shows at the next visit.
            void launcherIcon.change(name === 'Default' ? undefined : name).catch(() => {});
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ rows: { gap: 14 } });
