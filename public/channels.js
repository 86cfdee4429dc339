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

  // The module calls functions of the page, such as pay_status.
  line.onmessage = ({ data: [name, ...values] }) => window[name]?.(...values);

  // A frame's steps would be mixed with those of the module, so the module remembers them: here each page takes the
  // place of the last one.
  const go = (event, address) => {
    event.preventDefault();
    location.replace(address);
  };
  addEventListener('click', (event) => {
    const link = event.target.closest?.('a[href]');
    if (link && /^https?:/.test(link.href) && !event.defaultPrevented) go(event, link.href);
  });
  // Scripts that set `location`, where the browser can tell.
  window.navigation?.addEventListener('navigate', (event) => {
    const { navigationType, cancelable, destination, formData } = event;
    if (navigationType === 'push' && cancelable && !destination.sameDocument && !formData)
      go(event, destination.url);
  });
}
