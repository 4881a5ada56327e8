/** The entry of the web pages and of the native shell's page: what can begin at once does, while the client itself is on its way. */
import { renewScripts } from '../runtime/boot/renewScripts';
import { loadChannelScripts } from './channelScripts';
import { openPage } from './openPage';

/** In milliseconds. A client that is here sooner opens the stage itself, when the graphics card has drawn the page. */
const NEAR = 50;

// The native shell reads it.
Object.assign(globalThis, { screenOrientation: 'portrait' });

const fault = document.getElementById('fault') as HTMLButtonElement | null;
// The button's own action is dead where the server forbids scripts within the page.
if (fault)
  fault.onclick = async () => {
    fault.disabled = true;
    await renewScripts();
    location.reload();
  };

async function start() {
  let stage: Promise<void> | undefined;
  const openStage = () => {
    stage ??= openPage().catch((error) => {
      showFault(tooOld());
      throw error;
    });
    return stage;
  };
  setTimeout(() => openStage().catch(() => {}), NEAR);
  await loadChannelScripts();
  const { ClientBootstrap } = await import('./ClientBootstrap');
  await ClientBootstrap.start({ openStage });
}

function tooOld() {
  const screen = 'nativeRuntime' in globalThis ? '设备' : '浏览器';
  return `当前${screen}无法显示游戏画面，请升级或更换${screen}`;
}

/** There may be no stage to say it on. What was said first is the cause. */
function showFault(text?: string) {
  if (!fault?.hidden) return;
  if (text) fault.textContent = text;
  fault.hidden = false;
}

start().catch((error) => {
  showFault();
  throw error;
});
