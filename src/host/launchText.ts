import './host';

/** Returns the launch object as text, or "/" if there is none. It contains secrets, so it can be read only once. */
export function launchText() {
  const text = globalThis.zelvoHost?.launchText;
  if (globalThis.zelvoHost) delete globalThis.zelvoHost.launchText;
  return text || '/';
}
