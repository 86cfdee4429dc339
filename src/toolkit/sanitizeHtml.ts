import DOMPurify from 'dompurify';
import { pictureAddress } from './pictureAddress';

const purifier = DOMPurify(window);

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
