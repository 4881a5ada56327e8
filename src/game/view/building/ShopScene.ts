/** The room behind a shop's door: where it lies in the screen, how near, and which part of it shows. */
import { type Node, NodeEvent, Tween } from '../../../engine';
import type { IndustryMainUI } from '../../../gen/ui/ui/building/IndustryMainUI';
import { IndustrySceneScript } from './room/IndustrySceneScript';
import { IndustryUtils } from './room/IndustryUtils';

/** Below the room, while it is being decorated. */
const ROOM_BELOW = 350;
const STEP = 10;
const SCROLL = 400;

export class ShopScene {
  private scene: Node | null = null;
  /** With it the whole height of the room fits. */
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
    this.scrollTo(this.scene.width / 2, 0);
  }

  /** After another screen that lay over it. */
  comeBack() {
    this.scene?.getComponent(IndustrySceneScript)?.takeMap();
  }

  private zoom(value: number) {
    if (!this.scene) return;
    this.scale = this.least + ((1 - this.least) * value) / 100;
    this.scene.scale.set(this.scale);
    this.makeRoom(this.isDecorating);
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
    this.isDecorating = isDecorating;
    if (!this.scene) return;
    this.scene.height = this.height + (isDecorating ? ROOM_BELOW / this.scale : 0);
    this.view.panel.refresh();
  }
}
