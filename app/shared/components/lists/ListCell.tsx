import { Component, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** What the row shows: something new is tried again. */
  item: unknown;
  cellKey: string;
  index: number;
  children?: ReactNode;
}

interface State {
  item: unknown;
  failed: boolean;
}

/** One row of a long list. An odd record leaves its own place empty, and takes no other row along. */
export default class ListCell extends Component<Props, State> {
  state: State = { item: this.props.item, failed: false };

  static getDerivedStateFromError = () => ({ failed: true });
  static getDerivedStateFromProps = ({ item }: Props, state: State) =>
    item === state.item ? null : { item, failed: false };

  componentDidCatch(error: Error) {
    console.error(error);
  }

  render() {
    const { item: _item, cellKey: _key, index: _index, children, ...place } = this.props;
    return <View {...place}>{this.state.failed ? null : children}</View>;
  }
}
