import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { screen } from '@/platform/screen';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import ScreenContent from '@/shared/components/layout/ScreenContent';
import SignaturePad from '@/shared/components/signature/SignaturePad';
import SignLine from '@/shared/components/signature/SignLine';
import { eKYCActions } from '@/store/activation/actions';
import { useAppDispatch } from '@/store/hooks';
import { AppDimensions } from '@/theme/AppDimensions';
import { useAppTheme } from '@/theme/useAppTheme';

/** The phone lies on its side, so that a whole name has room. */
export default function DoveSignContractLandscapeScreen() {
  const dispatch = useAppDispatch();
  const { colors } = useAppTheme();
  const [signature, setSignature] = useState('');
  const [hasBegun, setBegun] = useState(false);

  useEffect(() => {
    screen.lock('landscape');
    return () => screen.lock('portrait');
  }, []);

  return (
    <View style={styles.screen}>
      <ScreenContent safe>
        <DoveHeader backgroundColor="transparent" leftIconColor="#000000" />
        <View style={[styles.box, { borderColor: colors.activeBtnBorder }]}>
          <SignaturePad onBegin={() => setBegun(true)} onChange={setSignature} />
          {!hasBegun && <SignLine words="Ký tên ở đây" />}
        </View>
        <View style={styles.foot}>
          <DovePrimaryButton
            delta={4}
            width={240}
            title="Hoàn thành"
            disabled={!signature}
            onPress={() => {
              dispatch(eKYCActions.setSignature(signature));
              NavigatorUtil.goBack();
            }}
          />
        </View>
      </ScreenContent>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  box: {
    flex: 1,
    marginHorizontal: AppDimensions.mainPadding,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: 20,
    overflow: 'hidden',
  },
  foot: { height: 100, alignItems: 'center', justifyContent: 'center' },
});
