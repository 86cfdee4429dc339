import { expect, test, vi } from 'vitest';
import { phoneSystem } from './phoneSystem';

test.each([
  ['Mozilla/5.0 (Linux; Android 14; wv) Mobile Safari', 5, 'android'],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X)', 5, 'ios'],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7)', 5, 'ios'],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7)', 0, undefined],
])('the operating system of %s with %d touch points is recognised', (userAgent, maxTouchPoints, system) => {
  vi.stubGlobal('navigator', { userAgent, maxTouchPoints });
  expect(phoneSystem()).toBe(system);
});
