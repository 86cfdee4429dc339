/** Of a picture that foreign content names. Without a scheme it takes the page's; only http and https count. */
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
