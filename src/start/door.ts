/** The door for tests in a real page: what the top screen shows, and taps on it. Players' builds carry none of it. */
import { type Node, nodeAt, stage, takesTaps } from '../engine';
import { callByName } from '../framework/callByName';
import { DialogViewManager } from '../mg/view/common/DialogViewManager';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { SocketClient } from '../runtime/net/SocketClient';
import { findControl, isShown, type Place, textOf } from '../testing/controls';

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

  /** Whether a screen is open, whatever lies over it. */
  isOpen: (screen: string) => !!ViewMgr.it.getMediator(screen),

  /** Something is on its way that may open a screen by itself. */
  isBusy: () => SocketClient.it.isWaiting || !DialogViewManager.ins().isIdle,

  /** A control of the top screen by its layout name, or that of a list's row. */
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

  /** Whether a finger would reach a control now. */
  reaches(name: string, place?: Place) {
    const node = findControl(name, place);
    return !!node && isReachable(node);
  },

  /** Taps a control's middle the way a finger does, once nothing lies over it: screens that come or go lock the page for some frames. */
  async tap(name: string, place?: Place) {
    const found = await reachable(name, place);
    const clientX = found.x + found.width / 2;
    const clientY = found.y + found.height / 2;
    for (const type of ['pointermove', 'pointerdown', 'pointerup']) {
      const options = { clientX, clientY, pointerId: 1, isPrimary: true, pointerType: 'touch', bubbles: true };
      stage.canvas?.dispatchEvent(
        new PointerEvent(type, { ...options, cancelable: true, buttons: type === 'pointerdown' ? 1 : 0 }),
      );
      // Whatever may come over it now, it was free when the finger came down.
      if (type !== 'pointermove') await nextFrame();
    }
  },
};

const PATIENCE = 30_000;

async function reachable(name: string, place?: Place): Promise<Found> {
  const start = performance.now();
  for (;;) {
    const node = findControl(name, place);
    if (node && isReachable(node)) return client.find(name, place) as Found;
    if (performance.now() - start > PATIENCE) {
      const why = node ? ` that takes taps: they meet ${pathOf(hitOf(node))}` : '';
      throw new Error(`${client.screen()} shows no ${name}${why}`);
    }
    await nextFrame();
  }
}

const isReachable = (node: Node) => isShown(node) && (takesTaps(node) || passesTapsOn(node));

const hitOf = (node: Node) => nodeAt(node.toGlobal({ x: node.width / 2, y: node.height / 2 }));

const pathOf = (node: Node | null): string =>
  node ? `${pathOf(node.parent)}/${node.$varName || node.name || node.constructor.name}` : '';

/** Pictures and texts leave taps to what holds them, a control doesn't; the guide lies over what it points at, and passes taps on. */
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
