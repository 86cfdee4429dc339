/**
 * Returns the full URL of a picture in foreign content, or undefined if it isn't http or https. A URL without a scheme
 * gets that of the page.
 */
export function pictureAddress(source: string | null): string | undefined {
  if (!source) return undefined;
  const page = location.protocol.startsWith('http') ? document.baseURI : 'https://localhost/';
  try {
    const { protocol, href } = new URL(source, page);
    return /^https?:$/.test(protocol) ? href : undefined;
  } catch {
    return undefined;
  }
}
