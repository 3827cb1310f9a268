import { Component, type ReactNode } from 'react';
import { markBroken } from '@/store/persistence/broken';

interface Props {
  children: ReactNode;
  /** Stands in the place of what broke. Without it the part is gone for a moment and then tries again by itself. */
  instead?: (retry: () => void) => ReactNode;
}

/** What breaks while it draws takes nothing else along, and never more than one start. */
export default class Boundary extends Component<Props, { failed: boolean }> {
  state = { failed: false };
  private pause = 500;
  private timer?: ReturnType<typeof setTimeout>;

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch(error: Error) {
    console.error(error);
    markBroken();
    if (this.props.instead) return;
    // Each time later, so that a part that can't be helped doesn't keep the phone busy.
    this.pause *= 2;
    this.timer = setTimeout(this.retry, this.pause);
  }

  componentWillUnmount() {
    clearTimeout(this.timer);
  }

  retry = () => this.setState({ failed: false });

  render() {
    if (!this.state.failed) return this.props.children;
    return this.props.instead?.(this.retry) ?? null;
  }
}
