/** Puts the stage onto the page. */
import { App } from '../engine';
import { ScreenAdapter } from '../framework/ScreenAdapter';
import { oneFinger } from './oneFinger';

export async function openPage() {
  oneFinger();
  await App.start({ stageSize: ScreenAdapter.init, exactFit: 'nativeRuntime' in globalThis });
}
