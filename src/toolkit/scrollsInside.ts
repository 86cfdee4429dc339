/** Returns whether `touched` or an element between it and `outer` can scroll along `axis`. */
export function scrollsInside(touched: Element, outer: Element, axis: 'x' | 'y'): boolean {
  for (let element: Element | null = touched; element && element !== outer; element = element.parentElement) {
    const room =
      axis === 'y' ? element.scrollHeight - element.clientHeight : element.scrollWidth - element.clientWidth;
    if (room < 1) continue;
    const style = getComputedStyle(element);
    if (/auto|scroll/.test(axis === 'y' ? style.overflowY : style.overflowX)) return true;
  }
  return false;
}
