import type { RefreshEdge, RefreshLook } from './RefreshController';
import { Spinner } from './Spinner';

/** The texts of a refresh header or footer for each state. In `info`, "%T" stands for the time of the last update. */
interface ClassicTexts {
  pull: string;
  /** Shown when the list has been pulled far enough to start loading. Not needed for a footer that can't be pulled. */
  ready?: string;
  busy: string;
  finished: string;
  failed?: string;
  noMore?: string;
  info?: string;
}

/** Returns a refresh header with a text for each state, and an arrow that turns when the list is pulled far enough. */
export function classicHeader(texts: ClassicTexts): RefreshLook {
  return { extent: 60, trigger: 70, finishedMs: 1000, draw: (edge) => draw(edge, texts, 'down') };
}

/** Returns a footer that shows a text for each state, for example while more rows are loading. */
export function classicFooter(texts: ClassicTexts): RefreshLook {
  return { extent: 60, trigger: 70, finishedMs: 1000, draw: (edge) => draw(edge, texts, 'up') };
}

function draw(edge: RefreshEdge, texts: ClassicTexts, way: 'down' | 'up') {
  const { stage, updated } = edge;
  const busy = stage === 'armed' || stage === 'busy';
  const ready = stage === 'drag' && edge.pulled >= edge.look.trigger;
  const time = `${updated.getHours()}:${String(updated.getMinutes()).padStart(2, '0')}`;
  return (
    <div class="flex items-center gap-3">
      {busy ? <Spinner /> : <Sign edge={edge} turned={ready !== (way === 'up')} />}
      <div class="text-center text-sm">
        {say(edge, texts, busy, ready)}
        {texts.info && <div class="text-xs opacity-70">{texts.info.replace('%T', time)}</div>}
      </div>
    </div>
  );
}

function say({ stage, success, noMore }: RefreshEdge, texts: ClassicTexts, busy: boolean, ready: boolean) {
  if (busy) return texts.busy;
  if (noMore && texts.noMore) return texts.noMore;
  if (stage === 'finished' || stage === 'done')
    return success ? texts.finished : (texts.failed ?? texts.finished);
  return ready ? (texts.ready ?? texts.pull) : texts.pull;
}

/** Shows an arrow while the list can be pulled, and a tick or an exclamation mark after loading. */
function Sign({ edge, turned }: { edge: RefreshEdge; turned: boolean }) {
  const over = edge.noMore || edge.stage === 'finished' || edge.stage === 'done';
  const path = !over ? 'M12 4v16m-6-6 6 6 6-6' : edge.success ? 'm5 12 5 5 9-10' : 'M12 5v9m0 4v1';
  return (
    <svg
      viewBox="0 0 24 24"
      class={`size-5 fill-none stroke-current stroke-[1.5] transition-transform duration-200 ${
        turned && !over ? 'transform-[rotate(180deg)]' : ''
      }`}
    >
      <path d={path} />
    </svg>
  );
}
