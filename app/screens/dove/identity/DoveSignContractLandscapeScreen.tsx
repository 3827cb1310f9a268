import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { screen } from '@/platform/screen';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import FootPicture from '@/shared/components/layout/FootPicture';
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
  // An iPhone whose rotation is locked turns the page, but still says that its window stands upright.
  const [{ width, height }, setRoom] = useState<{ width: number; height: number }>(useWindowDimensions());
  // Browsers can't be turned: there the sheet is as wide as a name, and no page high.
  const isUpright = height > width;
  const [signature, setSignature] = useState('');
  const [hasBegun, setBegun] = useState(false);

  useEffect(() => {
    screen.lock('landscape');
    return () => screen.lock('portrait');
  }, []);

  return (
    <View style={styles.screen} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
      <ScreenContent safe>
        <DoveHeader backgroundColor="transparent" leftIconColor="#000000" />
        <View
          style={[
            styles.box,
            isUpright && [styles.upright, { height: height / 2 }],
            { borderColor: colors.activeBtnBorder },
          ]}
        >
          <SignaturePad onBegin={() => setBegun(true)} onChange={setSignature} />
          {!hasBegun && <SignLine words="Ký tên ở đây" />}
        </View>
        <View style={styles.foot}>
          <DovePrimaryButton
            delta={4}
            width={isUpright ? width - 2 * AppDimensions.mainPadding : 240}
            title="Hoàn thành"
            disabled={!signature}
            onPress={() => {
              dispatch(eKYCActions.setSignature(signature));
              NavigatorUtil.goBack();
            }}
          />
        </View>
        {isUpright && (
          <View style={styles.pako}>
            <FootPicture name="sign" />
          </View>
        )}
      </ScreenContent>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  box: {
    flex: 1,
    marginHorizontal: 3 * AppDimensions.mainPadding,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: 20,
    overflow: 'hidden',
  },
  upright: {
    flexGrow: 0,
    flexShrink: 0,
    flexBasis: 'auto',
    marginHorizontal: AppDimensions.mainPadding,
  },
  pako: { flex: 1, paddingHorizontal: '18%' },
  foot: { height: 100, alignItems: 'center', justifyContent: 'center' },
});
