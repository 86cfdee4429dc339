import { Envelope, endpoint } from './server/endpoint';
import { wechatPayment } from './wechat';

/** The value tree has a server of its own, whose answers have another format. */
endpoint('pay_tree', (state, { order_sn }) => {
  const data = { ...wechatPayment(state, order_sn, () => {}), version: '1' };
  return new Envelope({ code: 'success', data });
});

/** Returns a page of the value tree, like those from `tree_index.php`. */
export const treePage = (module: string, query: URLSearchParams) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>衡值树</title>
<script src="${module}/channels.js"></script>
<style>
  body { margin: 0; padding: 24px; font: 16px sans-serif; color: #2d4a2f; background: #eef7ea; text-align: center }
  button, a { display: block; width: 100%; box-sizing: border-box; margin: 12px 0; padding: 12px; border: 0;
    border-radius: 24px; font: inherit; color: #fff; background: #3c8a44; text-decoration: none }
</style>
<svg viewBox="0 0 24 24" width="110" fill="#3c8a44"><path d="M12 1 5 10h3l-5 7h18l-5-7h3z"/><path fill="#8a5a2b" d="M10.5 17h3v6h-3z"/></svg>
<p>${query.get('act') === 'records' ? '浇水记录：今天 10 克' : '我的衡值树已经长到第 3 级'}</p>
<p id="status" role="status"></p>
<a href="?act=records">浇水记录</a>
<button onclick="jsToGoods.postMessage('123')">买肥料</button>
<button onclick="getOrderSn.postMessage('T20240501001,8801')">微信支付浇水</button>
<button onclick='getShare.postMessage(JSON.stringify({ webUrl: location.href, webTitle: "衡值树", webContent: "一起种树" }))'>分享</button>
<button onclick="jsToNative.postMessage('userInfo')">个人中心</button>
<button onclick="jsToNative.postMessage('teturn')">返回商城</button>
<script>
  function pay_status(status) {
    document.querySelector('#status').textContent = status === 1 ? '支付成功，小树长高了' : '支付未完成';
  }
</script>
`;
