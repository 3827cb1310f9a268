import { askForCode, goBack, openApp, openRoute, press, seeHome, typeCode } from '../enter';
import { flow } from '../flow';
import { giveKeyboard, typeInto } from '../keyboard';

const SHORT = { width: 360, height: 640 };

export default flow(
  'what is typed stays above the keyboard, and so does the button that sends it',
  async (stage) => {
    const { page, standin } = stage;
    standin.world.referrals = { 100201: { refDownload: 'S2S.MINHANH', refEdit: 0, entries: [] } };
    await giveKeyboard(page);
    await page.setViewportSize(SHORT);
    await openApp(page, stage.app);
    await openRoute(page, 'DovePasswordLoginScreen');
    await typeInto(page, 'Mật khẩu', 'bí mật', 'Đăng nhập');
    await goBack(page);
    await askForCode(page);
    await typeCode(page);
    await seeHome(page);

    await openRoute(page, 'DoveS2SUpdateDownloadRefScreen');
    await typeInto(page, 'Nhập mã người giới thiệu', 'S2S.KIETDANG', 'Tiếp tục');
    await goBack(page);

    await openRoute(page, 'DoveRenameActionSheet', { isChangeNickName: true });
    await typeInto(page, 'Nhập Nickname mới', 'Bống', 'Đồng ý');
    await goBack(page);

    await openRoute(page, 'DoveCreateEventScreen');
    await typeInto(page, 'Tên sự kiện', 'Trà sữa', 'Hoàn thiện thôi');
    await typeInto(page, 'Thêm vài dòng mô tả nha', 'Ai đến trước gọi trước', 'Hoàn thiện thôi');
    await typeInto(page, 'Nhập chỗ hẹn vào đây nhé*', 'Hồ Con Rùa', 'Hoàn thiện thôi');
    await goBack(page);

    await openRoute(page, 'DoveActivationVerifySimScreen');
    await press(page, 'Nhập tay');
    await typeInto(page, 'Nhập số thuê bao', '0795', 'Tiếp tục');
    await typeInto(page, 'Mã 4 số', '48', 'Tiếp tục');
    await goBack(page);

    await openRoute(page, 'DoveSetPasswordScreen');
    await typeInto(page, 'Nhập lại mật khẩu', 'mới tinh', 'Tiếp tục');
    await goBack(page);
    await openRoute(page, 'DoveChangePasswordScreen');
    await typeInto(page, 'Nhập lại mật khẩu', 'mới tinh', 'Xác nhận');
  },
);
