import { afterEach, expect, test, vi } from 'vitest';
import { credentials } from './credentials';
import { onHostCall } from './hostCalls';
import { launchText } from './launchText';
import { MethodChannel, NotImplementedError } from './MethodChannel';

const call = vi.fn();

afterEach(() => {
  globalThis.zelvoHost = undefined;
  call.mockReset();
});

test('the launch text can be read only once', () => {
  globalThis.zelvoHost = { call, launchText: '{"token":"secret"}' };
  expect(launchText()).toBe('{"token":"secret"}');
  expect(globalThis.zelvoHost).not.toHaveProperty('launchText');
  expect(launchText()).toBe('/');
  globalThis.zelvoHost = undefined;
  expect(launchText()).toBe('/');
});

test('a call returns the app’s reply or throws its error', async () => {
  globalThis.zelvoHost = { call };
  call.mockResolvedValueOnce({ address_id: 7 }).mockRejectedValueOnce(new Error('cancelled'));
  const channel = new MethodChannel('plugin');
  expect(await channel.invoke('AddressListPage')).toEqual({ address_id: 7 });
  expect(call).toHaveBeenCalledWith('plugin', 'AddressListPage', null);
  await expect(channel.invoke('OrderEvalutePage', { order_id: 9007199254740993n })).rejects.toThrow(
    'cancelled',
  );
  expect(call).toHaveBeenLastCalledWith('plugin', 'OrderEvalutePage', { order_id: '9007199254740993' });
});

test('a call without a handler in the app fails, except on an optional channel', async () => {
  call.mockRejectedValue(new Error('not implemented'));
  for (const host of [undefined, { call }]) {
    globalThis.zelvoHost = host;
    await expect(new MethodChannel('plugin').invoke('Close')).rejects.toBeInstanceOf(NotImplementedError);
    expect(await new MethodChannel('platform', { optional: true }).invoke('pop')).toBeUndefined();
  }
});

test('if a method has several handlers, only the latest one is called', async () => {
  globalThis.zelvoHost = { call };
  const heard: string[] = [];
  const receive = async (argument: string) => {
    expect(globalThis.zelvoHost?.receive?.('refresh', argument)).toBe('success');
    await Promise.resolve();
  };
  const releaseFirst = onHostCall('refresh', (argument) => heard.push(`first ${argument}`));
  const releaseSecond = onHostCall('refresh', (argument) => heard.push(`second ${argument}`));
  const releaseThird = onHostCall('refresh', (argument) => heard.push(`third ${argument}`));
  await receive('a');
  releaseSecond();
  releaseThird();
  await receive('b');
  releaseFirst();
  await receive('c');
  expect(heard).toEqual(['third a', 'first b']);
});

test('credentials are written in order, even after a write that fails or never ends', async () => {
  vi.useFakeTimers();
  const stored = new Map<string, string>();
  const later = <T>(ms: number, work: () => T) =>
    new Promise<T>((resolve) => setTimeout(() => resolve(work()), ms));
  globalThis.zelvoHost = {
    call,
    credentials: {
      read: (key) => later(0, () => stored.get(key) ?? null),
      write: (key, value) => {
        if (value === 'broken') return Promise.reject(new Error());
        if (value === 'unanswered') return new Promise(() => {});
        return later(20 / value.length, () => stored.set(key, value));
      },
      delete: (key) => later(0, () => stored.delete(key)),
    },
  };
  credentials.write('Token', 'a');
  credentials.write('Token', 'broken');
  credentials.write('Token', 'unanswered');
  credentials.write('Token', 'later and faster');
  const written = credentials.read('Token');
  credentials.delete('Token');
  const deleted = credentials.read('Token');
  await vi.runAllTimersAsync();
  expect(await Promise.all([written, deleted])).toEqual(['later and faster', undefined]);
  vi.useRealTimers();
});
