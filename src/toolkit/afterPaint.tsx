import { Component, type ComponentChildren } from 'preact';

/** Runs `action` after the next paint. Measuring an element earlier would force an extra layout. */
export const afterPaint = (action: () => void) => requestAnimationFrame(() => setTimeout(action));

/** Content below the first screen. It is rendered only after the first screen has been painted. */
export class BelowScreen extends Component<{ children: ComponentChildren }, { isDue: boolean }> {
  override componentDidMount() {
    afterPaint(() => this.setState({ isDue: true }));
  }

  override render() {
    return this.state.isDue && this.props.children;
  }
}
