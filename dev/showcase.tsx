import './showcase.css';
import { type ComponentType, render } from 'preact';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { PageStackView } from '@/toolkit/PageStackView';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

const pieces = import.meta.glob<{ default: ComponentType }>('./showcase/*.tsx');
const nameOf = (path: string) => path.slice('./showcase/'.length, -'.tsx'.length);

function Contents() {
  return (
    <div class="h-full overflow-y-auto bg-white text-black">
      {Object.keys(pieces).map((path) => (
        <Tappable
          key={path}
          data-piece
          class="border-b border-gray-200 p-4"
          onTap={() => {
            location.hash = nameOf(path);
            location.reload();
          }}
        >
          {nameOf(path)}
        </Tappable>
      ))}
    </div>
  );
}

// `showcase.html#name` opens a single showcase page, as browser tests do.
const load = pieces[`./showcase/${location.hash.slice(1)}.tsx`];
const Piece = load ? (await load()).default : Contents;
pageStack.setHome(<Piece />);
pageStack.takeBackKey();
render(
  <ZelvoBaseApp>
    <PageStackView />
  </ZelvoBaseApp>,
  document.querySelector('#app')!,
);
document.documentElement.dataset.ready = '';
