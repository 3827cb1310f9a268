import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Const } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import { giphyDialog } from '@/platform/giphy';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { sendForSure } from '@/services/http/sendForSure';
import { Toast } from '@/services/Toast';
import BiometricsButton from '../controls/BiometricsButton';
import ButtonFullBgr from '@/shared/components/buttons/ButtonFullBgr';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import TabBar from '@/shared/components/lists/TabBar';
import * as dialogs from '@/shared/components/dialog/dialogs';
import DoveAvatarPicker from '@/shared/components/avatar/DoveAvatarPicker';
import DoveBannerButton from '@/shared/components/buttons/DoveBannerButton';
import DoveBarIndicator from '@/shared/components/progress/DoveBarIndicator';
import CustomStepIndicator from '../controls/CustomStepIndicator';
import DoveBarProgress from '@/shared/components/progress/DoveBarProgress';
import DoveRoadMap from '@/shared/components/progress/DoveRoadMap';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import DoveHighlightTouchable from '@/shared/components/buttons/DoveHighlightTouchable';
import DoveIconButton from '../controls/DoveIconButton';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePassport from '@/shared/components/mascot/DovePassport';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveTextInput from '@/shared/components/fields/DoveTextInput';
import StrokeText from '@/shared/components/text/StrokeText';
import { BaseImages } from '@/theme/BaseImages';
import { useAppTheme } from '@/theme/useAppTheme';
import { usePickGif } from '@/hooks/usePickGif';
import CardStates from './CardStates';
import ContestStates from './ContestStates';
import FieldStates from './FieldStates';
import RowStates from './RowStates';

const nothing = () => {};
const WIDTH = Const.fullScreenWidth - 40;
const SLOT = 24;

/** A picture from the sticker dialog. */
function StickerButton() {
  const sticker = usePickGif();
  return (
    <View style={styles.wrap}>
      <ButtonFullBgr title="Sticker" width={100} height={36} onPress={giphyDialog.show} />
      {sticker && <CachedImage source={{ uri: sticker.url }} style={styles.sticker} />}
    </View>
  );
}

/** A purchase whose reply gets lost; the server says afterwards that there was none, or can't be asked either. */
const loseReply = (answer: ApiResponse) => () => {
  const lost = { status: 'error', answered: false };
  void sendForSure({
    key: `test/${answer.status}`,
    wish: null,
    spends: true,
    send: async () => lost,
    ask: async () => answer,
    isDone: () => false,
    again: nothing,
    what: 'đăng ký gói VK60',
  });
};

const openers: [string, () => void][] = [
  ['Toast', () => Toast.show('Đã lưu thay đổi của bạn')],
  ['Thành công', () => dialogs.showDoveResponseDialog({ type: 'success', messageText: 'Nạp thẻ xong rồi!' })],
  ['Thất bại', () => dialogs.showDoveResponseDialog({ type: 'failed', messageText: 'Thẻ đã được dùng' })],
  [
    'Từ máy chủ',
    () =>
      dialogs.showDoveAPIResponseDialog({
        title: 'Gói cước mới',
        message: 'Đăng ký hôm nay, nhận thêm 2 GB.',
        buttons: [{ text: 'Xem ngay', type: 'primary' }, { text: 'Để sau' }],
      }),
  ],
  ['Chưa có', dialogs.showDoveFeatureUnavailableDialog],
  ['Đăng nhập', dialogs.showDoveLoginRequireDialog],
  ['Cần SIM', () => dialogs.showDoveVelkorRequireDialog()],
  ['Đang ngủ', () => dialogs.showDoveSleepingDialog()],
  ['Chưa mua được', loseReply({ status: 0 })],
  ['Chưa rõ kết quả', loseReply({ status: 'error' })],
  [
    'Danh sách',
    () =>
      dialogs.showDoveSelectActionSheet({
        headerTitle: 'Chọn tỉnh thành',
        data: ['Hà Nội', 'Đà Nẵng', 'Huế', 'Cần Thơ'].map((title, id) => ({
          id,
          title,
          subtitle: 'Việt Nam',
          leftIcon: BaseImages.img_bank_5,
        })),
        defaultSelectedItem: { id: '1' },
        onSelectItem: ({ title }) => Toast.show(title),
      }),
  ],
];

function Fields() {
  const [text, setText] = useState('0912345678');
  const { icons } = useAppTheme();
  return (
    <>
      <DoveTextInput
        title="Số điện thoại"
        placeholder="Nhập số điện thoại"
        isNumber
        text={text}
        onTextChange={setText}
        onClear={() => setText('')}
      />
      <DoveTextInput
        title="Mật khẩu"
        placeholder="Nhập mật khẩu"
        rightIcon={icons.icEye}
        errorMessage="Mật khẩu cần ít nhất 6 ký tự"
        textInputProps={{ secureTextEntry: true }}
      />
    </>
  );
}

function Pages() {
  const [index, setIndex] = useState(1);
  const { colors } = useAppTheme();
  return (
    <>
      <View style={[styles.slots, { backgroundColor: colors.border }]}>
        <DoveBarIndicator index={index} length={3} width={SLOT}>
          <View style={{ height: 4, backgroundColor: colors.primary }} />
        </DoveBarIndicator>
      </View>
      <TabBar
        initialIndex={index}
        onTabChange={setIndex}
        style={styles.tabs}
        routes={[
          { key: 'data', title: 'Data', render: <ListEmptyComponent /> },
          { key: 'call', title: 'Thoại', render: <Text>Gói thoại của tháng này</Text> },
          { key: 'roam', title: 'Chuyển vùng', render: ListEmptyComponent },
        ]}
      />
    </>
  );
}

/** What the showcase pages leave out: other states of the same controls, and every kind of dialog. */
export default function ControlStates() {
  const { icons, images } = useAppTheme();
  return (
    <View style={styles.column}>
      <DovePrimaryButton title="Đăng ký ngay" delta={4} onPress={nothing} />
      <DovePrimaryButton title="Chưa đủ điều kiện" delta={4} disabled onPress={nothing} />
      <DovePrimaryButton
        title="Nạp tiền"
        delta={4}
        icon={icons.icCoin}
        subtitle="Miễn phí giao dịch"
        onPress={nothing}
      />
      <DoveNegativeButton title="Để sau" delta={4} onPress={nothing} />
      <View style={styles.wrap}>
        {openers.map(([title, open]) => (
          <ButtonFullBgr
            key={title}
            title={title}
            width="auto"
            height={36}
            style={styles.opener}
            onPress={open}
          />
        ))}
        <ButtonFullBgr title="Khoá" width={100} height={36} disabled />
      </View>
      <Fields />
      <FieldStates />
      <RowStates />
      <CardStates />
      <DoveHeader headerText="Chi tiết gói" textRight="Lưu" />
      <DoveHeader
        headerText="Một tiêu đề rất dài không vừa một dòng"
        rightIcon={icons.icDoveNotification}
        rightLabel="Thông báo"
        showUnreadNotiBadge
      />
      <DoveBannerButton
        banner={images.imgDoveNormalPassportBg}
        width={WIDTH}
        borderRadius={20}
        onPress={nothing}
      />
      <DovePassport passportTitle="Hộ chiếu đặc biệt" subTitle="0912 345 678" isPremium width={WIDTH} />
      <DoveBarProgress progress={0.4} width={WIDTH} unfilledColor="#DDDDDD" />
      <CustomStepIndicator />
      <DoveRoadMap
        disabled
        currentIndex={1}
        options={['SIM', 'Ảnh', 'Chữ ký'].map((subtitle, i) => ({ title: String(i + 1), subtitle }))}
      />
      <DoveIconButton title="Hộp thư" source={icons.icDoveNotification} badge={12} onPress={nothing} />
      <DoveHighlightTouchable style={styles.touch}>
        <Text>Sáng lên khi chạm</Text>
      </DoveHighlightTouchable>
      <View style={styles.outlined}>
        <StrokeText text="12" fontSize={22} color="#FFFFFF" strokeColor="#D90D9E" strokeWidth={4} />
        <StrokeText text={'150\nđiểm'} fontSize={50} color="#FFFFFF" strokeColor="#468DFF" strokeWidth={20} />
      </View>
      <DoveAvatarPicker showEdit />
      <StickerButton />
      <BiometricsButton onError={Toast.show} />
      <Pages />
      <ContestStates />
    </View>
  );
}

const styles = StyleSheet.create({
  opener: { minWidth: 100, paddingHorizontal: 12 },
  column: { gap: 16, paddingTop: 16 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  slots: { width: 3 * SLOT, height: 4, borderRadius: 2, overflow: 'hidden', alignSelf: 'center' },
  sticker: { width: 100, height: 100 },
  tabs: { height: 300 },
  touch: { padding: 16 },
  outlined: { flexDirection: 'row', alignItems: 'center', gap: 40 },
});
