/** Entry script of the web pages and of the installed app. It opens the stage while the client itself still loads. */
import { renewScripts } from '../runtime/boot/renewScripts';
import { loadChannelScripts } from './channelScripts';
import { openPage } from './openPage';

/** Milliseconds until this script opens the stage, unless the client has already opened it. */
const NEAR = 50;

// The installed app reads this value.
Object.assign(globalThis, { screenOrientation: 'portrait' });

const fault = document.getElementById('fault') as HTMLButtonElement | null;
// The button's `onclick` attribute doesn't work if the server forbids scripts inside the HTML page.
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

/**
 * Shows the error button of the web page, because there may be no stage. Keeps the first message, which names the
 * cause.
 */
function showFault(text?: string) {
  if (!fault?.hidden) return;
  if (text) fault.textContent = text;
  fault.hidden = false;
}

start().catch((error) => {
  showFault();
  throw error;
});
