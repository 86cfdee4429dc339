import type { ComponentChildren } from 'preact';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { RouteContext } from '@/toolkit/view';
import { ZelvoText } from './ZelvoText';
import { ZelvoThemeColor } from './ZelvoThemeColor';

export type ZelvoAppBarIconType = 'back' | 'close' | 'none';

export interface ZelvoAppBarProps {
  titleString?: string;
  /** Shown instead of `titleString`. */
  title?: ComponentChildren;
  iconType?: ZelvoAppBarIconType;
  /** Content at the left edge, instead of the back arrow or close icon. */
  leading?: ComponentChildren;
  /** Called when the back arrow or close icon is tapped. By default, the page closes. */
  onLeadingTap?: () => void;
  /** Content at the right edge, instead of the button that `actionTitle` and `actionIconName` describe. */
  actions?: ComponentChildren;
  /** The text on the button at the right edge. If the button has an icon, the text is only for screen readers. */
  actionTitle?: string;
  actionIconName?: string;
  onActionTap?: () => void;
  /** Content below the toolbar, such as tabs or a search field. */
  bottom?: ComponentChildren;
  /** The bar has a thin shadow if `elevation` is above 0. */
  elevation?: number;
  /** A CSS colour. If it is set, the text on the bar is white, so the background has to be dark. */
  backgroundColor?: string;
}

export function ZelvoAppBar(props: ZelvoAppBarProps) {
  const { backgroundColor, elevation = 0, iconType = 'back' } = props;
  return (
    <div
      class={`relative z-10 shrink-0 bg-WhiteColor pt-safe-top ${backgroundColor ? 'text-TextWhiteColor' : 'text-TextColor'} ${
        elevation > 0 ? 'shadow-[0_1px_3px_rgb(0_0_0/0.1)]' : ''
      }`}
      style={{ backgroundColor }}
    >
      <div class="grid h-14 grid-cols-[minmax(max-content,1fr)_minmax(0,auto)_minmax(max-content,1fr)] items-center">
        <div>
          {props.leading ??
            (iconType !== 'none' && <LeadingIcon type={iconType} onTap={props.onLeadingTap} />)}
        </div>
        {props.title ?? (
          <ZelvoText
            textColor={backgroundColor ? 'inherit' : ZelvoThemeColor.of('TextBlackColor')}
            maxLines={1}
            class="px-2 text-[17px] font-medium"
          >
            {props.titleString}
          </ZelvoText>
        )}
        <div class="flex items-center justify-end">{props.actions ?? <Action {...props} />}</div>
      </div>
      {props.bottom}
    </div>
  );
}

/** The back arrow or close icon, for pages that put it into `leading` together with other content. */
export function LeadingIcon({ type, onTap }: { type: 'back' | 'close'; onTap?: () => void }) {
  return (
    <RouteContext.Consumer>
      {(route) => (
        <Tappable
          data-back
          class="w-10 p-2"
          aria-label={type === 'back' ? '返回' : '关闭'}
          onTap={onTap ?? (() => route?.close())}
        >
          <svg
            viewBox="0 0 24 24"
            class="size-6 fill-none stroke-current stroke-2"
            stroke-linecap="round"
            stroke-linejoin="round"
          >
            <path d={type === 'back' ? 'M15 4 7 12l8 8' : 'M5 5l14 14M19 5 5 19'} />
          </svg>
        </Tappable>
      )}
    </RouteContext.Consumer>
  );
}

function Action({ actionTitle, actionIconName, onActionTap }: ZelvoAppBarProps) {
  if (!actionTitle && !actionIconName) return null;
  return (
    <Tappable
      class="flex h-14 items-center px-[15px]"
      aria-label={actionTitle}
      onTap={onActionTap && (() => onActionTap())}
    >
      {actionIconName ? (
        <AssetImage src={actionIconName} class="size-[25px]" />
      ) : (
        <div class="text-[15px]">{actionTitle}</div>
      )}
    </Tappable>
  );
}
