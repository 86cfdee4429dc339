/*
 * For pages that the shopping module shows in a frame (docs/embedding.md). They take this file from the module's own
 * server, and what they say through it reaches only a module that came from there.
 */
{
  const { src, dataset } = document.currentScript;
  const { port1: line, port2 } = new MessageChannel();
  parent.postMessage({ address: location.href, key: dataset.key }, new URL(src).origin, [port2]);

  for (const name of ['jsToGoods', 'jsToNative', 'getShare', 'getOrderSn'])
    window[name] = { postMessage: (text) => line.postMessage([name, String(text)]) };

  // A frame's steps would be mixed with those of the module, so the module remembers them: here each page takes the
  // place of the last one. What a script or a link left within this page is remembered here.
  const left = [];
  const stepWithin = (move) => {
    const before = [history.state, location.href];
    move();
    left.push(before);
    line.postMessage(['moved', location.href]);
  };
  history.pushState = (...step) => stepWithin(() => history.replaceState(...step));
  history.back = () => line.postMessage(['back']);
  history.go = (by) => {
    if (!by) location.reload();
    for (let step = by; step < 0; step++) history.back();
  };

  function stepBack(before) {
    if (!left.length) return location.replace(before);
    const [state, address] = left.pop();
    const { href: oldURL, hash } = location;
    history.replaceState(state, '', address);
    dispatchEvent(new PopStateEvent('popstate', { state }));
    if (location.hash !== hash) dispatchEvent(new HashChangeEvent('hashchange', { oldURL, newURL: address }));
  }

  // The module calls functions of the page, such as pay_status.
  line.onmessage = ({ data: [name, ...values] }) => {
    if (name === 'back') stepBack(...values);
    else window[name]?.(...values);
  };

  const go = (event, address) => {
    event.preventDefault();
    const move = () => location.replace(address);
    const [page, place] = address.split('#');
    const isWithin = place !== undefined && page === location.href.split('#')[0];
    if (!isWithin) line.postMessage(['leaving']);
    if (isWithin && address !== location.href) stepWithin(move);
    else move();
  };
  addEventListener('click', (event) => {
    const link = event.target.closest?.('a[href]');
    if (link && /^https?:/.test(link.href) && !event.defaultPrevented) go(event, link.href);
  });
  // Scripts that set `location`, where the browser can tell.
  window.navigation?.addEventListener('navigate', (event) => {
    const { navigationType, cancelable, destination, formData, hashChange } = event;
    if (navigationType === 'push' && cancelable && (hashChange || !destination.sameDocument) && !formData)
      go(event, destination.url);
  });
}
