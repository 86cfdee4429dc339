import { Component, type ComponentChildren } from 'preact';

/**
 * Runs when what has just been drawn is on the screen. Whoever asks an element for its size before that has everything
 * laid out twice.
 */
export const afterPaint = (action: () => void) => requestAnimationFrame(() => setTimeout(action));

/** What only scrolling brings into sight: the first screen doesn't wait for it. */
export class BelowScreen extends Component<{ children: ComponentChildren }, { isDue: boolean }> {
  override componentDidMount() {
    afterPaint(() => this.setState({ isDue: true }));
  }

  override render() {
    return this.state.isDue && this.props.children;
  }
}
