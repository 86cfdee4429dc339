import { type ComponentType, h } from 'preact';
import { renderToString } from 'preact-render-to-string';
import { routeTable } from '@/app/routeTable';
import { GlobalParams } from '@/core/GlobalParams';
import { pages } from '@/pages';
import { AppLocaleConfig } from '@/texts/S';
import { fetchedView, fetchView } from '@/toolkit/lazyView';
import type { Route } from '@/toolkit/pageStack';
import { RouteContext, startState } from '@/toolkit/view';

/** Thrown if a page reads the launch object. Such a page can't be prerendered, because builds have no launch object. */
class Unknown extends Error {}
let isDrawing = false;
GlobalParams.current = new GlobalParams();
Object.defineProperty(GlobalParams.current, 'baseMap', {
  get() {
    if (isDrawing) throw new Unknown();
    return {};
  },
});

async function draw(page: keyof typeof pages, props = {}) {
  const lazy = h(pages[page] as ComponentType<object>, props);
  await fetchView(lazy);
  const view = fetchedView(lazy);
  const route = { options: {} } as Route;
  const state = startState(view, route);
  isDrawing = true;
  try {
    return renderToString(<RouteContext.Provider value={route}>{view}</RouteContext.Provider>);
  } catch (error) {
    if (error instanceof Unknown) return '';
    throw error;
  } finally {
    isDrawing = false;
    state?.lifetime.end();
  }
}

/** All routed pages, prerendered without data in each language. The build imports this file. */
export const firstPages = [
  ...Object.entries(routeTable).map(([route, start]) => ({ route, ...start })),
  { route: '', page: 'UnKnowRoutePage' as const, props: {} },
].map((start) => ({ ...start, frame: {} as Record<string, string> }));

for (const language of ['zh_CN', 'en']) {
  await AppLocaleConfig.load(language);
  for (const { page, props, frame } of firstPages) frame[language] = await draw(page, props);
}
