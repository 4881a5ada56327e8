/** The room behind a shop's door: where it lies in the screen, how near, and which part of it shows. */
import { INS } from '../../../core/defs/classes';
import { type Node, NodeEvent, Tween } from '../../../engine';
import type { IndustryMainUI } from '../../../gen/ui/ui/building/IndustryMainUI';

/** Below the room, while it is being decorated. */
const ROOM_BELOW = 350;
const STEP = 10;
const SCROLL = 400;

export class ShopScene {
  private scene: Node | null = null;
  /** With it the whole height of the room fits. */
  private least = 1;
  private scale = 1;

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

  /** A shop without a room of its own keeps the common one behind the screen. */
  show(buildingRefId: number, resetScale: boolean) {
    const { panel, boxZoom } = this.view;
    this.scene?.destroy();
    this.scene = INS<Node>(`IndustryScene${buildingRefId}`) ?? null;
    boxZoom.visible = !!this.scene;
    if (!this.scene) return;
    this.least = panel.height / this.scene.height;
    if (resetScale) this.scale = this.least + (1 - this.least) / 2;
    this.scene.scale.set(this.scale);
    panel.addChild(this.scene);
    this.scrollTo(this.scene.width / 2, 0);
  }

  private zoom(value: number) {
    if (!this.scene) return;
    this.scale = this.least + ((1 - this.least) * value) / 100;
    this.scene.scale.set(this.scale);
  }

  /** A point of the room comes into the middle. */
  scrollTo(x: number, y: number) {
    if (!this.scene) return;
    const { panel } = this.view;
    const goals = [
      [panel.hScrollBar, x * this.scale - panel.width / 2],
      [panel.vScrollBar, y * this.scale - panel.height / 2],
    ] as const;
    for (const [bar, value] of goals) {
      Tween.clearAll(bar);
      Tween.to(bar, { value: Math.min(bar.max, Math.max(bar.min, value)) }, SCROLL, { ease: 'strongOut' });
    }
  }

  makeRoom(isDecorating: boolean) {
    const { vScrollBar } = this.view.panel;
    vScrollBar.max += isDecorating ? ROOM_BELOW : -ROOM_BELOW;
    vScrollBar.value = Math.min(vScrollBar.value, vScrollBar.max);
  }
}
