import { getImage } from '@/theme/getImage';
import { appBridge } from './appBridge';
import { WebViewGlobalOverlayService } from './WebViewGlobalOverlayService';

/** The two apps that take their time, by the setting that holds their id. */
const covers = {
  MINIAPP_DECISION_MAKER: ['Vị thần quyết định', 'imgLogoViThanQuyetDinh'],
  MINIAPP_ID_BOX_SHOP: ['Đập hộp', 'imgLogoDapHop'],
} as const;

export function coverMiniApp(setting: keyof typeof covers) {
  const [name, logo] = covers[setting];
  WebViewGlobalOverlayService.show(0, name, getImage(undefined, logo));
}

/** Covers the app if it is one of the two. A number and its text aren't the same here. */
export function coverIfSlow(appId: string | number) {
  const settings = appBridge.store?.getState().dove.config ?? {};
  const setting = Object.keys(settings).find((key) => settings[key] === appId);
  if (setting && Object.hasOwn(covers, setting)) coverMiniApp(setting as keyof typeof covers);
}
