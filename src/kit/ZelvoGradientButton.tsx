import { ZelvoButton } from './ZelvoButton';
import { ZelvoLinearGradientRadiusButtonDelegate } from './ZelvoButtonDelegate';
import { ZelvoText } from './ZelvoText';

interface ZelvoGradientButtonProps {
  text?: string;
  fontSize?: number;
  onTap?: () => void;
  /** Its size: `h-11`. */
  class?: string;
}

/** A label on the colours of the mall. */
export function ZelvoGradientButton({ text, fontSize, onTap, class: classes }: ZelvoGradientButtonProps) {
  return (
    <ZelvoButton delegate={ZelvoLinearGradientRadiusButtonDelegate()} onTap={onTap} class={classes}>
      <ZelvoText fontSize={fontSize} textColorType="whiteColor">
        {text}
      </ZelvoText>
    </ZelvoButton>
  );
}
