import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import Header from '@/shared/components/layout/Header';
import MainBar, { SideBySide } from '@/shared/components/layout/MainBar';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import AppText from '@/shared/components/text/AppText';
import ScreenName from '@/shared/components/text/ScreenName';
import { useConfig } from '@/store/app/selectors';
import { ChatActions } from '@/store/chat/actions';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { keepEnd } from '@/utils/keepEnd';

const CYAN = '#5CF7EE';
const END = 8;

/** What the assistant is, and whether the user wants him. */
export default function DoveConfirmToUseChatGPTScreen() {
  const dispatch = useAppDispatch();
  const { images, colors } = useAppTheme();
  const terms = String(useConfig().chatgpt_terms);
  const [isOpen, setOpen] = useState(false);
  const { page, sign } = useGoesOn({}, { end: END, onBlue: true });

  const agree = () => {
    dispatch(ChatActions.confirmUseChatGPT());
    NavigatorUtil.openPakoAI('trangchu_chatgpt', true);
  };

  return (
    <View style={styles.screen}>
      <ScreenName>Pako AI</ScreenName>
      <Image source={images.img_dove_velkor_gpt} resizeMode="cover" style={styles.ground} />
      <Header headerText="" backgroundColor="transparent" leftIconColor="#FFFFFF" />
      <ScrollView {...page} contentContainerStyle={styles.column}>
        <Image source={images.img_dove_velkor_gpt_0} resizeMode="contain" style={styles.title} />
        <View style={styles.scene}>
          <Image source={images.img_dove_velkor_gpt_1} resizeMode="contain" style={styles.whole} />
        </View>
        <Image source={images.img_dove_velkor_gpt_2} resizeMode="contain" style={styles.ribbon} />
        <AppText color="#FFFFFF" style={styles.words}>
          {'\n\nVelkor tích hợp chat GPT để tạo thêm trải nghiệm thú vị với tính năng '}
          <Text style={styles.bright}>{'"Chat cùng zũ trụ"'}</Text>
          {
            ', mọi nội dung phản hồi từ Trợ lý ảo PAKO AI chỉ mang tính giải trí và tham khảo bạn nhé. Nếu muốn gặp nhân viên Velkor hỗ trợ bạn hãy chat “Tôi cần gặp nhân viên” để mình biết nha.'
          }
        </AppText>
      </ScrollView>
      {sign}
      <MainBar onBlue>
        <AppText color="#FFFFFF" style={styles.consent}>
          {'Chọn "Chat lun" để đồng ý với '}
          <Text accessibilityRole="link" style={[styles.bright, styles.link]} onPress={() => setOpen(true)}>
            điều khoản
          </Text>
          {' và tiếp tục kết nối với vũ trụ thui bạn ơiii!'}
        </AppText>
        <SideBySide>
          <DovePrimaryButton title="Chat lun!" onPress={agree} />
          <DovePrimaryButton
            title={keepEnd('Quay về Trang chủ')}
            bgColor="transparent"
            shadowColor="transparent"
            borderColor="#FFFFFF"
            showInsetShadow={false}
            onPress={() => NavigatorUtil.navigate('DoveHomeScreen')}
          />
        </SideBySide>
      </MainBar>
      <BottomSheet
        visible={isOpen}
        title="Điều khoản & Điều kiện"
        titleColor={colors.primary}
        onClose={() => setOpen(false)}
      >
        <ScrollView style={styles.sheet}>
          <AppText style={styles.terms}>{terms}</AppText>
        </ScrollView>
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#14187E' },
  // As tall as on a tall phone: its planet then stands beside the scene.
  ground: {
    position: 'absolute',
    width: '100%',
    height: Math.max(Const.fullScreenHeight, Const.fullScreenWidth * 2.16),
  },
  column: { flexGrow: 1, alignItems: 'center', paddingBottom: END },
  title: { width: 260, height: 58 },
  // It takes what the words leave.
  scene: { flexGrow: 1, flexShrink: 0, flexBasis: 110, width: '100%', maxHeight: 250 },
  whole: { position: 'absolute', width: '100%', height: '100%' },
  ribbon: { width: 300, height: 50 },
  words: { paddingHorizontal: 20, marginTop: -20, lineHeight: 21 },
  consent: { lineHeight: 21 },
  bright: { color: CYAN },
  link: { textDecorationLine: 'underline', textDecorationColor: CYAN },
  // With its title the sheet takes half of the screen at most.
  sheet: { maxHeight: Const.fullScreenHeight / 2 - 90 },
  terms: { lineHeight: 26 },
});
