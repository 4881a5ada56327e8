/** Opens the stage, on which the game is drawn, in the web page. */
import { App } from '../engine';
import { ScreenAdapter } from '../framework/ScreenAdapter';
import { oneFinger } from './oneFinger';

export async function openPage() {
  oneFinger();
  await App.start({ stageSize: ScreenAdapter.init, exactFit: 'nativeRuntime' in globalThis, onDark });
}

const DARK = '游戏初始化异常，请刷新游戏';

/**
 * Shows a message of the web page while the graphics card can't draw the game. A tap on the message reloads the page.
 * If the page already shows another message, that one stays.
 */
function onDark(isDark: boolean) {
  const fault = globalThis.document?.getElementById('fault');
  if (!fault) return;
  if (isDark && fault.hidden) fault.textContent = DARK;
  if (fault.textContent === DARK) fault.hidden = !isDark;
}
