/**
 * Test interface for tests in a browser: reads the controls of the top screen and taps them. Players' builds don't
 * contain it.
 */
import { type Node, nodeAt, stage, takesTaps } from '../engine';
import { callByName } from '../framework/callByName';
import { DialogViewManager } from '../mg/view/common/DialogViewManager';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { SocketClient } from '../runtime/net/SocketClient';
import { findControl, isShown, type Place, textOf } from '../testing/controls';

/** Control on the screen. Its position and size are in pixels of the web page. */
interface Found {
  x: number;
  y: number;
  width: number;
  height: number;
  text: string;
  visible: boolean;
}

const client = {
  /** Returns the name of the top screen, or an empty text if no screen is open. */
  screen: () => ViewMgr.it.getTop()?.getMediatorName() ?? '',

  /** Returns true if a screen is open, even if other screens cover it. */
  isOpen: (screen: string) => !!ViewMgr.it.getMediator(screen),

  /**
   * Returns true if a screen may soon open by itself, because the client waits for a reply or has more dialogs to show.
   */
  isBusy: () => SocketClient.it.isWaiting || !DialogViewManager.ins().isIdle,

  /** Returns a control of the top screen by its name in the layout. `place` says in which list entry the control is. */
  find(name: string, place?: Place): Found | null {
    const node = findControl(name, place);
    if (!node) return null;
    const page = stage.canvas?.getBoundingClientRect?.() ?? { left: 0, top: 0 };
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

  /** Returns true if a tap would reach the control now. */
  reaches(name: string, place?: Place) {
    const node = findControl(name, place);
    return !!node && isReachable(node);
  },

  /**
   * Taps the centre of a control. Waits until nothing covers the control, because opening and closing screens block
   * taps for some frames.
   */
  async tap(name: string, place?: Place) {
    const found = await reachable(name, place);
    const clientX = found.x + found.width / 2;
    const clientY = found.y + found.height / 2;
    for (const type of ['pointermove', 'pointerdown', 'pointerup']) {
      const options = { clientX, clientY, pointerId: 1, isPrimary: true, pointerType: 'touch', bubbles: true };
      stage.canvas?.dispatchEvent(
        new PointerEvent(type, { ...options, cancelable: true, buttons: type === 'pointerdown' ? 1 : 0 }),
      );
      // Doesn't wait before `pointerdown`, so that nothing can cover the control before it is touched.
      if (type !== 'pointermove') await nextFrame();
    }
  },
};

/** Maximum number of milliseconds to wait until a control can be tapped. */
const PATIENCE = 30_000;

async function reachable(name: string, place?: Place): Promise<Found> {
  const start = performance.now();
  for (;;) {
    const node = findControl(name, place);
    if (node && isReachable(node)) return client.find(name, place) as Found;
    if (performance.now() - start > PATIENCE) {
      const why = node ? ` that can be tapped: taps on it reach ${pathOf(hitOf(node))}` : '';
      throw new Error(`${client.screen()} shows no ${name}${why}`);
    }
    await nextFrame();
  }
}

const isReachable = (node: Node) => isShown(node) && (takesTaps(node) || passesTapsOn(node));

const hitOf = (node: Node) => nodeAt(node.toGlobal({ x: node.width / 2, y: node.height / 2 }));

const pathOf = (node: Node | null): string =>
  node ? `${pathOf(node.parent)}/${node.$varName || node.name || node.constructor.name}` : '';

/**
 * Returns true if another node takes the taps on this node: the control around a picture or text, or the frame with
 * which the new-player guide marks a control.
 */
function passesTapsOn(node: Node) {
  const hit = hitOf(node);
  return !!hit && hit !== stage && ((!node.isInteractive() && node.isWithin(hit)) || (isGuided(hit) && isGuided(node)));
}

const isGuided = (node: Node) => !!callByName('GuideNodeUtils', 'getGuideScript', node);

export type Client = typeof client;

Object.assign(globalThis, { client });

function nextFrame() {
  return new Promise((done) => requestAnimationFrame(done));
}
