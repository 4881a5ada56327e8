/**
 * Shows badges, such as red dots, on controls. A feature switches on a path such as "RP_1.RP_2". All controls that are
 * bound to this path, or to "RP_1" above it, then show a badge.
 */
import { type Callback, engineHooks, type Image, type Node, NodeEvent, runCallback } from '../engine';
import { type ERPIconType, eRpSkinType, RPFactory } from './RPFactory';

export interface BadgeExtra {
  skinType?: eRpSkinType;
  /**
   * True if the player can ignore the badge, for example when something could be bought or upgraded. By default, this
   * is true only for badges that look like an arrow (`eRpSkinType.upType`).
   */
  isOptional?: boolean;
}

export interface BadgeOptions extends BadgeExtra {
  /** Called with the badge's icon, so that the caller can place it. */
  callback?: Callback;
  x?: number;
  y?: number;
  right?: number;
  top?: number;
  /**
   * True for controls that lead to a screen. Such controls don't show optional badges; the controls inside the screen
   * do.
   */
  isWay?: boolean;
}

interface Binding {
  node: Node;
  kind: ERPIconType | null;
  options: BadgeOptions;
}

interface Branch {
  on: boolean;
  /** How many badges are switched on for this path and all paths below it, such as "RP_1.RP_2" below "RP_1". */
  count: number;
  /** Like `count`, but without optional badges, which the player can ignore. */
  calls: number;
  extra?: BadgeExtra;
  parent: Branch | null;
  children: Map<string, Branch>;
  bindings: Binding[];
}

/** Temporary x and y of a new badge. `place` replaces them, unless a callback has already moved the badge. */
const NOWHERE = -10000;

export class RPMgr {
  private static root = newBranch(null);
  /** Maps badge paths, such as "RP_1.RP_2", to their branches, so that no search through the tree is needed. */
  private static paths = new Map<string, Branch>();
  /**
   * Badge paths, such as "RP_1.RP_2", to which each node is bound. The node shows a badge while one of these paths is
   * switched on.
   */
  private static bound = new WeakMap<Node, Set<Branch>>();
  private static icons = new WeakMap<Node, Image>();

  static show(path: string, extra?: BadgeExtra) {
    RPMgr.set(path, true, extra);
  }

  static hide(path: string, _flag?: boolean, extra?: BadgeExtra) {
    RPMgr.set(path, false, extra);
  }

  /** Hides the badges of a path and of all paths below it. */
  static hideAll(path: string) {
    RPMgr.set(path, false);
    for (const segment of RPMgr.paths.get(path)?.children.keys() ?? []) RPMgr.hideAll(`${path}.${segment}`);
  }

  /** Returns true if this badge path or any path below it is on. */
  static isShow(path: string) {
    return (RPMgr.paths.get(path)?.count ?? 0) > 0;
  }

  /** Returns true if this path or any path below it has a badge that the player shouldn't ignore (see `isOptional`). */
  static isCalled(path: string) {
    return (RPMgr.paths.get(path)?.calls ?? 0) > 0;
  }

  /**
   * Binds a node to a badge path, so that the node shows a badge while the path is switched on. Updates the badge
   * immediately.
   */
  static setNode(node: Node, path: string, kind: ERPIconType | BadgeExtra | null = null, options: BadgeOptions = {}) {
    if (!node || node.destroyed) return;
    const branch = RPMgr.branch(path);
    const binding: Binding =
      typeof kind === 'object' && kind
        ? { node, kind: null, options: { ...kind, ...options } }
        : { node, kind: kind as ERPIconType | null, options };
    branch.bindings = branch.bindings.filter((other) => other.node !== node);
    branch.bindings.push(binding);
    const paths = RPMgr.bound.get(node) ?? new Set();
    RPMgr.bound.set(node, paths.add(branch));
    node.once(NodeEvent.Destroyed, RPMgr, RPMgr.releaseOne);
    RPMgr.refresh(binding, branch);
  }

  /**
   * Binds a node to this badge path only, and removes its other bindings. Use this when a list entry or tab shows other
   * data than before.
   */
  static rebind(...binding: Parameters<typeof RPMgr.setNode>) {
    RPMgr.releaseOne(binding[0]);
    RPMgr.setNode(...binding);
  }

  /**
   * Unbinds a node from a badge path and from all paths below it. If no node is given, unbinds all nodes, even those of
   * other screens. Doesn't switch the paths on or off.
   */
  static removeNode(path: string, _flag?: boolean, node?: Node) {
    const branch = RPMgr.paths.get(path);
    if (branch) RPMgr.unbindAll(branch, node);
  }

  /** Unbinds a node and its children from all badge paths. Destroyed nodes are unbound automatically. */
  static release(node: Node) {
    RPMgr.releaseOne(node);
    for (const child of node.children) RPMgr.release(child);
  }

  /** Unbinds all nodes from the badge paths below this one. */
  static removeAllChildNode(path: string) {
    const branch = RPMgr.paths.get(path);
    if (!branch) return;
    for (const child of branch.children.values()) RPMgr.unbindAll(child);
  }

  /** Shows or hides a badge on a node directly, without a badge path. */
  static setIcon(show: boolean, node: Node, kind: ERPIconType | BadgeExtra | null = null, options: BadgeOptions = {}) {
    if (!node || node.destroyed) return;
    const extra = typeof kind === 'object' && kind ? kind : undefined;
    RPMgr.draw(node, show, typeof kind === 'object' ? null : kind, { ...extra, ...options });
  }

  static isShowByNode(node: Node) {
    return !!RPMgr.icons.get(node)?.visible;
  }

  static clear() {
    for (const branch of RPMgr.paths.values()) RPMgr.unbind(branch);
    RPMgr.root = newBranch(null);
    RPMgr.paths = new Map();
  }

  /** Number of bindings between nodes and badge paths. A node that is bound to two paths counts twice. */
  static get boundCount() {
    return [...RPMgr.paths.values()].reduce((sum, { bindings }) => sum + bindings.length, 0);
  }

  /** Lists all badge paths that are switched on, with the number of nodes bound to each. */
  static debugInfo() {
    const on = [...RPMgr.paths].filter(([, branch]) => branch.on);
    return on.map(([path, branch]) => `${path} (${branch.bindings.length})`).join('\n');
  }

  private static set(path: string, on: boolean, extra?: BadgeExtra) {
    const known = RPMgr.paths.get(path);
    if (known ? known.on === on && (!extra || isAlike(known.extra, extra)) : !on) return;
    const branch = known ?? RPMgr.branch(path);
    const [count, calls] = [Number(branch.on), Number(isCalling(branch))];
    branch.on = on;
    if (extra) branch.extra = extra;
    const change = { count: Number(on) - count, calls: Number(isCalling(branch)) - calls };
    for (let at: Branch | null = branch; at; at = at.parent) {
      const before = [at.count > 0, at.calls > 0];
      at.count += change.count;
      at.calls += change.calls;
      const isSame = before[0] === at.count > 0 && before[1] === at.calls > 0;
      if (!isSame || at === branch) RPMgr.refreshAll(at);
    }
  }

  private static branch(path: string): Branch {
    const known = RPMgr.paths.get(path);
    if (known) return known;
    let at = RPMgr.root;
    let name = '';
    for (const segment of path.split('.')) {
      name = name ? `${name}.${segment}` : segment;
      let next = at.children.get(segment);
      if (!next) {
        next = newBranch(at);
        at.children.set(segment, next);
        RPMgr.paths.set(name, next);
      }
      at = next;
    }
    return at;
  }

  private static refreshAll(branch: Branch) {
    for (const binding of branch.bindings) RPMgr.refresh(binding, branch);
  }

  private static refresh({ node, kind, options }: Binding, branch: Branch) {
    const paths = RPMgr.bound.get(node);
    const on = !!paths && [...paths].some((path) => (options.isWay ? path.calls : path.count) > 0);
    RPMgr.draw(node, on, kind, { ...branch.extra, ...options });
  }

  private static releaseOne(node: Node) {
    for (const branch of [...(RPMgr.bound.get(node) ?? [])]) RPMgr.unbind(branch, node);
  }

  private static unbind(branch: Branch, only?: Node) {
    const gone = only ? branch.bindings.filter(({ node }) => node === only) : branch.bindings;
    branch.bindings = only ? branch.bindings.filter(({ node }) => node !== only) : [];
    for (const binding of gone) {
      RPMgr.bound.get(binding.node)?.delete(branch);
      if (!binding.node.destroyed) RPMgr.refresh(binding, branch);
    }
  }

  private static unbindAll(branch: Branch, only?: Node) {
    RPMgr.unbind(branch, only);
    for (const child of branch.children.values()) RPMgr.unbindAll(child, only);
  }

  private static draw(node: Node, show: boolean, kind: ERPIconType | null, options: BadgeOptions) {
    let icon = RPMgr.icons.get(node);
    if (!show) {
      if (icon && !icon.destroyed) icon.visible = false;
      return;
    }
    const isNew = !icon || icon.destroyed;
    if (!icon || isNew) {
      icon = RPFactory.createIcon(kind, options.skinType).pos(NOWHERE, NOWHERE);
      RPMgr.icons.set(node, icon);
      node.addChild(icon);
    }
    icon.skin = RPFactory.skinOf(kind, options.skinType);
    icon.visible = true;
    runCallback(options.callback, icon);
    if (isNew) place(icon, options);
  }
}

const isCalling = ({ on, extra }: Branch) => on && !(extra?.isOptional ?? extra?.skinType === eRpSkinType.upType);

const isAlike = (a: BadgeExtra | undefined, b: BadgeExtra) =>
  a?.skinType === b.skinType && a?.isOptional === b.isOptional;

/** Moves a new badge to the upper right corner of its node, unless the options or a callback set another position. */
function place(icon: Image, { x, y, right = -8, top = -8 }: BadgeOptions) {
  if (icon.x === NOWHERE) {
    if (x === undefined) icon.right = right;
    else icon.x = x;
  }
  if (icon.y === NOWHERE) {
    if (y === undefined) icon.top = top;
    else icon.y = y;
  }
}

// Removes the badges of the old row when a list reuses a cell for another row.
engineHooks.rowChanged = (cell) => RPMgr.release(cell);

function newBranch(parent: Branch | null): Branch {
  return { on: false, count: 0, calls: 0, parent, children: new Map(), bindings: [] };
}
