import { appBridge } from '@/services/appBridge';

/** The spinner, or the card with the dancing mascots for longer work. */
export const IndicatorType = { Normal: 'normal', Circle: 'circle' } as const;
export type IndicatorLook = (typeof IndicatorType)[keyof typeof IndicatorType];

export interface IndicatorHost {
  show: (text: string, type: IndicatorLook) => void;
  hide: () => void;
}

/** Filled by the mounted host. */
export const indicatorRef: { current: IndicatorHost | null } = { current: null };

/** The one busy indicator of the app. One `hide` ends it, however many `show` came before. */
export const GlobalIndicator = {
  show: (text = ' ', type: IndicatorLook = IndicatorType.Normal) => indicatorRef.current?.show(text, type),
  hide: () => indicatorRef.current?.hide(),
};

appBridge.GlobalIndicator = GlobalIndicator;
