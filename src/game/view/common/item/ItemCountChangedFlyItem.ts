/** Shows how many of an item the player got or spent, as a number that flies to the item's counter on the screen. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { MGNotifyName } from '../../../../core/defs/MGNotifyName';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil, type Point } from '../../../../core/util/MathUtil';
import { type Callback, loader, type Node, Tween, type TweenOptions, timer } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ScreenAdapter } from '../../../../framework/ScreenAdapter';
import { ItemCountChangedFlyItemUI } from '../../../../gen/ui/ui/common/item/ItemCountChangedFlyItemUI';
import { AtlasEffect } from '../../../../mg/effect/AtlasEffect';
import { LayerMgr } from '../../../../mg/view/common/LayerMgr';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { ItemVO } from '../../../../model/item/ItemVO';

const RISE = 70;
const RISE_MS = 700;
const LATE_RISE_MS = 1000;
const HIGH = 250;
const HIGH_MS = 1000;
const FADE_MS = 700;
/** Milliseconds after which a number disappears, even if it hasn't reached its counter. */
const LONGEST = 5000;

const glows = [
  {
    host: 'boxEffect1',
    ani: 'ani/building/PeopelAdd.ani',
    atlas: 'res/atlas/ani/building/PeopelAdd.atlas',
    place: { x: -134, y: -113 },
  },
  {
    host: 'boxEffect2',
    ani: 'ani/building/PeopelAdd1.ani',
    atlas: 'res/atlas/ani/building/PeopelAdd1.atlas',
    place: { x: -127, y: -122 },
  },
] as const;

const pageInSight = () => ViewMgr.it.openScreens.findLast((screen) => !screen.isDialog());

export class ItemCountChangedFlyItem extends ItemCountChangedFlyItemUI {
  override $varName = 'ItemCountChangedFlyItem';
  /** Layout pixels per second. */
  speed = 1000;
  /** Called with the item id when the animation ends. */
  complete: Callback | null = null;
  private itemId = 0;
  private readonly page = pageInSight();

  constructor() {
    super();
    for (const news of [MGNotifyName.EVENT_MEDIATOR_CLOSE, NotifyName.OpenView])
      EventCenter.ED.on(news, this, this.leaveWithPage);
  }

  /** Removes the flying number when the player leaves the screen, because its target is a counter on that screen. */
  private leaveWithPage() {
    if (pageInSight() !== this.page) this.destroy();
  }

  // ---- animations; positions are relative to the top layer

  /** Lets the number fly from the middle of the screen to the target. */
  async fly(itemId: number, value: number, target: Point, delay = 0, glow = false) {
    if (!(await this.draw(itemId, value, glow))) return;
    this.scale.set(0.8);
    this.flyFrom(ScreenAdapter.middle, target, delay, delay ? LATE_RISE_MS : RISE_MS);
  }

  /** Lets the number rise and fade out. For screens that have no counter for the item. */
  async flyAndFadeOut(itemId: number, value: number, from: Point, delay = 0, glow = false) {
    if (!(await this.draw(itemId, value, glow))) return;
    this.after(delay, () => {
      this.enter(from);
      const fade = () => this.move({ alpha: 0 }, FADE_MS, { ease: 'quadOut', complete: () => this.dispose() });
      this.move({ y: from.y - HIGH }, HIGH_MS, { ease: 'circIn', complete: fade });
    });
  }

  /** Animates the icon and the text that the caller has set: they rise, and then fly to the target. */
  flyFrom(from: Point, target: Point, delay = 0, riseMs = RISE_MS) {
    this.after(delay, () => {
      this.enter(from);
      this.move({ y: from.y - RISE }, riseMs, { complete: () => this.flyTo(target) });
    });
  }

  /** Lets the number fly straight to the target, without rising first. */
  async flyDirectly(
    itemId: number,
    value: number,
    from: Point,
    target: Point,
    container?: Node,
    delay = 0,
    glow = false,
  ) {
    if (!(await this.draw(itemId, value, glow))) return;
    this.enter(from, container);
    this.after(delay, () => this.flyTo(target));
  }

  // ---- steps of the animations

  /** Shows the icon and the number. Returns false if this node was destroyed while the icon was loading. */
  private async draw(itemId: number, value: number, glow: boolean): Promise<boolean> {
    this.itemId = itemId;
    const icon = new ItemVO(itemId).getItemIcon();
    await loader.soon(loader.loadAsync(glow ? [icon, ...glows.map(({ atlas }) => atlas)] : icon));
    if (this.destroyed) return false;
    this.imgItem.skin = icon;
    const { GREEN, RED, WHITE } = ColorConsts;
    const [sign, color] = value > 0 ? ['+ ', GREEN] : value < 0 ? ['- ', RED] : ['', WHITE];
    Object.assign(this.txtValue, { text: sign + MathUtil.brief(value), color });
    if (glow) this.addGlow();
    return true;
  }

  private addGlow() {
    for (const { host, ani, atlas, place } of glows) {
      for (const blendMode of ['', 'lighter']) {
        const effect = Object.assign(new AtlasEffect(ani, atlas, blendMode), place);
        if (blendMode) effect.alpha = 0.5;
        this[host].addChild(effect);
        effect.play();
      }
    }
  }

  private after(delay: number, run: () => void) {
    if (delay) timer.once(delay, this, run);
    else run();
  }

  private move(props: { x?: number; y?: number; alpha?: number }, ms: number, options: TweenOptions) {
    Tween.to(this as Node, props, ms, options);
  }

  private enter({ x, y }: Point, container: Node = LayerMgr.it.topLayer) {
    this.anchorX = 0.4;
    this.anchorY = 0.5;
    container.addChild(this.pos(x, y));
    timer.once(LONGEST, this, this.dispose);
  }

  private flyTo({ x, y }: Point) {
    const ms = (Math.hypot(x - this.x, y - this.y) / this.speed) * 1000;
    this.move({ x, y }, ms, { complete: () => this.dispose() });
  }

  dispose() {
    if (this.destroyed || !this.parent) return;
    const { complete, itemId } = this;
    this.complete = null;
    this.destroy();
    GameUtil.callback(complete, itemId);
  }

  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    super.onDestroy();
  }
}
