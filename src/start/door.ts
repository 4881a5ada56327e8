/** The door for tests in a real page: what the top screen shows, and taps on it. Players' builds carry none of it. */
import { type Node, stage } from '../engine';
import { ViewMgr } from '../mg/view/common/ViewMgr';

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
    const node = findNode(name);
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

function findNode(name: string): Node | null {
  const view = ViewMgr.it.getTop()?.getViewComponent() as (Node & Record<string, unknown>) | null | undefined;
  if (!view || view.destroyed) return null;
  const part = view[name];
  return part instanceof Object && 'toGlobal' in part ? (part as Node) : search(view, name);
}

/** Cells of lists hold parts of their own. */
function search(node: Node, name: string): Node | null {
  for (const child of node.children as Node[]) {
    const found = child.$varName === name || child.name === name ? child : search(child, name);
    if (found) return found;
  }
  return null;
}

/** Buttons keep the label's node as their text. */
function textOf(node: Node): string {
  const { text, label } = node as Node & { text?: unknown; label?: unknown };
  return [text, label].find((value) => typeof value === 'string') ?? '';
}

function isShown(node: Node) {
  for (let at: Node | null = node; at; at = at.parent as Node | null) if (!at.visible || !at.alpha) return false;
  return true;
}

function nextFrame() {
  return new Promise((done) => requestAnimationFrame(done));
}
