import { hmac } from '@noble/hashes/hmac.js';
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';

/**
 * Signs a URL with the API key. Adds the time, a random number and the signature as parameters, so that the mall can
 * check the request.
 */
export function signedUrl(fullUrl: string, endpoint: string, apiKey: string) {
  const timestamp = Math.floor(Date.now() / 1000);
  const nonce = Array.from(randomBytes(9), (byte) => byte % 10).join('');
  const message = `nonce${nonce}timestamp${timestamp}url${fullUrl}`;
  const signature = bytesToHex(hmac(md5, utf8ToBytes(apiKey), utf8ToBytes(message)));
  const separator = fullUrl.endsWith(`?url=${endpoint}`) ? '&' : '?';
  return `${fullUrl}${separator}timestamp=${timestamp}&signature=${signature}&nonce=${nonce}`;
}
