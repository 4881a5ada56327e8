/** The operator's customer service: a page where somebody always answers. */
export const chatPage = `<!doctype html>
<html lang="zh">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>在线客服</title>
<style>
  body { display: flex; flex-direction: column; height: 100vh; margin: 0; font: 16px sans-serif; background: #f8eedb; color: #5a3a22 }
  #talk { flex: 1; overflow: auto; padding: 12px }
  p { width: fit-content; max-width: 80%; margin: 0 0 10px; padding: 10px 14px; border-radius: 10px; background: #fffaee; overflow-wrap: anywhere }
  p.own { margin-left: auto; background: #96261a; color: #fff3d6 }
  form { display: flex; gap: 8px; padding: 10px; background: #ecdcbe }
  input { flex: 1; min-width: 0; padding: 12px; border: 1px solid #cfb58a; border-radius: 8px; font: inherit }
  button { padding: 0 18px; border: 0; border-radius: 8px; background: #96261a; color: #fff3d6; font: inherit }
</style>
<div id="talk"><p>掌柜您好，这里是在线客服。请问有什么可以帮您？</p></div>
<form><input name="text" maxlength="200" placeholder="写下您的问题"><button>发送</button></form>
<script>
  const talk = document.getElementById('talk');
  const say = (text, kind) => {
    const line = talk.appendChild(document.createElement('p'));
    line.textContent = text;
    line.className = kind;
    line.scrollIntoView();
  };
  document.querySelector('form').onsubmit = (event) => {
    event.preventDefault();
    const field = event.target.text;
    const text = field.value.trim();
    if (!text) return;
    field.value = '';
    say(text, 'own');
    setTimeout(() => say('已经记下了，我们会尽快处理。', ''), 600);
  };
</script>
</html>
`;
