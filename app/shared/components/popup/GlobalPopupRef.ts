import { withHost } from '@/services/withHost';

export interface PopupParams {
  banner: {
    /** The picture, and what a tap on it opens. */
    popupBanner?: string;
    linkClickBanner?: string;
    /** A button under it. */
    titleButton?: string;
    bgButton?: string;
    linkClickButton?: string;
  };
  /** The user has closed it with its cross or the back key. */
  onDismiss?: () => void;
  /** It has gone, whatever closed it. */
  onHidden?: () => void;
}

/** Empty until the popup's host has mounted. */
export const GlobalPopupRef: {
  current: { show: (params: PopupParams) => void; hide: () => void } | null;
} = { current: null };

/** A picture with a link over whatever is in view. */
export const showPopup = (params: PopupParams) =>
  withHost(GlobalPopupRef, () => GlobalPopupRef.current?.show(params));
