import { Component, createContext, type FocusEvent, type ReactElement, type ReactNode } from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

interface Props extends ViewProps {
  /** What the row shows: something new is tried again. */
  item: unknown;
  cellKey: string;
  index: number;
  onFocusCapture?: (event: FocusEvent) => void;
  children?: ReactNode;
}

interface State {
  item: unknown;
  failed: boolean;
}

/** A list draws all rows for each new one. What they show goes past their frames, which stay as they are. */
const Shown = createContext<ReactNode>(null);
const shown = <Shown.Consumer>{(row) => row}</Shown.Consumer>;

/** Lists write the same styles into a new array each time. */
const isSameStyle = (one: StyleProp<ViewStyle>, other: StyleProp<ViewStyle>) =>
  one === other ||
  (Array.isArray(one) &&
    Array.isArray(other) &&
    one.length === other.length &&
    one.every((part, i) => part === other[i]));

/** One row of a long list. An odd record leaves its own place empty, and takes no other row along. */
export default class ListCell extends Component<Props, State> {
  state: State = { item: this.props.item, failed: false };

  static getDerivedStateFromError = () => ({ failed: true });
  static getDerivedStateFromProps = ({ item }: Props, state: State) =>
    item === state.item ? null : { item, failed: false };

  componentDidCatch(error: Error) {
    console.error(error);
  }

  private frame?: ReactElement<ViewProps>;
  private focus = (event: FocusEvent) => this.props.onFocusCapture?.(event);

  render() {
    const { item: _item, cellKey: _key, index: _index, children, ...place } = this.props;
    if (!this.frame || !isSameStyle(this.frame.props.style, place.style)) {
      this.frame = (
        <View {...place} {...{ onFocusCapture: this.focus }}>
          {shown}
        </View>
      );
    }
    return <Shown value={this.state.failed ? null : children}>{this.frame}</Shown>;
  }
}
