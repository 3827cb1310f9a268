/** The spinner, or the card with the dancing mascots for longer work. */
export const IndicatorType = { Normal: 'normal', Circle: 'circle' } as const;
export type IndicatorLook = (typeof IndicatorType)[keyof typeof IndicatorType];

export interface IndicatorHost {
  show: (text: string, type: IndicatorLook) => void;
  hide: () => void;
  /** Changes the words of the sign that stands there. */
  explain: (text: string) => void;
}

/** Filled by the mounted host. It comes a moment after the first screen, and shows what has been `asked` for by then. */
export const indicatorRef: {
  current: IndicatorHost | null;
  asked?: Parameters<IndicatorHost['show']>;
} = { current: null };

/** The one busy indicator of the app. One `hide` ends it, however many `show` came before. */
export const GlobalIndicator = {
  show(text = ' ', type: IndicatorLook = IndicatorType.Normal) {
    indicatorRef.asked = [text, type];
    indicatorRef.current?.show(text, type);
  },
  hide() {
    indicatorRef.asked = undefined;
    indicatorRef.current?.hide();
  },
  explain: (text: string) => indicatorRef.current?.explain(text),
};
