/** Shows another player's character: in all saved outfits one after another, or in the clothes that they wear now. */
import { ClothingRefMgr } from '../../../../core/config/ClothingRefMgr';
import { Image, NodeEvent, Shape, Tween, timer } from '../../../../engine';
import type { CmdClothingCustomizeInfo } from '../../../../gen/proto/player_pb';
import { OutfitStandUI } from '../../../../gen/ui/ui/common/OutfitStandUI';
import { DressHelper } from '../../../../model/dress/DressHelper';

type Outfits = readonly CmdClothingCustomizeInfo[];

/** Milliseconds for which each outfit is shown. */
const EACH = 3000;
/** Milliseconds before the loading icon appears. Most characters load faster and need no icon. */
const PATIENCE = 200;
/** Milliseconds for one turn of the loading icon. */
const TURN = 1000;
const SCENE = 'ui/bg/garden.jpg';

export class OutfitStand extends OutfitStandUI {
  override $varName = 'OutfitStand';
  /** Number of dots below the character, one for each outfit that a player can save. */
  dots = 6;
  private outfits: Outfits = [];
  private index = 0;
  /** True until the player changes the outfit with the arrow buttons. */
  private isAuto = true;

  constructor() {
    super();
    this.btnNext.on(NodeEvent.Tap, this, () => this.turnBy(1));
    this.btnLast.on(NodeEvent.Tap, this, () => this.turnBy(-1));
    this.clear();
  }

  protected override onResize() {
    super.onResize();
    // `imgScene` doesn't exist yet while the layout is being built.
    if (!this.imgScene || !this.width || !this.height) return;
    const frame = (this.imgScene.mask as Shape | null) ?? this.boxScene.addChild(new Shape());
    frame.clear().drawRect(0, 0, this.width, this.height, { fill: 0xffffff });
    this.imgScene.mask = frame;
  }

  /** The outfit that is shown, or undefined if there is none. */
  get outfit(): CmdClothingCustomizeInfo | undefined {
    return this.outfits[this.index];
  }

  /** Shows the favourite outfit. If there is none, shows the outfit at the current index, or else the first one. */
  setOutfits(outfits: Outfits, favorite: number) {
    this.outfits = outfits;
    const index = outfits.findIndex((outfit) => outfit.index === favorite);
    if (index >= 0 || !this.outfit) this.index = Math.max(0, index);
    this.boxOutfits.visible = true;
    this.draw();
  }

  /** Shows one set of clothes, without a choice of outfits. */
  setLook(clothes: readonly number[]) {
    this.clear();
    this.dress(clothes);
  }

  /** Removes the character. */
  clear() {
    this.outfits = [];
    this.boxOutfits.visible = false;
    this.undress();
  }

  private undress() {
    timer.clearAll(this);
    this.imgLoading.visible = false;
    this.boxModel.destroyChildren();
    this.imgScene.skin = SCENE;
  }

  private turnBy(steps: number) {
    if (!this.outfits.length) return;
    this.isAuto = false;
    this.turn(steps);
  }

  private turn(steps: number) {
    const { length } = this.outfits;
    this.index = (this.index + steps + length) % length;
    this.draw();
  }

  private draw() {
    timer.clear(this, this.turn);
    this.drawDots();
    const { outfit } = this;
    this.lbOutfit.text = outfit?.name ?? '';
    // Removes the previous player's character if there is no outfit to show.
    if (!outfit) return this.undress();
    this.dress(outfit.look?.clothingRefId ?? []);
    if (this.isAuto && this.outfits.length > 1) timer.once(EACH, this, this.turn, [1]);
  }

  private drawDots() {
    while (this.boxDots.children.length < this.dots) this.boxDots.addChild(new Image());
    for (const [place, dot] of (this.boxDots.children as Image[]).entries()) {
      const kind = place >= this.outfits.length ? 2 : place === this.index ? 0 : 1;
      dot.skin = `ui/friend/information_img_slide_0${kind}.png`;
    }
  }

  private dress(clothes: readonly number[]) {
    const background = clothes.map((id) => ClothingRefMgr.it.getClothingRefById(id)?.bg).find(Boolean);
    this.imgScene.skin = background ? `ui/bg/${background}.jpg` : SCENE;
    this.boxModel.visible = false;
    timer.once(PATIENCE, this, this.showLoading);
    DressHelper.putModelWithClothes(this.boxModel, clothes, () => {
      timer.clear(this, this.showLoading);
      timer.clear(this, this.turnLoading);
      if (this.destroyed) return;
      this.imgLoading.visible = false;
      this.boxModel.visible = true;
    });
  }

  private showLoading() {
    this.imgLoading.visible = true;
    this.turnLoading();
    timer.loop(TURN, this, this.turnLoading);
  }

  private turnLoading() {
    this.imgLoading.rotation = 0;
    Tween.to(this.imgLoading, { rotation: 360 }, TURN);
  }
}
