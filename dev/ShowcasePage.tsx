import type { ComponentChildren } from 'preact';
import { AppStatusHolder } from '@/core/AppStatusHolder';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { AppLocaleConfig } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';

await AppLocaleConfig.load('zh');

function switchLook() {
  AppStatusHolder.gCurrentThemeIndex = 1 - AppStatusHolder.gCurrentThemeIndex;
  document.documentElement.dataset.look = AppStatusHolder.gCurrentThemeIndex === 1 ? 'night' : 'day';
  pageStack.rebuild();
}

/** A showcase page in the module's own design. The button in its bar switches between the day and night themes. */
export function ShowcasePage({ title, children }: { title: string; children: ComponentChildren }) {
  return (
    <ZelvoScaffold
      class="bg-CommonBGColor"
      appBar={<ZelvoAppBar titleString={title} elevation={1} actionTitle="换肤" onActionTap={switchLook} />}
      body={
        <ScrollView class="h-full">
          <div class="pb-10">{children}</div>
        </ScrollView>
      }
    />
  );
}

export function Section({ title, children }: { title: string; children: ComponentChildren }) {
  return (
    <>
      <ZelvoText class="px-4 pt-4" fontSize={13} textColorType="description">
        {title}
      </ZelvoText>
      <ZelvoCardShapedContainer>{children}</ZelvoCardShapedContainer>
    </>
  );
}
