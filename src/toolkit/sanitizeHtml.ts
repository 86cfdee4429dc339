import DOMPurify from 'dompurify';

const purifier = DOMPurify(window);

/** An address without a scheme takes the page's; only http and https remain. */
function pictureAddress(source: string | null): string | undefined {
  if (!source) return undefined;
  const page = location.protocol.startsWith('http') ? document.baseURI : 'https://localhost/';
  try {
    const { protocol, href } = new URL(source, page);
    return /^https?:$/.test(protocol) ? href : undefined;
  } catch {
    return undefined;
  }
}

purifier.addHook('afterSanitizeAttributes', (element) => {
  if (element.localName !== 'img') return;
  const source = pictureAddress(element.getAttribute('src'));
  if (source) element.setAttribute('src', source);
  else element.remove();
});

/** What foreign HTML has in texts, layout, links and pictures. */
export function sanitizeHtml(html: string): Node | string {
  const fragment = purifier.sanitize(html, {
    USE_PROFILES: { html: true },
    FORBID_TAGS: ['style', 'form', 'input', 'textarea', 'select', 'button', 'map', 'video', 'audio'],
    FORBID_ATTR: ['srcset', 'background'],
    RETURN_DOM_FRAGMENT: true,
  });
  return fragment ?? '';
}
