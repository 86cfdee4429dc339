import type { ComponentChildren } from 'preact';
import { Tappable } from '@/toolkit/Tappable';
import type { ZelvoButtonDelegate } from './ZelvoButtonDelegate';

interface ZelvoButtonProps {
  delegate: ZelvoButtonDelegate;
  onTap?: () => void;
  /** As large as its content unless `class` says otherwise: `h-11 w-full`, `size-full`. */
  class?: string;
  children?: ComponentChildren;
}

export function ZelvoButton({ delegate, onTap, class: classes = '', children }: ZelvoButtonProps) {
  return (
    <Tappable
      class={`inline-flex items-center justify-center ${onTap ? 'active:opacity-70' : ''} ${classes}`}
      style={delegate}
      onTap={onTap && (() => onTap())}
    >
      {children}
    </Tappable>
  );
}
