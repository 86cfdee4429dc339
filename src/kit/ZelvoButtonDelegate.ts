import type { CSSProperties } from 'preact';

/** The styles of a `ZelvoButton`. */
export type ZelvoButtonDelegate = CSSProperties;

const gradient = (colors: string[]) =>
  `linear-gradient(90deg, ${colors.join()}${colors.length > 1 ? '' : `,${colors}`})`;
const themeGradient = ['var(--color-ThemeColorGradientStart)', 'var(--color-ThemeColorGradientEnd)'];

export const ZelvoRadiusButtonDelegate = ({
  color = 'var(--color-ThemeColor)',
  radius = 30,
} = {}): ZelvoButtonDelegate => ({ background: color, borderRadius: radius });

export const ZelvoLineBorderButtonDelegate = ({
  borderWidth = 1,
  borerColor = 'var(--color-TextHintColor)',
  color = 'var(--color-WhiteColor)',
  radius = 30,
} = {}): ZelvoButtonDelegate => ({
  background: color,
  border: `${borderWidth}px solid ${borerColor}`,
  borderRadius: radius,
});

export const ZelvoLinearGradientRadiusButtonDelegate = ({
  colors = themeGradient,
  radius = 30,
} = {}): ZelvoButtonDelegate => ({ background: gradient(colors), borderRadius: radius });

export const ZelvoTeambuyLinearGradientRadiusShadowButtonDelegate = (): ZelvoButtonDelegate => ({
  background: gradient(['var(--color-TeambuyColorGradientStart)', 'var(--color-TeambuyColorGradientEnd)']),
  borderRadius: 30,
  boxShadow: '0 2px 5px 1px var(--color-TeambuyColorGradientShadow)',
});
