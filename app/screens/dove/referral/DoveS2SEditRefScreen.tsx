import { StyleSheet, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import SheetPanel from '@/shared/components/dialog/SheetPanel';
import AboveKeyboard from '@/shared/components/layout/AboveKeyboard';
import AppText from '@/shared/components/text/AppText';
import { useEnv } from '@/store/app/selectors';
import { glass } from '@/theme/night';
import { parseBoolean } from '@/utils/parseBoolean';
import CodeEditor from './parts/CodeEditor';
import { SHEET } from './parts/colors';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import ShareTargets from './parts/ShareTargets';
import { shownLink } from './referral';
import { copyLink, myLink, useReferral } from './useReferral';

/** The user's link, and the code in it. */
export default function DoveS2SEditRefScreen() {
  const { profile, code, status, load } = useReferral();
  const env = useEnv();
  const isFixed = parseBoolean(profile?.refEdit);

  return (
    <AboveKeyboard style={styles.screen}>
      <SheetPanel title="Link của tui" night={SHEET} onClose={() => NavigatorUtil.goBack()}>
        {status === 'failed' ? (
          <NotLoaded what="mã giới thiệu của bạn" again={load} />
        ) : isFixed ? (
          <View style={styles.block}>
            <View style={[glass, styles.link]}>
              <AppText selectable kind="titleS14" color="#FFFFFF" center>
                {shownLink(code, env)}
              </AppText>
            </View>
            <DovePrimaryButton
              title="Sao chép link giới thiệu"
              height={38}
              delta={3}
              onPress={() => copyLink(myLink())}
            />
          </View>
        ) : (
          <CodeEditor code={code} waits={status === 'loading'} />
        )}
        {status === 'known' && <ShareTargets />}
      </SheetPanel>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.4)' },
  block: { gap: 16 },
  link: { minHeight: 48, justifyContent: 'center', borderRadius: 14, padding: 12 },
});
