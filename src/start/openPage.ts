/** Puts the stage onto the page. */
import { App } from '../engine';
import { ScreenAdapter } from '../framework/ScreenAdapter';
import { oneFinger } from './oneFinger';

export async function openPage() {
  oneFinger();
  await App.start({ stageSize: ScreenAdapter.init, exactFit: 'nativeRuntime' in globalThis, onDark });
}

/** The page's own line, since the stage can't say it: a tap on it asks for the page again. */
function onDark(isDark: boolean) {
  const fault = globalThis.document?.getElementById('fault');
  if (!fault) return;
  fault.textContent = '游戏初始化异常，请刷新游戏';
  fault.hidden = !isDark;
}
