/** Web page that imitates a social network, where players can follow the game. */
export const followPage = `<!doctype html>
<html lang="zh">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>关注我们</title>
<style>
  body { display: grid; place-content: center; gap: 18px; height: 100vh; margin: 0; font: 18px sans-serif; text-align: center; background: #f8eedb; color: #5a3a22 }
  strong { font-size: 32px }
  button { min-width: 260px; padding: 16px; border: 0; border-radius: 10px; background: #96261a; color: #fff3d6; font: inherit }
  button:disabled { opacity: .6 }
</style>
<strong>江南商路</strong>
<div>新铺、新衣、新故事，第一时间告诉你</div>
<button onclick="this.disabled = true; this.textContent = '已关注'">关注</button>
<button onclick="history.back()">回到游戏</button>
</html>
`;
