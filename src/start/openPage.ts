/** Puts the stage onto the page. */
import { App } from '../engine';
import { ScreenAdapter } from '../framework/ScreenAdapter';
import { oneFinger } from './oneFinger';

export async function openPage() {
  oneFinger();
  await App.start({ stageSize: ScreenAdapter.init, exactFit: 'nativeRuntime' in globalThis, onDark });
}

const DARK = '游戏初始化异常，请刷新游戏';

/** The page's own line, since the stage can't say it: a tap on it asks for the page again. What it says already stays. */
function onDark(isDark: boolean) {
  const fault = globalThis.document?.getElementById('fault');
  if (!fault) return;
  if (isDark && fault.hidden) fault.textContent = DARK;
  if (fault.textContent === DARK) fault.hidden = !isDark;
}
