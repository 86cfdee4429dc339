import type { ComponentChildren } from 'preact';
import { SlideRow } from '@/toolkit/SlideRow';
import { Tappable } from '@/toolkit/Tappable';

export interface Menu {
  menuName: string;
  textColor: string;
  bgColor: string;
  onMenuClick?: () => void;
}

/** A list row. Swiping it to the left reveals its buttons (`menus`). */
export function SlideMenu({ menus = [], children }: { menus?: Menu[]; children: ComponentChildren }) {
  const actions = menus.map(({ menuName, textColor, bgColor, onMenuClick }) => (
    <Tappable
      key={menuName}
      class="flex w-[100px] items-center justify-center self-stretch text-[15px]"
      style={{ color: textColor, backgroundColor: bgColor }}
      onTap={() => onMenuClick?.()}
    >
      {menuName}
    </Tappable>
  ));
  return <SlideRow actions={actions}>{children}</SlideRow>;
}
