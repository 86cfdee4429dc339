import { type ComponentType, h, type VNode } from 'preact';
import { pages } from '@/pages';
import { routeTable } from './routeTable';

type PageBuilder = () => VNode;

/** The pages that the app can open, keyed by route name. */
export class AppRoute {
  private builders = new Map<string, PageBuilder>();

  registerRoute(name: string, builder: PageBuilder) {
    this.builders.set(name, builder);
  }

  hasRoute(name: string | undefined) {
    return name !== undefined && this.builders.has(name);
  }

  getRoute(name: string): VNode {
    const builder = this.builders.get(name);
    if (!builder) throw new Error('Route not found.');
    return builder();
  }
}

export function registeredRoutes() {
  const route = new AppRoute();
  for (const [name, { page, props = {} }] of Object.entries(routeTable)) {
    route.registerRoute(name, () => h(pages[page] as unknown as ComponentType<object>, props));
  }
  return route;
}
