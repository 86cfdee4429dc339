import type { VNode } from 'preact';

type PageBuilder = () => VNode;

/** The pages on which the host can open the module, by the names that it uses. */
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
