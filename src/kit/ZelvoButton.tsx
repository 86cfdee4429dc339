import type { ComponentChildren } from 'preact';
import { Tappable } from '@/toolkit/Tappable';
import type { ZelvoButtonDelegate } from './ZelvoButtonDelegate';

interface ZelvoButtonProps {
  delegate: ZelvoButtonDelegate;
  onTap?: () => void;
  /** Classes for the size, such as `h-11`. */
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
