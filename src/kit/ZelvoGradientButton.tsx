import { ZelvoButton } from './ZelvoButton';
import { ZelvoLinearGradientRadiusButtonDelegate } from './ZelvoButtonDelegate';
import { ZelvoText } from './ZelvoText';

interface ZelvoGradientButtonProps {
  text?: string;
  fontSize?: number;
  onTap?: () => void;
  /** Classes for the size, such as `h-11`. */
  class?: string;
}

/** A button with white text on a gradient of the theme colours. */
export function ZelvoGradientButton({ text, fontSize, onTap, class: classes }: ZelvoGradientButtonProps) {
  return (
    <ZelvoButton delegate={ZelvoLinearGradientRadiusButtonDelegate()} onTap={onTap} class={classes}>
      <ZelvoText fontSize={fontSize} textColorType="whiteColor">
        {text}
      </ZelvoText>
    </ZelvoButton>
  );
}
