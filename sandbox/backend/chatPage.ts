/** Web page for the operator's customer service: a chat that always gives the same answer. */
export const chatPage = `<!doctype html>
<html lang="zh">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>在线客服</title>
<style>
  @font-face { font-family: hky; src: url('/res/font/hky.ttf') }
  /* The same text size as in the game: 26 layout pixels of 750. */
  body { display: flex; flex-direction: column; height: 100vh; margin: 0; font: clamp(13px, 3.7vw, 30px) hky, serif; background: #f8eedb; color: #5a3a22 }
  #talk { flex: 1; overflow: auto; padding: .8em }
  p { width: fit-content; max-width: 80%; margin: 0 0 .6em; padding: .6em .9em; border-radius: .6em; background: #fffaee; overflow-wrap: anywhere }
  p.own { margin-left: auto; background: #96261a; color: #fff3d6 }
  form { display: flex; gap: .5em; padding: .6em; background: #ecdcbe }
  input { flex: 1; min-width: 0; padding: .7em; border: 1px solid #cfb58a; border-radius: .5em; font: inherit }
  button { padding: 0 1.1em; border: 0; border-radius: .5em; background: #96261a; color: #fff3d6; font: inherit }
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
