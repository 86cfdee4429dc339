import DOMPurify from 'dompurify';
import { pictureAddress } from './pictureAddress';

const words = (text: string) => text.trim().split(/\s+/);

// Text, layout, links and pictures are allowed. Forms, videos, scripts and anything that opens pages by itself are
// removed.
const allowed = {
  ALLOWED_TAGS: words(`
    #text a abbr address article aside b bdi bdo big blockquote br caption center cite code col colgroup dd del dfn
    div dl dt em figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i img ins kbd li main mark nav ol p pre q
    rp rt ruby s samp section small span strike strong sub sup table tbody td tfoot th thead time tr tt u ul var wbr
  `),
  ALLOWED_ATTR: words(`
    align alt bgcolor border cellpadding cellspacing color cols colspan dir face height href lang noshade nowrap
    reversed rowspan rules size span src start style title type valign width
  `),
  ALLOW_ARIA_ATTR: false,
  ALLOW_DATA_ATTR: false,
};

const purifier = DOMPurify(window);

purifier.addHook('afterSanitizeAttributes', (element) => {
  if (element.localName !== 'img') return;
  const source = pictureAddress(element.getAttribute('src'));
  if (source) element.setAttribute('src', source);
  else element.remove();
});

/** Removes all tags and attributes that aren't in the lists above. */
export function sanitizeHtml(html: string): Node | string {
  return purifier.sanitize(html, { ...allowed, RETURN_DOM_FRAGMENT: true }) ?? '';
}
