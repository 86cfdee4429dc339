import './host';

/** The text that the app started the module with, "/" without one. It holds secrets and can be read only once. */
export function launchText() {
  const text = globalThis.zelvoHost?.launchText;
  if (globalThis.zelvoHost) delete globalThis.zelvoHost.launchText;
  return text || '/';
}
