import './host';

/**
 * Returns the launch object as text, or "/" if there is none. The text can be read only once, because it contains
 * secrets.
 */
export function launchText() {
  const text = globalThis.zelvoHost?.launchText;
  if (globalThis.zelvoHost) delete globalThis.zelvoHost.launchText;
  return text || '/';
}
