/**
 * Imitates the web page of an overseas payment provider, where the player pays for one order. If `goods` is undefined,
 * the page says that the order is unknown.
 */
import type { Product } from '../game/offers';

export const stationPage = (goods: Product | undefined) => `<!doctype html>
<html lang="zh">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>海外收银台</title>
<style>
  body { display: grid; place-content: center; gap: 18px; height: 100vh; margin: 0; font: 18px sans-serif; text-align: center; background: #1d2230; color: #e8ebf4 }
  strong { font-size: 40px }
  button { min-width: 260px; padding: 16px; border: 0; border-radius: 10px; background: #35b37e; color: #fff; font: inherit }
</style>
${
  goods
    ? `<div>${goods.name}</div><strong>¥${(goods.price / 100).toFixed(2)}</strong><button>确认支付</button>`
    : '<div>订单不存在，请回到游戏重新下单</div>'
}
<script>
  const button = document.querySelector('button');
  if (button) button.onclick = async () => {
    button.disabled = true;
    const reply = await fetch(location.pathname, { method: 'POST', body: new URLSearchParams(location.search) })
      .then((response) => response.json())
      .catch(() => ({}));
    const isPaid = reply.code === 200;
    button.textContent = isPaid ? '支付成功，请回到游戏' : '支付失败，请重试';
    button.disabled = isPaid;
  };
</script>
</html>
`;
