import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useReturn } from '@/hooks/useReturn';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { useUnderWay } from '@/navigation/underWay';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import FormPage from '@/shared/components/layout/FormPage';
import type { FootPictureName } from '@/shared/components/layout/FootPicture';
import AppText from '@/shared/components/text/AppText';
import { untilWhen } from '@/store/packages/changePackage';
import type { PackageSwitch } from '@/store/packages/PackageSwitch';
import {
  cancelOldPackage,
  registerNewPackage,
  useSwitchState,
  type SwitchState,
} from '@/store/packages/switchPackage';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { keepEnd } from '@/utils/keepEnd';
import { priceText } from '@/utils/priceText';
import { vietnamNow } from '@/utils/vietnamTime';
import SwitchStep, { Bold, type Mark } from './parts/SwitchStep';

const UNCLEAR = ': chưa rõ kết quả. Bạn bấm Kiểm tra lại nhé!';
const UNITS = { 1: 'hour', 2: 'day', 3: 'month' } as const;

/** Until when the new package holds: by Vietnam's clocks, as the server writes it. */
const fromNowOn = ({ efficiency, efficiencyType }: PackageSwitch['newPackage']) =>
  dayjs(vietnamNow())
    .add(Number(efficiency) || 0, UNITS[Number(efficiencyType) as 1 | 2 | 3] ?? 'day')
    .format('DD/MM/YYYY HH:mm:ss');

/** What stands in the circles of both steps. */
function marksOf({ step, cancelled, registered, busy }: SwitchState): [Mark, Mark] {
  const done = { success: 'done', failed: 'failed', unclear: 'number' } as const;
  const first = step === 0 && busy ? 'busy' : cancelled ? done[cancelled] : 'number';
  const second = step === 0 ? 'waiting' : busy ? 'busy' : registered ? done[registered] : 'number';
  return [first, second];
}

interface Next {
  picture: FootPictureName;
  title?: string;
  run?: (what: PackageSwitch) => Promise<void>;
}

/** What comes next: its picture and its button. */
function nextOf({ cancelled, registered }: SwitchState, code: string): Next {
  if (registered === 'success') return { picture: 'packageChanged' };
  if (registered === 'failed')
    return { picture: 'packageLacking', title: 'Thử lại', run: registerNewPackage };
  const unclear = { picture: 'changePackage', title: 'Kiểm tra lại' } as const;
  if (registered === 'unclear') return { ...unclear, run: registerNewPackage };
  if (cancelled === 'unclear') return { ...unclear, run: cancelOldPackage };
  if (cancelled === 'success')
    return {
      picture: 'changePackage',
      title: `Đăng ký gói ${code}`,
      run: registerNewPackage,
    };
  if (cancelled === 'failed')
    return { picture: 'packageKept', title: 'Thử lại', run: cancelOldPackage } as const;
  return {
    picture: 'changePackage',
    title: 'Huỷ gói cũ và đăng ký gói mới',
    run: cancelOldPackage,
  };
}

/**
 * Who comes back, from another screen or another app, may have another package by now, or find another price: the page
 * that opened this one asks the server. What is running is waited for.
 */
function useLeaveOnReturn({ busy, registered }: SwitchState) {
  const later = useLaterMove();
  const [isBack, setBack] = useState(false);
  useReturn(() => setBack(true));
  const isOver = isBack && !busy && registered !== 'success';
  useEffect(() => {
    if (!isOver) return;
    later(() => NavigatorUtil.goBack());
  }, [isOver, later]);
}

const REST = 600;

/**
 * The button of the second step takes the place of the first one's, and it costs: for a moment it takes no tap that was
 * still meant for that.
 */
function useRested({ step }: SwitchState) {
  const [rested, setRested] = useState(step);
  useEffect(() => {
    const timer = setTimeout(() => setRested(step), REST);
    return () => clearTimeout(timer);
  }, [step]);
  return rested === step;
}

/** One package in the place of another: the old one is cancelled, then the new one registered. */
export default function DoveStepRegisterPackageScreen({
  route,
}: ScreenProps<'DoveStepRegisterPackageScreen'>) {
  const { oldPackage, newPackage } = route.params;
  const { colors } = useAppTheme();
  const state = useSwitchState(route.params);
  const { cancelled, registered, busy } = state;
  useUnderWay(busy);
  useLeaveOnReturn(state);
  const isRested = useRested(state);
  const { packageCode: old, expireTime } = oldPackage;
  const { code } = newPackage;
  const price = `${priceText(newPackage.price)}/${newPackage.efficiency_text ?? ''}`;
  const [first, second] = marksOf(state);
  const next = nextOf(state, code);
  const hasFailed = cancelled === 'failed' || registered === 'failed';

  const oldNamed = (
    <>
      Gói cước <Bold>{old}</Bold>
      {untilWhen(expireTime)}
    </>
  );
  const newNamed = (
    <>
      Gói cước <Bold>{code}</Bold> giá gói <Bold>{price}</Bold>
    </>
  );

  return (
    <FormPage
      title="Đăng ký gói cước"
      picture={next.picture}
      contentStyle={styles.content}
      foot={
        <>
          {next.run && (
            <DovePrimaryButton
              delta={4}
              title={next.title}
              busy={busy || !isRested}
              onPress={() => void next.run?.(route.params)}
            />
          )}
          <DoveNegativeButton
            delta={4}
            title="Quay lại"
            disabled={busy && registered !== 'success'}
            onPress={() => NavigatorUtil.goBack()}
          />
        </>
      }
    >
      <AppText even kind="primaryH20">
        Bạn muốn yêu cầu đăng ký gói cước <Bold>{code}</Bold> với giá <Bold>{price}.</Bold>
        {keepEnd(' Hãy thực hiện các bước sau :')}
      </AppText>
      <View
        style={[
          plate(colors, hasFailed ? { chosen: true, rim: colors.darkRed, edge: colors.darkRed } : {}),
          styles.card,
        ]}
      >
        <SwitchStep
          number={1}
          mark={first}
          title={
            cancelled === 'success'
              ? 'Huỷ gói cước thành công'
              : cancelled === 'failed'
                ? 'Huỷ gói cước thất bại'
                : 'Huỷ gói cước đang sử dụng'
          }
          failed={cancelled === 'failed'}
          next={`Đăng ký gói ${code}`}
        >
          {oldNamed}
          {cancelled === 'success'
            ? ' đã huỷ thành công.'
            : cancelled === 'failed'
              ? ' đã bị huỷ thất bại. Lý do hệ thống lỗi. Bạn vui lòng thử lại !'
              : cancelled === 'unclear'
                ? UNCLEAR
                : ` sẽ bị huỷ. Lưu lượng còn lại của gói ${old} sẽ KHÔNG được bảo lưu`}
        </SwitchStep>
        <SwitchStep
          number={2}
          mark={second}
          title={`Đăng ký gói ${code}${registered === 'success' ? ' thành công' : registered === 'failed' ? ' thất bại' : ''}`}
          failed={registered === 'failed'}
        >
          {newNamed}
          {registered === 'success'
            ? ` đã được đăng ký thành công. Hiệu lực đến ${fromNowOn(newPackage)}.`
            : registered === 'failed'
              ? ' đăng ký thất bại. Lý do hệ thống lỗi. Bạn vui lòng thử lại !'
              : registered === 'unclear'
                ? UNCLEAR
                : ' sẽ được kích hoạt ngay!.'}
        </SwitchStep>
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 20, gap: 12 },
  card: { padding: 16, borderRadius: 20 },
});
