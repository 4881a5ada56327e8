/**
 * Fireworks over the player's shops during a shop celebration. After each firework, the portrait of a talent (staff
 * member) appears, and a coin flies to the number of earned coins at the top.
 */
import { GameUtil } from '../../../core/util/GameUtil';
import { Image, type Node, Tween, timer } from '../../../engine';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BuildingMarketView } from './BuildingMarketView';
import { FireWorksEffectUtils } from './FireWorksEffectUtils';

const SOUND = 'qingdian';
const KINDS = [1, 3, 5];
/** Position of the fireworks, relative to the middle of a shop. */
const BURST = { x: 0, y: -300 };
/** Milliseconds for which a talent's portrait is visible (`shown`), and in which it then fades out (`fade`). */
const HEAD = { shown: 900, fade: 100 };
/** Milliseconds that a coin takes to fly to the label with the number of earned coins. */
const FLIGHT = 420;
/** Milliseconds to wait after the last coin has arrived, before the fireworks end. */
const LAST_WORD = 400;
/** Id of the first talent (staff member) whose portrait appears during the fireworks. The others have the next ids. */
const FIRST_FACE = 900_001;
const FACES = 8;

interface Lent {
  box: Node;
  home: Node;
  index: number;
  x: number;
  y: number;
  scale: number;
}

export class FireworksShow {
  private readonly panel = new BuildingMarketView();
  private readonly lent: Lent[] = [];
  private rest: number;
  private heads = 0;
  private isOver = false;

  constructor(
    private readonly shops: readonly Node[],
    score: number,
    reward: CmdItemVO[],
    private readonly ended: () => void,
  ) {
    this.rest = score;
    this.panel.setData(ItemUtils.server2itemList(reward), score, shops.length);
  }

  /** Loads the fireworks and begins. If they can't be loaded, the player gets the rewards at once. */
  start() {
    const { panel } = this;
    // Covers the street at once. Otherwise, the player could open another screen before the fireworks have loaded.
    LayerMgr.it.uiLayer.addChild(panel);
    panel.size(LayerMgr.it.container.width, LayerMgr.it.container.height);
    return FireWorksEffectUtils.loadRes(
      () => this.begin(),
      () => this.end(),
    );
  }

  private begin() {
    if (this.isOver) return;
    const { panel } = this;
    MusicManager.ins().playSound(SOUND);
    FireWorksEffectUtils.addBigFireWork(() => this.lightShops(), panel);
  }

  /** Ends the fireworks and shows the rewards. Also called when the player skips the fireworks. */
  end() {
    if (this.isOver) return;
    this.stop();
    this.panel.showReward();
  }

  /** Ends the fireworks without showing the rewards, for example because the screen with the shops closes. */
  stop() {
    if (this.isOver) return;
    this.isOver = true;
    timer.clearAll(this);
    FireWorksEffectUtils.clear();
    for (const { box, home, index, x, y, scale } of this.lent) {
      if (home.destroyed || box.destroyed) continue;
      home.addChildAt(box, Math.min(index, home.children.length));
      box.scale.set(scale);
      box.pos(x, y);
    }
    MusicManager.ins().stopSound(SOUND);
    this.panel.destroy();
    this.ended();
  }

  /** Lifts the shops above the dark layer that covers the street, and starts fireworks over each of them. */
  private lightShops() {
    if (this.isOver) return;
    if (!this.shops.length) return this.end();
    for (const box of this.shops) {
      const home = box.parent as Node;
      const { x, y, scaleX: scale } = box;
      const place = this.panel.toLocal({ x: 0, y: 0 }, box);
      const shown = scale * (home.parent as Node).scaleX;
      this.lent.push({ box, home, index: home.children.indexOf(box), x, y, scale });
      this.panel.addChildAt(box, 1).pos(place.x, place.y);
      box.scale.set(shown);
      this.fire({ x: place.x + (box.width * shown) / 2, y: place.y + (box.height * shown) / 2 });
    }
  }

  private fire(center: { x: number; y: number }) {
    if (this.isOver) return;
    const point = { x: center.x + BURST.x, y: center.y + BURST.y };
    const kind = GameUtil.getRandomOne(KINDS);
    FireWorksEffectUtils.addSmallFireWork(kind, point, () => this.cheer(center), this.panel);
  }

  private cheer(center: { x: number; y: number }) {
    if (this.isOver) return;
    this.rest -= this.panel.getAddScore();
    const head = new Image(PathUtil.getPaintingHeadBase(FIRST_FACE + (this.heads++ % FACES)));
    head.size(110, 110);
    head.anchorX = head.anchorY = 0.5;
    this.panel.addChild(head).pos(center.x, center.y);
    head.scale.set(0.2);
    Tween.to(head, { y: center.y - 100, scaleX: 0.8, scaleY: 0.8 }, 200, { ease: 'circIn' });
    Tween.to(head, { alpha: 0.1 }, HEAD.fade, { delay: HEAD.shown, complete: () => head.destroy() });
    timer.once(250, this, this.pay, [center], false);
  }

  private pay(center: { x: number; y: number }) {
    const coin = new Image('ui/common/icon_coin.png');
    this.panel.addChild(coin).pos(center.x, center.y - 100);
    const goal = { x: this.panel.width / 2, y: 150 };
    Tween.to(coin, goal, FLIGHT, {
      ease: 'quadIn',
      complete: () => {
        coin.destroy();
        this.panel.addScore(this.panel.getAddScore());
        if (this.rest > 0) this.fire(center);
        else timer.once(LAST_WORD, this, this.end);
      },
    });
  }
}
