/** Keyboard shortcuts for engineers, for example to show the frame rate, the memory or the test console. */
import { KeyboardUtils } from '../core/util/KeyboardUtils';
import { clock, Label, type Node, stage, timer } from '../engine';
import { RPMgr } from '../framework/RPMgr';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { GmMemoryView, openMemoryView, sweepAssets } from './GmMemoryView';

/**
 * How often F4 or F6 was pressed. If the new number is odd, F4 shows the frame rate and F6 logs the files in use. If it
 * is even, F4 hides the frame rate and F6 frees unused files.
 */
let presses = 0;
let frameTimes: Label | null = null;

const actions: Record<string, () => unknown> = {
  F2: () => console.log(treeText(stage)),
  F3: () => console.log(RPMgr.debugInfo()),
  F4: () => showFrameTimes(++presses % 2 === 1),
  F6: () => sweepAssets(++presses % 2 === 1),
  F9: () => (ViewMgr.it.getMediator(GmMemoryView.NAME) ? ViewMgr.it.popByName(GmMemoryView.NAME) : openMemoryView()),
  F10: () => (ViewMgr.it.getMediator('GmView') ? ViewMgr.it.popByName('GmView') : ViewMgr.it.pushByName('GmView')),
};

export function addKeyBoardEvent() {
  KeyboardUtils.it.addKeyDown((code) => actions[code]?.(), actions);
}

function treeText(node: Node, depth = 0): string {
  const name = node.$varName || node.name || '';
  const line = `${'  '.repeat(depth)}${node.$varClass || node.constructor.name} ${name} ${node.visible ? '' : '(hidden)'}`;
  return [line, ...node.children.map((child) => treeText(child as Node, depth + 1))].join('\n');
}

function showFrameTimes(shown: boolean) {
  frameTimes?.destroy();
  frameTimes = null;
  if (!shown) return;
  const label = new Label();
  Object.assign(label, { font: 'monospace', fontSize: 22, color: '#7dff9a', left: 8, top: 8, zOrder: 2000 });
  frameTimes = stage.addChild(label);
  let frames = 0;
  let since = clock.now();
  timer.frameLoop(1, label, () => {
    frames++;
    const passed = clock.now() - since;
    if (passed < 1000) return;
    label.text = `${Math.round((frames * 1000) / passed)} frames/s`;
    frames = 0;
    since = clock.now();
  });
}
