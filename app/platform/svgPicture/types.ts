/** A picture that came as SVG text. It is only ever drawn: its scripts, links and styles reach nothing of the app. */
export interface SvgPictureProps {
  markup: string;
  /** What a screen reader says of it. */
  label?: string;
  /** The text can't be drawn. */
  onError?: () => void;
}
