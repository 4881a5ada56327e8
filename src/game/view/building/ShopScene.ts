/** Shows a shop's room inside the shop's screen. The player can zoom and scroll it. */
import { type Node, NodeEvent, Tween } from '../../../engine';
import type { IndustryMainUI } from '../../../gen/ui/ui/building/IndustryMainUI';
import { IndustrySceneScript } from './room/IndustrySceneScript';
import { IndustryUtils } from './room/IndustryUtils';

/**
 * Height of the empty space below the room while the furniture panel is open. It lets the player scroll the room's
 * lower part up from behind the panel.
 */
const ROOM_BELOW = 350;
/** Percent by which one tap on a zoom button moves the zoom slider. */
const STEP = 10;
/** Milliseconds that it takes to scroll to a point of the room. */
const SCROLL = 400;

export class ShopScene {
  private scene: Node | null = null;
  /** Smallest scale of the room, at which its whole height is visible. */
  private least = 1;
  private scale = 1;
  private height = 0;
  private isDecorating = false;

  constructor(private readonly view: IndustryMainUI) {
    const { slider, btnAdd, btnReduce } = view;
    slider.value = 50;
    slider.changeHandler = (value: number) => this.zoom(value);
    btnAdd.on(NodeEvent.Up, this, () => this.step(STEP));
    btnReduce.on(NodeEvent.Up, this, () => this.step(-STEP));
  }

  private step(change: number) {
    const { slider } = this.view;
    slider.value = Math.min(100, Math.max(0, slider.value + change));
  }

  show(buildingRefId: number, resetScale: boolean) {
    const { panel, boxZoom } = this.view;
    this.scene?.destroy();
    this.scene = IndustryUtils.getScene(buildingRefId);
    boxZoom.visible = !!this.scene;
    if (!this.scene) return;
    this.height = this.scene.height;
    this.least = panel.height / this.height;
    if (resetScale) this.scale = this.least + (1 - this.least) / 2;
    this.scene.scale.set(this.scale);
    this.makeRoom(this.isDecorating);
    panel.addChild(this.scene);
    this.center(this.scene.width / 2, 0);
  }

  /**
   * Call this when the shop is visible again after another screen: it reloads the map on which customers walk, because
   * the other screen may have replaced it.
   */
  comeBack() {
    this.scene?.getComponent(IndustrySceneScript)?.takeMap();
  }

  /** Changes the scale of the room, and keeps the middle of the visible part where it is. */
  private zoom(value: number) {
    if (!this.scene) return;
    const { hScrollBar, vScrollBar, width, height } = this.view.panel;
    const x = (hScrollBar.value + width / 2) / this.scale;
    const y = (vScrollBar.value + height / 2) / this.scale;
    this.scale = this.least + ((1 - this.least) * value) / 100;
    this.scene.scale.set(this.scale);
    this.makeRoom(this.isDecorating);
    this.center(x, y);
  }

  /** Shows the room with one of its points in the middle of the screen, without scrolling there. */
  private center(x: number, y: number) {
    for (const [bar, value] of this.barsAt(x, y)) bar.value = value;
  }

  /** Scrolls until a point of the room is in the middle of the screen. */
  scrollTo(x: number, y: number) {
    if (!this.scene) return;
    for (const [bar, value] of this.barsAt(x, y)) Tween.to(bar, { value }, SCROLL, { ease: 'strongOut' });
  }

  /** Returns both scroll bars, with the values that move a point of the room to the middle of the screen. */
  private barsAt(x: number, y: number) {
    const { hScrollBar, vScrollBar, width, height } = this.view.panel;
    const goals = [
      [hScrollBar, x * this.scale - width / 2],
      [vScrollBar, y * this.scale - height / 2],
    ] as const;
    return goals.map(([bar, value]) => {
      Tween.clearAll(bar);
      return [bar, Math.min(bar.max, Math.max(bar.min, value))] as const;
    });
  }

  makeRoom(isDecorating: boolean) {
    this.isDecorating = isDecorating;
    if (!this.scene) return;
    this.scene.height = this.height + (isDecorating ? ROOM_BELOW / this.scale : 0);
    this.view.panel.refresh();
  }
}
