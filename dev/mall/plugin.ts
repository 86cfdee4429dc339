import type { Plugin } from 'vite';

export function sampleMall(): Plugin {
  return { name: 'sample-mall' };
}
