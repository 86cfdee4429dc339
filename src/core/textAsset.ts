import { awaitAtStartup } from './underWay';

async function read(path: string) {
  const answer = await fetch(`assets/${path}`);
  if (!answer.ok) throw new Error(`There is no asset ${path}`);
  return answer.text();
}

/** Loads a text file that ships with the module. */
export const textAsset = (path: string) => awaitAtStartup(read(path));
