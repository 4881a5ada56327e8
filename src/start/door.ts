/** The door for tests in a real page: what the top screen shows, and taps on it. Players' builds carry none of it. */
import { stage } from '../engine';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { findControl, isShown, textOf } from '../testing/controls';

interface Found {
  /** In page pixels. */
  x: number;
  y: number;
  width: number;
  height: number;
  text: string;
  visible: boolean;
}

const client = {
  /** The top screen's name, empty before there is one. */
  screen: () => ViewMgr.it.getTop()?.getMediatorName() ?? '',

  /** A control of the top screen by its layout name. */
  find(name: string): Found | null {
    const node = findControl(name);
    if (!node) return null;
    const page = stage.canvas?.getBoundingClientRect() ?? { left: 0, top: 0 };
    const from = node.toGlobal({ x: 0, y: 0 });
    const to = node.toGlobal({ x: node.width, y: node.height });
    return {
      x: page.left + Math.min(from.x, to.x),
      y: page.top + Math.min(from.y, to.y),
      width: Math.abs(to.x - from.x),
      height: Math.abs(to.y - from.y),
      text: textOf(node),
      visible: isShown(node),
    };
  },

  /** Taps a control's middle the way a finger does. */
  async tap(name: string) {
    const found = client.find(name);
    if (!found?.visible) throw new Error(`${client.screen()} shows no ${name}`);
    const clientX = found.x + found.width / 2;
    const clientY = found.y + found.height / 2;
    for (const type of ['pointermove', 'pointerdown', 'pointerup']) {
      const options = { clientX, clientY, pointerId: 1, isPrimary: true, pointerType: 'touch', bubbles: true };
      stage.canvas?.dispatchEvent(
        new PointerEvent(type, { ...options, cancelable: true, buttons: type === 'pointerdown' ? 1 : 0 }),
      );
      await nextFrame();
    }
  },
};

export type Client = typeof client;

Object.assign(globalThis, { client });

function nextFrame() {
  return new Promise((done) => requestAnimationFrame(done));
}
