/**
 * Base class of everything on the stage: a PixiJS container with a size, distances from the parent's edges, input and
 * events.
 */
import 'pixi.js/events';
import { Bounds, ObservablePoint, Point, ViewContainer } from 'pixi.js';
import { keepCached } from './cachedNodes';
import { type Listener, reportLater } from './EventDispatcher';
import { type Callback, runCallback } from './Handler';
import { NodeEvent } from './NodeEvent';
import { pointerPlace } from './pointerPlace';
import type { Component } from './scene/Component';
import { timer } from './Timer';

/** Distances from the edges or the centre of the parent, in layout pixels. Undefined if not set. */
export interface Edges {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  centerX?: number;
  centerY?: number;
}

interface EmitterEntry {
  fn: Listener;
  context: unknown;
  once: boolean;
}

const degrees = Math.PI / 180;
const local = new Point();
const noEdges: Edges = Object.freeze({});
let nodeCount = 0;

export class Node extends ViewContainer {
  declare children: Node[];
  declare parent: Node | null;

  /** Name of the PixiJS render pipe that draws this node. Empty if the node itself draws nothing. */
  override renderPipeId = '';
  override readonly batched: boolean = true;

  override name = '';
  /** Name of this node in its layout. The screen that owns the node has a field with this name. */
  $varName?: string;
  /** Class name of the screen or list cell to which this node belongs. */
  $viewName?: string;
  /** Type of this control in the layout, such as "Button". */
  $varClass?: string;
  readonly $_GID = ++nodeCount;
  /** Any data that other code wants to store on this node. */
  tag: unknown = null;

  private ownWidth: number | undefined;
  private ownHeight: number | undefined;
  private edges: Edges = noEdges;
  private anchorXFraction: number | undefined;
  private anchorYFraction: number | undefined;
  private inputOn: boolean | undefined;
  private passesTaps = false;
  private isSwitchedOff = false;
  private isGray = false;
  private data: unknown = null;
  private staged = false;
  /** True while the node moves from one parent on the stage to another, so that its animations continue. */
  private moving = false;
  /** True while `sizeChanged` runs, so that it doesn't call itself. */
  private laying = false;
  /** True once `destroy` has been called. */
  private ending = false;
  private components: Component[] | undefined;
  private tapHandler: Callback | null = null;

  constructor() {
    super({});
    this.allowChildren = true;
  }

  // ---- size and position

  /** Width that was set, otherwise the width of the content. Set it to NaN to use the width of the content again. */
  override get width(): number {
    return this.ownWidth ?? this.contentWidth();
  }

  override set width(value: number) {
    const width = Number.isNaN(value) ? undefined : value;
    if (this.ownWidth === width) return;
    this.ownWidth = width;
    this.sizeChanged();
  }

  override get height(): number {
    return this.ownHeight ?? this.contentHeight();
  }

  override set height(value: number) {
    const height = Number.isNaN(value) ? undefined : value;
    if (this.ownHeight === height) return;
    this.ownHeight = height;
    this.sizeChanged();
  }

  get hasWidth() {
    return this.ownWidth !== undefined;
  }

  get hasHeight() {
    return this.ownHeight !== undefined;
  }

  size(width: number, height: number): this {
    this.width = width;
    this.height = height;
    return this;
  }

  pos(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  /** Width including the scale. */
  get displayWidth() {
    return this.width * Math.abs(this.scaleX);
  }

  get displayHeight() {
    return this.height * Math.abs(this.scaleY);
  }

  /** Width of the content, used if no width was set. Pictures and texts override this method. */
  protected contentWidth(): number {
    let width = 0;
    for (const child of this.children) {
      if (!child.visible || child.edges.right !== undefined || child.edges.centerX !== undefined) continue;
      width = Math.max(width, child.x + (child.width - child.pivotX) * child.scaleX);
    }
    return width;
  }

  protected contentHeight(): number {
    let height = 0;
    for (const child of this.children) {
      if (!child.visible || child.edges.bottom !== undefined || child.edges.centerY !== undefined) continue;
      height = Math.max(height, child.y + (child.height - child.pivotY) * child.scaleY);
    }
    return height;
  }

  /**
   * Updates the layout after a change of size. Subclasses call this method when the size of their content has changed.
   */
  protected sizeChanged() {
    if (this.destroyed || this.laying) return;
    this.laying = true;
    // The distances from the parent's edges may change the size. Apply them before `onResize`, so that it sees the
    // final size, and again afterwards, in case `onResize` has changed the size, too.
    this.layoutSelf();
    this.applyAnchor();
    this.onViewUpdate();
    this.onResize();
    this.layoutSelf();
    for (const child of this.children) child.layoutSelf();
    this.laying = false;
    if (this.listenerCount(NodeEvent.Resize)) this.emit(NodeEvent.Resize, this);
    this.parent?.childResized?.(this);
  }

  /** Called when the size has changed. Subclasses arrange their parts here. */
  protected onResize() {}

  /**
   * Called when a child was resized, shown, hidden, added or removed. `HBox` and `VBox` arrange their children here.
   */
  childResized(_child: Node) {
    if (this.ownWidth === undefined || this.ownHeight === undefined) this.sizeChanged();
  }

  // ---- rotation, scale, pivot and drawing order

  override get rotation(): number {
    return super.rotation / degrees;
  }

  /** Rotation in degrees. */
  override set rotation(value: number) {
    super.rotation = value * degrees;
  }

  override get angle(): number {
    return this.rotation;
  }

  override set angle(value: number) {
    this.rotation = value;
  }

  get scaleX() {
    return this.scale.x;
  }

  set scaleX(value: number) {
    if (this.scale.x === value) return;
    this.scale.x = value;
    this.layoutSelf();
  }

  get scaleY() {
    return this.scale.y;
  }

  set scaleY(value: number) {
    if (this.scale.y === value) return;
    this.scale.y = value;
    this.layoutSelf();
  }

  get pivotX() {
    return this.pivot.x;
  }

  set pivotX(value: number) {
    this.pivot.x = value;
    this.layoutSelf();
  }

  get pivotY() {
    return this.pivot.y;
  }

  set pivotY(value: number) {
    this.pivot.y = value;
    this.layoutSelf();
  }

  /** Horizontal pivot as a fraction of the width; 0.5 is the middle. The pivot moves when the width changes. */
  get anchorX(): number | undefined {
    return this.anchorXFraction;
  }

  set anchorX(value: number | undefined) {
    this.anchorXFraction = value;
    this.applyAnchor();
    this.layoutSelf();
  }

  get anchorY(): number | undefined {
    return this.anchorYFraction;
  }

  set anchorY(value: number | undefined) {
    this.anchorYFraction = value;
    this.applyAnchor();
    this.layoutSelf();
  }

  /**
   * Nodes with a higher value are in front of their siblings. If the values are equal, the node that was added later is
   * in front.
   */
  get zOrder() {
    return this.zIndex;
  }

  set zOrder(value: number) {
    this.zIndex = value;
  }

  private applyAnchor() {
    if (this.anchorXFraction !== undefined) this.pivot.x = this.width * this.anchorXFraction;
    if (this.anchorYFraction !== undefined) this.pivot.y = this.height * this.anchorYFraction;
  }

  // ---- distances from the parent's edges

  get left() {
    return this.edges.left;
  }

  set left(value: number | undefined) {
    this.setEdge('left', value);
  }

  get right() {
    return this.edges.right;
  }

  set right(value: number | undefined) {
    this.setEdge('right', value);
  }

  get top() {
    return this.edges.top;
  }

  set top(value: number | undefined) {
    this.setEdge('top', value);
  }

  get bottom() {
    return this.edges.bottom;
  }

  set bottom(value: number | undefined) {
    this.setEdge('bottom', value);
  }

  get centerX() {
    return this.edges.centerX;
  }

  set centerX(value: number | undefined) {
    this.setEdge('centerX', value);
  }

  get centerY() {
    return this.edges.centerY;
  }

  set centerY(value: number | undefined) {
    this.setEdge('centerY', value);
  }

  private setEdge(edge: keyof Edges, value: number | undefined) {
    if (this.edges === noEdges) this.edges = {};
    this.edges[edge] = value === undefined || Number.isNaN(value) ? undefined : value;
    this.layoutSelf();
  }

  /** Sets the position and size of this node from its distances to the parent's edges. Does nothing if none are set. */
  layoutSelf() {
    const parent = this.parent;
    if (this.edges === noEdges || !parent || this.destroyed) return;
    const { left, right, top, bottom, centerX, centerY } = this.edges;
    if (left !== undefined || right !== undefined || centerX !== undefined) {
      const room = parent.width;
      if (left !== undefined && right !== undefined)
        this.width = Math.max(0, room - left - right) / Math.abs(this.scaleX || 1);
      this.x = place(left, right, centerX, room, this.width, this.pivotX, this.scaleX);
    }
    if (top !== undefined || bottom !== undefined || centerY !== undefined) {
      const room = parent.height;
      if (top !== undefined && bottom !== undefined)
        this.height = Math.max(0, room - top - bottom) / Math.abs(this.scaleY || 1);
      this.y = place(top, bottom, centerY, room, this.height, this.pivotY, this.scaleY);
    }
  }

  // ---- children

  override addChild<U extends any[]>(...children: U): U[0] {
    if (this.destroyed) return children[0];
    for (const child of children) {
      if (child.destroyed) continue;
      const same = child.parent === this;
      child.moving = this.staged;
      super.addChild(child);
      child.moving = false;
      this.sortLater(child);
      if (!same) this.attached(child);
    }
    return children[0];
  }

  override addChildAt<U>(child: U, index: number): U {
    const node = child as unknown as Node;
    if (this.destroyed || node.destroyed) return child;
    const same = node.parent === this;
    node.moving = this.staged;
    super.addChildAt(node, Math.max(0, Math.min(index, this.children.length - (same ? 1 : 0))));
    node.moving = false;
    this.sortLater(node);
    if (!same) this.attached(node);
    return child;
  }

  /** Makes PixiJS sort the children before the next redraw if any of them has a `zOrder`. */
  private sortLater({ zIndex }: Node) {
    if (zIndex) this.sortableChildren = true;
    if (this.sortableChildren) this.sortDirty = true;
  }

  override removeChild<U extends any[]>(...children: U): U[0] {
    for (const child of children) {
      if (!child || child.parent !== this) continue;
      super.removeChild(child);
      this.detached(child);
    }
    return children[0];
  }

  /** Removes the children without destroying them. */
  override removeChildren(from = 0, to = this.children.length): Node[] {
    const removed = this.children.slice(from, to);
    this.removeChild(...removed);
    return removed;
  }

  override getChildByName<T extends Node = Node>(name: string): T | null {
    return (this.children.find((child) => child.name === name) as T | undefined) ?? null;
  }

  /** Finds a node by its name among all nodes inside this one. Returns null if there is none. */
  findByName<T extends Node = Node>(name: string): T | null {
    for (const child of this.children) {
      const found = child.name === name || child.$varName === name ? child : child.findByName?.(name);
      if (found) return found as T;
    }
    return null;
  }

  destroyChildren() {
    for (const child of [...this.children]) child.destroy();
  }

  private attached(child: Node) {
    child.layoutSelf?.();
    if (this.staged) child.setStaged?.(true);
    this.childResized(child);
  }

  private detached(child: Node) {
    if (this.staged && !child.moving) child.setStaged?.(false);
    if (!this.ending) this.childResized(child);
  }

  /** True if this node is on the stage. */
  get onStage() {
    return this.staged;
  }

  /** Called by the parent when this node was added to the stage or removed from it. */
  setStaged(staged: boolean) {
    if (this.staged === staged) return;
    this.staged = staged;
    for (const child of [...this.children]) child.setStaged?.(staged);
    for (const component of this.components ?? []) component.setActive(staged);
    if (this.cached) keepCached(this, staged);
    if (this.listenerCount(NodeEvent.Staged)) this.emit(NodeEvent.Staged, staged);
    this.onStaged(staged);
  }

  /** Called when this node was added to the stage (true) or removed from it (false). */
  protected onStaged(_staged: boolean) {}

  override get visible(): boolean {
    return super.visible;
  }

  override set visible(value: boolean) {
    if (super.visible === !!value) return;
    super.visible = !!value;
    this.parent?.childResized?.(this);
  }

  /** Returns true if this node is the other node itself, or is anywhere inside the other node. */
  isWithin(other: Node | null | undefined): boolean {
    for (let at: Node | null = this; at; at = at.parent) if (at === other) return true;
    return false;
  }

  // ---- components

  /** Adds a component, which gives this node more behaviour. If a class is given, creates the component first. */
  addComponent<T extends Component>(component: T | (new () => T)): T {
    const added = typeof component === 'function' ? new component() : component;
    added.owner = this;
    if (this.components) this.components.push(added);
    else this.components = [added];
    if (this.staged) added.setActive(true);
    return added;
  }

  /** Returns the component of the given class, if this node has one. */
  getComponent<T extends Component>(type: new (...args: any[]) => T): T | undefined {
    return this.components?.find((component) => component instanceof type) as T | undefined;
  }

  /** Removes the components of the given class, or all components. */
  removeComponents(type?: new (...args: any[]) => Component) {
    const ended = this.components?.filter((component) => !type || component instanceof type) ?? [];
    this.components = this.components?.filter((component) => !ended.includes(component));
    for (const component of ended) component.end();
  }

  // ---- event listeners

  /**
   * Adds a listener. The game passes the listener's owner before the function. PixiJS itself passes the function first.
   */
  override on(event: string, owner: object, fn: Listener): this;
  override on(event: any, fn: any, context?: any): this;
  override on(event: any, a: any, b?: any): this {
    return this.listen(event, a, b, false);
  }

  override once(event: string, owner: object, fn: Listener): this;
  override once(event: any, fn: any, context?: any): this;
  override once(event: any, a: any, b?: any): this {
    return this.listen(event, a, b, true);
  }

  override off(event: string, owner: object, fn: Listener): this;
  override off(event: any, fn?: any, context?: any, once?: boolean): this;
  override off(event: any, a?: any, b?: any, once?: boolean): this {
    if (typeof b === 'function') super.off(event, b, a);
    else super.off(event, a, b, once);
    this.updateInput();
    return this;
  }

  private listen(event: string, a: any, b: any, once: boolean): this {
    // Checks `b` to find out which argument is the function. `a` is also a function if the listener's owner is a class.
    const [fn, owner] = typeof b === 'function' ? [b, a] : [a, b ?? this];
    if (this.destroyed || this.listensFor(event, owner, fn)) return this;
    if (once) super.once(event, fn, owner);
    else super.on(event, fn, owner);
    this.updateInput();
    if (event === NodeEvent.Tap) Node.tapHeard?.(this);
    return this;
  }

  /** Called for each node that gets a listener for taps. `showTapNames` uses it to write names on these nodes. */
  static tapHeard: ((node: Node) => void) | undefined;

  /**
   * Returns true if this node has any listener for an event. If `fn` is given, looks only for this owner and function.
   */
  listensFor(event: string, owner?: unknown, fn?: Listener): boolean {
    if (!fn) return this.listenerCount(event) > 0;
    return this.entriesOf(event).some((entry) => entry.fn === fn && entry.context === owner);
  }

  /** Removes all listeners of an owner from this node. */
  offAllCaller(owner: unknown): this {
    for (const event of this.eventNames() as string[]) {
      for (const entry of this.entriesOf(event)) if (entry.context === owner) super.off(event, entry.fn, owner);
    }
    this.updateInput();
    return this;
  }

  /**
   * Sends an event to the listeners of this node. If `data` is an array, its elements are passed as separate arguments.
   */
  event(name: string, data?: unknown): boolean {
    if (this.destroyed) return false;
    return this.tellListeners(name, Array.isArray(data) ? data : [data]);
  }

  /**
   * Calls the listeners of an event until `isStopped` returns true. If one listener throws an error, the others are
   * still called.
   */
  tellListeners(event: string, args: unknown[], isStopped = () => false): boolean {
    const entries = this.entriesOf(event);
    for (const { fn, context, once } of entries) {
      if (isStopped()) break;
      if (once) super.off(event, fn, context, true);
      try {
        fn.apply(context, args);
      } catch (error) {
        reportLater(error);
      }
    }
    return entries.length > 0;
  }

  private entriesOf(event: string): EmitterEntry[] {
    const entries = (this as unknown as { _events: Record<string, EmitterEntry | EmitterEntry[]> })._events[event];
    return entries ? (Array.isArray(entries) ? [...entries] : [entries]) : [];
  }

  // ---- input

  /**
   * Callback for taps on this node. A new callback replaces the old one, but listeners that were added with `on` stay.
   */
  get clickHandler(): Callback | null {
    return this.tapHandler;
  }

  set clickHandler(handler: Callback | null) {
    this.tapHandler = handler;
    if (handler) this.on(NodeEvent.Tap, this, this.runClickHandler);
    else this.off(NodeEvent.Tap, this, this.runClickHandler);
  }

  protected runClickHandler(event: unknown) {
    runCallback(this.tapHandler, event);
  }

  /** Horizontal position of the pointer, relative to this node. */
  get mouseX() {
    return this.toLocal(pointerPlace, undefined, local).x;
  }

  get mouseY() {
    return this.toLocal(pointerPlace, undefined, local).y;
  }

  /**
   * False if this node and all nodes inside it ignore input. If this was never set, the node accepts input as soon as
   * it has a listener for pointer events.
   */
  get mouseEnabled(): boolean {
    return this.inputOn ?? this.eventMode === 'static';
  }

  set mouseEnabled(value: boolean) {
    this.inputOn = value;
    this.updateInput();
  }

  /** True if taps on this node go to whatever is behind it, unless they hit a child. */
  get mouseThrough() {
    return this.passesTaps;
  }

  set mouseThrough(value: boolean) {
    this.passesTaps = value;
    this.updateInput();
  }

  /**
   * True if this node and its children block only new presses on the nodes behind them. A tap that began before this
   * node appeared still reaches its target.
   */
  stopsPressesOnly = false;

  /** True if this node and all nodes inside it ignore taps. To show this to the player, also set `gray`. */
  get disabled() {
    return this.isSwitchedOff;
  }

  set disabled(value: boolean) {
    this.isSwitchedOff = value;
    this.updateInput();
  }

  private updateInput() {
    if (this.destroyed) return;
    if (this.isSwitchedOff || this.inputOn === false) this.eventMode = 'none';
    else this.eventMode = this.wantsInput() ? 'static' : 'passive';
  }

  private wantsInput() {
    return (this.inputOn && !this.passesTaps) || pointerEvents.some((event) => this.listenerCount(event));
  }

  /**
   * Returns true if a tap at this point hits the node. Nodes that draw nothing and have no listeners for taps are never
   * hit.
   */
  override containsPoint(point: { x: number; y: number }): boolean {
    if (this.passesTaps || (!this.renderPipeId && !this.isInteractive())) return false;
    return point.x >= 0 && point.y >= 0 && point.x <= this.width && point.y <= this.height;
  }

  // ---- appearance and displayed data

  /** True if the node is drawn in grey. It still accepts taps. */
  get gray() {
    return this.isGray;
  }

  set gray(value: boolean) {
    if (this.isGray === value || this.destroyed) return;
    this.isGray = value;
    Node.grayLook(this, value);
  }

  /** Adds or removes the grey filter. `Filters.ts` sets this function when it loads. */
  static grayLook: (node: Node, gray: boolean) => void = () => {};

  /**
   * True if the node and its children are drawn into one texture, which is updated only after changes. Use this for a
   * node with many children that seldom change.
   */
  get cached(): boolean {
    return this.isCachedAsTexture;
  }

  set cached(value: boolean) {
    if (this.cached === !!value || this.destroyed) return;
    this.cacheAsTexture(!!value);
    if (this.staged) keepCached(this, !!value);
  }

  /**
   * Data that this node shows, such as the list entry of a list cell. Subclasses can override the setter, which runs at
   * every assignment, even if the value is the same.
   */
  get dataSource(): any {
    return this.data;
  }

  set dataSource(value: any) {
    this.data = value;
  }

  // ---- destruction

  /**
   * Destroys this node, its mask and all nodes inside it. Code that still uses the destroyed nodes causes no errors.
   */
  override destroy(options: Parameters<ViewContainer['destroy']>[0] | boolean = true) {
    if (this.ending) return;
    this.ending = true;
    this.parent?.removeChild(this);
    if (this.staged) this.setStaged(false);
    const mask = this.mask as unknown;
    const { x, y } = this.position;
    const scale = { x: this.scaleX, y: this.scaleY };
    const pivot = { x: this.pivotX, y: this.pivotY };
    const children = [...this.children];
    for (const component of this.components ?? []) component.end();
    this.components = undefined;
    this.onDestroy();
    if (options !== false) for (const child of children) child.destroy();
    timer.clearAll(this);
    super.destroy(false);
    if (mask instanceof Node) mask.destroy();
    this.keepReadable(x, y, scale, pivot);
  }

  /** Called just before the node is destroyed. Subclasses release their resources here. */
  protected onDestroy() {}

  /**
   * Replaces the fields that PixiJS deletes from a destroyed node, so that code that still uses the node doesn't fail.
   */
  private keepReadable(x: number, y: number, scale: { x: number; y: number }, pivot: { x: number; y: number }) {
    const deaf = { _onUpdate() {} };
    const self = this as unknown as Record<string, unknown>;
    self._position = new ObservablePoint(deaf, x, y);
    self._scale = new ObservablePoint(deaf, scale.x, scale.y);
    self._pivot = new ObservablePoint(deaf, pivot.x, pivot.y);
    self._skew = new ObservablePoint(deaf, 0, 0);
    self._origin = new ObservablePoint(deaf, 0, 0);
    self._bounds = new Bounds(0, 0, 0, 0);
    self.effects = [];
  }

  // ---- updating the bounds

  override onViewUpdate() {
    if (this.destroyed) return;
    if (this.renderPipeId) super.onViewUpdate();
    else this._boundsDirty = true;
  }

  protected override updateBounds() {
    this._bounds.set(0, 0, this.width, this.height);
  }

  override get bounds() {
    if (!this.destroyed) this.updateBounds();
    return this._bounds;
  }
}

const pointerEvents = [
  NodeEvent.Tap,
  NodeEvent.Down,
  NodeEvent.Up,
  NodeEvent.UpOutside,
  NodeEvent.Move,
  NodeEvent.Over,
  NodeEvent.Out,
];

/**
 * Returns the x or y of a node from its distance to the near edge (left or top), the far edge (right or bottom) or the
 * centre of its parent.
 */
function place(
  near: number | undefined,
  far: number | undefined,
  center: number | undefined,
  room: number,
  size: number,
  pivot: number,
  scale: number,
): number {
  // A node with a negative scale is mirrored: it extends from its position in the opposite direction.
  const start = Math.min(-pivot * scale, (size - pivot) * scale);
  const shown = size * Math.abs(scale);
  if (center !== undefined) return (room - shown) / 2 + center - start;
  if (near !== undefined) return near - start;
  return room - (far ?? 0) - shown - start;
}
