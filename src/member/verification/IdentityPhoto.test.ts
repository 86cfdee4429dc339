import { beforeEach, expect, test, vi } from 'vitest';
import { IdentityPhoto } from './IdentityPhoto';

/** The copies that are being made, by the name of the picture. */
const copies = vi.hoisted(() => new Map<string, (copy?: File) => void>());
vi.mock('@/platform/pictures', () => ({
  compressPicture: ({ name }: File) => new Promise((resolve) => void copies.set(name, resolve)),
}));

const file = (name: string) => new File([], name);
/** What can be seen, by its address. */
const shown = new Map<string, string>();

beforeEach(() => {
  shown.clear();
  vi.spyOn(URL, 'createObjectURL').mockImplementation((copy) => {
    const address = `blob:${crypto.randomUUID()}`;
    shown.set(address, (copy as File).name);
    return address;
  });
  vi.spyOn(URL, 'revokeObjectURL').mockImplementation((address) => void shown.delete(address));
});

test('the photo taken last is shown and sent, if it can be read', async () => {
  const photo = new IdentityPhoto();
  const taken = ['slow', 'quick'].map((name) => photo.take(file(name)));
  copies.get('quick')!(file('second'));
  copies.get('slow')!(file('first'));
  await Promise.all(taken);
  const unreadable = photo.take(file('text'));
  copies.get('text')!(undefined);
  await unreadable;
  expect([...shown.values()]).toEqual(['second']);
  expect((await photo.file)?.name).toBe('second');
});

test('nothing of it is left when the page closes, also while a copy is being made', async () => {
  const photo = new IdentityPhoto();
  const taken = photo.take(file('front'));
  photo.forget();
  copies.get('front')!(file('copy'));
  await taken;
  expect([...shown.values()]).toEqual([]);
  expect(await photo.file).toBeUndefined();
});
