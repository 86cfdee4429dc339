/** None in a browser on another device. */
export function phoneSystem(): 'android' | 'ios' | undefined {
  const { userAgent, maxTouchPoints } = navigator;
  if (/android/i.test(userAgent)) return 'android';
  // An iPad calls itself a Macintosh, but no Macintosh is touched with several fingers.
  if (/iphone|ipad|ipod/i.test(userAgent) || (/macintosh/i.test(userAgent) && maxTouchPoints > 1))
    return 'ios';
  return undefined;
}
