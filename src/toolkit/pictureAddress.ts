/**
 * Returns the full URL for the `src` of a picture in a server's HTML, or undefined if the URL isn't http or https. A
 * URL without a scheme gets https, or http if the module was loaded over http.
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
