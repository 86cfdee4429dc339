/** Returns the operating system of the phone or tablet, or undefined on any other device. */
export function phoneSystem(): 'android' | 'ios' | undefined {
  const { userAgent, maxTouchPoints } = navigator;
  if (/android/i.test(userAgent)) return 'android';
  // An iPad's user agent says "Macintosh", but a real Macintosh has no multi-touch screen.
  if (/iphone|ipad|ipod/i.test(userAgent) || (/macintosh/i.test(userAgent) && maxTouchPoints > 1))
    return 'ios';
  return undefined;
}
