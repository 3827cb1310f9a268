/*
 * Lays out one long column of Dove controls with fixed sample props, so their looks can be
 * compared on a single page. Most of it is static, but some parts respond: a button toggles the
 * tooltip around it, two buttons open dialogs, and one navigates to another screen. Three buttons
 * write a shared status that the loading bar near the end reads, and the bar's completion callback
 * clears it again. The season bar and the passport card take their input from the store, and the
 * card is left out while there is no passport.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { Space10 } from '@/shared/components/layout/Space';
import { showDoveConfirmDialog, showDoveOTPDialog } from '@/shared/components/dialog/dialogs';
import DoveLayerButton from '../controls/DoveLayerButton';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePassport from '@/shared/components/mascot/DovePassport';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveSeasonProgress from '@/shared/components/progress/DoveSeasonProgress';
import DoveTabNavigateButton from '../controls/DoveTabNavigateButton';
import DoveTextInput from '@/shared/components/fields/DoveTextInput';
import DoveTooltip from '../controls/DoveTooltip';
import DoveBadge from '../controls/DoveBadge';
import DoveClosetItem from '../controls/DoveClosetItem';
import DoveCoinMissionItem from '../controls/DoveCoinMissionItem';
import DoveDayStreakMissionItem from '../controls/DoveDayStreakMissionItem';
import DovePassportRecommendActionItem from '../controls/DovePassportRecommendActionItem';
import DoveStreakMissionItem from '../controls/DoveStreakMissionItem';
import DoveLoadingBar from '../controls/DoveLoadingBar';
import { untyped } from '@/navigation/moves';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { useMyPassport, useSeason } from '@/store/dove/selectors';
import { useSeasonIcon } from '@/store/dove/season';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatVelkorPhone } from '@/utils/formatVelkorPhone';
import { sleep } from '@/utils/sleep';
import { seasonFraction } from './seasonFraction';

const nothing = () => {};
/**
 * Lives at module level because it needs nothing from the component, so each render passes the
 * same function to the button. The two options carry a title and a type but no handler, so
 * choosing either one runs no code from here. The \n in the message puts the second sentence on a
 * line of its own.
 */
const confirm = () =>
  showDoveConfirmDialog({
    title: 'Notice',
    message: 'This is a safe warning\nYou may dismiss me',
    options: [
      { title: 'OK', type: 'default' },
      { title: 'Cancel', type: 'cancel' },
    ],
  });
const askForCode = () =>
  showDoveOTPDialog({
    title: 'Notice',
    message: 'Type your otp',
    confirmTitle: 'Send',
    timeout: 60,
    // Takes no argument, so whatever was typed plays no part in the result. Being async, it hands
    // back a promise that stays pending until the sleep ends and then resolves with an empty
    // object, which leaves time to see how the dialog behaves while it waits for an answer.
    onConfirm: async () => {
      await sleep(1000);
      return {};
    },
  });

/**
 * All hooks run before the JSX is built and none sits behind a condition. Keep it so: the passport
 * card is conditional, and moving its selectors into that branch would change the hook order
 * between renders, which React does not allow.
 */
export default function DoveComponentShowcaseA() {
  const { colors, icons, images } = useAppTheme();
  // Toggled by the button that the tooltip itself wraps, so the first press shows it and the next
  // one hides it. No timer here closes it.
  const [tooltip, setTooltip] = useState(false);
  // Undefined until one of the three status buttons is pressed, and undefined again once the
  // loading bar reports that it is done. That reset matters: setting a state to the value it
  // already holds brings no update, so if 'start' were left in place after a finished run,
  // pressing Start again would change nothing.
  const [bar, setBar] = useState<'start' | 'pause' | 'restart'>();
  // May still be empty, which is why it goes through seasonFraction: without a start or an end
  // time the result is 0. For a season of 90 whole days with 30 of them gone, the progress is 30 /
  // 90, about 0.33.
  const season = useSeason();
  // Wrapped as { uri } only when there is an address. Otherwise the progress bar gets undefined as
  // its icon, not an image source with an empty address inside.
  const seasonIcon = useSeasonIcon();
  // Serves only as a switch for the passport card. The title on the card is fixed text and the
  // subtitle comes from the phone number, so no field of the passport is read here.
  const passport = useMyPassport();
  // Can be missing even when a passport exists, so the card passes '' to the formatter in that
  // case.
  const phone = useMyPhoneNumber();
  // Shared by the two "Press me" buttons and the three status buttons, and built inside the
  // component because the background colour comes from the theme. It is spread before the button's
  // own props, so a width or height written after it would win.
  const plate = { width: 100, height: 100, bgColor: colors.backgroundSecondary1 };
  return (
    <View>
      <DoveLayerButton
        {...plate}
        title="Press me"
        borderColor="green"
        onPress={() => untyped.navigate('TestMultipleSvgScreen')}
      />
      <Space10 />
      <DoveTooltip title="ouch!" width={200} height={50} show={tooltip}>
        <DoveLayerButton
          {...plate}
          title="Press me"
          borderColor="blue"
          delta={6}
          reverse
          icon={images.img_bank_5}
          onPress={() => setTooltip(!tooltip)}
        />
      </DoveTooltip>
      <Space10 />
      <DoveTextInput title="Type something" />
      <Space10 />
      <DovePrimaryButton title="Continue" onPress={nothing} />
      <Space10 />
      <DoveNegativeButton title="Cancel" onPress={nothing} />
      <Space10 />
      <DoveLayerButton title="Show confirm dialog" width={100} height={100} onPress={confirm} />
      <Space10 />
      <DoveLayerButton title="Show otp dialog" width={100} height={100} onPress={askForCode} />
      <Space10 />
      <View style={styles.row}>
        <DoveClosetItem
          icon={icons.icMascotLove}
          coin={100}
          focused
          title="Áo phi hành"
          style={styles.share}
        />
        <DoveClosetItem icon={icons.icMascotLove} coin={100} badge="Level 20" style={styles.share} />
        <DoveClosetItem
          icon={icons.icMascotLove}
          coin={100}
          focused
          locked
          badge="Level 20"
          style={styles.share}
        />
      </View>
      <Space10 />
      <View style={styles.row}>
        <DoveCoinMissionItem icon={icons.icHappyMascot} coin={100} title="Supreme" style={styles.share} />
        <DoveCoinMissionItem icon={icons.icHappyMascot} coin={100} style={styles.share} />
        <DoveCoinMissionItem icon={icons.icHappyMascot} coin={100} style={styles.share} />
      </View>
      <Space10 />
      <Space10 />
      <DovePassportRecommendActionItem
        title="Mua SIM Velkor nhận ngay hộ chiếu"
        content="Tha hộ tận hưởng các dịch vụ từ vũ trụ số Velkor"
        image={images.dove_img_default_avatar}
        imageWidth={150}
        actionTitle="Kich hoat SIM"
      />
      <View style={styles.row}>
        {[1, 2].map((one) => (
          <DoveStreakMissionItem
            key={one}
            title="Lam quen voi Pako"
            progress={0.75}
            rightSubTitle="3/4"
            icon={icons.icMascotLove}
            coin="+100"
            style={styles.share}
          />
        ))}
      </View>
      <DoveDayStreakMissionItem
        title="App checkin"
        streakTitle="4 days"
        coin="20"
        box="1"
        zorbit="10"
        style={{ backgroundColor: colors.backgroundPrimary, borderRadius: 20 }}
      />
      <Space10 />
      <View style={styles.row}>
        {[0.75, 0.75, undefined].map((progress, i) => (
          <DoveBadge
            key={i}
            icon={icons.icDurozMascot}
            title="Witch Huner"
            subTitle="Terminate 20 demons"
            borderWidth={6}
            width={(Const.fullScreenWidth - 56) / 3}
            progress={progress}
            style={styles.share}
          />
        ))}
      </View>
      <Space10 />
      <View style={styles.row}>
        {[1, 2].map((one) => (
          <DoveTabNavigateButton
            key={one}
            title="Home"
            titleStyle={{ color: colors.primary }}
            icon={icons.icDoveTabClan}
            bgColor={colors.tabIconActiveBg}
            shadowColor={colors.tabIconActiveShadow}
            onPress={nothing}
          />
        ))}
      </View>
      <Space10 />
      <DoveSeasonProgress
        title="You're in Earth"
        icon={seasonIcon ? { uri: seasonIcon } : undefined}
        progress={seasonFraction(season)}
      />
      <Space10 />
      {(['start', 'pause', 'restart'] as const).map((one) => (
        <DoveLayerButton
          key={one}
          {...plate}
          title={`${one[0].toUpperCase()}${one.slice(1)}`}
          borderColor="green"
          onPress={() => setBar(one)}
        />
      ))}
      <Space10 />
      {passport && (
        <DovePassport
          passportTitle="Hộ chiếu thường"
          subTitle={formatVelkorPhone(phone ?? '')}
          width={Const.fullScreenWidth - 40}
        />
      )}
      <Space10 />
      <DoveLoadingBar status={bar} duration={5000} onLoadDone={() => setBar(undefined)} />
      <Space10 />
    </View>
  );
}

/**
 * Children with share split a row equally after the gaps: three of them in a row 316 wide get (316
 * - 2 * 8) / 3 = 100 each. They use up the free space, so space-evenly shows only in a row whose
 * children do not grow, such as the two tab buttons.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', gap: 8 },
  share: { flex: 1 },
});
