import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { postForm } from '@/api/postForm';
import { toSend } from '@/core/toSend';
import { Lifetime } from '@/toolkit/Lifetime';
import { ZelvoBaseApp } from '../ZelvoBaseApp';
import { PhotoForm } from './PhotoForm';
import { PhotoUploads } from './PhotoUploads';

vi.mock('@/platform/pictures', () => ({
  compressPicture: async (picture: File) => (picture.name === 'text' ? undefined : picture),
}));

/** The functions that respond to the uploads. The keys are the names of the photos. */
const owed = new Map<string, (answer: Response) => void>();
/** The argument of each call to `onEnd`: the name of the uploaded photo, or undefined after a failure. */
let heard: unknown[];

beforeEach(() => {
  vi.useFakeTimers();
  heard = [];
  vi.stubGlobal('fetch', (_: string, { body, signal }: { body: FormData; signal: AbortSignal }) => {
    return new Promise<Response>((resolve, reject) => {
      owed.set((body.get('file') as File).name, resolve);
      signal.addEventListener('abort', () => reject(signal.reason));
    });
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

function choose(uploads: PhotoUploads, name: string) {
  return uploads.send(new File([], name), {
    upload: (file, stop) => postForm('upload', { file }, { stop }),
    onEnd: (sent) => heard.push(sent),
  });
}

const answer = (name: string) => owed.get(name)!(new Response(`"${name}"`));
const moment = () => vi.advanceTimersByTimeAsync(1);

test('a newly chosen photo replaces the one that is still being uploaded', async () => {
  const uploads = new PhotoUploads(new Lifetime());
  const first = choose(uploads, 'first');
  await moment();
  const result = uploads.allUploaded();
  const second = choose(uploads, 'second');
  expect(await first).toBe(false);
  await moment();
  answer('first');
  answer('second');
  expect(await second).toBe(true);
  expect(await result).toBe(true);
  expect(heard).toEqual(['second']);
});

test('`allUploaded` returns false if one of several uploads has failed', async () => {
  const uploads = new PhotoUploads(new Lifetime(), { many: true });
  choose(uploads, 'slow');
  choose(uploads, 'quick');
  await moment();
  const result = uploads.allUploaded();
  answer('quick');
  await moment();
  expect(await choose(uploads, 'text')).toBe(false);
  answer('slow');
  expect(await result).toBe(false);
  expect(heard).toEqual(['quick', undefined, 'slow']);
  expect(await uploads.allUploaded()).toBe(true);
});

test('an upload that hangs fails after a timeout', async () => {
  const uploads = new PhotoUploads(new Lifetime());
  choose(uploads, 'hanging');
  const result = uploads.allUploaded();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(heard).toEqual([]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(heard).toEqual([undefined]);
  expect(await result).toBe(false);
  choose(uploads, 'next');
  await moment();
  answer('next');
  expect(await uploads.allUploaded()).toBe(true);
});

test('the module stays open while a form waits for its photos', async () => {
  const uploads = new PhotoUploads(new Lifetime());
  const send = vi.fn();
  choose(uploads, 'photo');
  await moment();
  const submitted = new PhotoForm(uploads).submit(send);
  expect(toSend.size).toBe(1);
  answer('photo');
  await submitted;
  expect([send.mock.calls.length, toSend.size]).toEqual([1, 0]);
});

test('a form isn’t sent if its page closes during an upload', async () => {
  const toast = vi.spyOn(ZelvoBaseApp, 'showAndDismiss').mockResolvedValue();
  const page = new Lifetime();
  const uploads = new PhotoUploads(page);
  const send = vi.fn();
  choose(uploads, 'photo');
  await moment();
  const submitted = new PhotoForm(uploads).submit(send);
  page.end();
  answer('photo');
  await submitted;
  expect(send).not.toHaveBeenCalled();
  expect(toast).toHaveBeenCalledWith('normal', '照片未上传完，没有提交');
  expect(await choose(uploads, 'late')).toBe(false);
  expect(heard).toEqual([]);
});
