import type { ComponentChildren } from 'preact';
import { Tappable } from '@/toolkit/Tappable';
import type { ZelvoButtonDelegate } from './ZelvoButtonDelegate';

interface ZelvoButtonProps {
  delegate: ZelvoButtonDelegate;
  onTap?: () => void;
  /** Its size: `h-11`; in a row it is as wide as its content, elsewhere as its room. */
  class?: string;
  children?: ComponentChildren;
}

export function ZelvoButton({ delegate, onTap, class: classes = '', children }: ZelvoButtonProps) {
  return (
    <Tappable
      class={`flex items-center justify-center ${classes}`}
      style={delegate}
      onTap={onTap && (() => onTap())}
    >
      {children}
    </Tappable>
  );
}
