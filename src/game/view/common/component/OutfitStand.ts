/** Another player in her clothes, wherever she is looked at: one saved outfit after another, or just what she wears. */
import { ClothingRefMgr } from '../../../../core/config/ClothingRefMgr';
import { Image, NodeEvent, Shape, Tween, timer } from '../../../../engine';
import type { CmdClothingCustomizeInfo } from '../../../../gen/proto/player_pb';
import { OutfitStandUI } from '../../../../gen/ui/ui/common/OutfitStandUI';
import { DressHelper } from '../../../../model/dress/DressHelper';

type Outfits = readonly CmdClothingCustomizeInfo[];

const EACH = 3000;
/** A figure that comes sooner needs no mark. */
const PATIENCE = 200;
const TURN = 1000;
const SCENE = 'ui/bg/garden.jpg';

export class OutfitStand extends OutfitStandUI {
  override $varName = 'OutfitStand';
  /** Places for outfits, as dots. */
  dots = 6;
  private outfits: Outfits = [];
  private index = 0;
  /** Until she turns them by hand. */
  private isAuto = true;

  constructor() {
    super();
    this.btnNext.on(NodeEvent.Tap, this, () => this.turnBy(1));
    this.btnLast.on(NodeEvent.Tap, this, () => this.turnBy(-1));
    this.clear();
  }

  protected override onResize() {
    super.onResize();
    // While the layout is being built there is no scene yet.
    if (!this.imgScene || !this.width || !this.height) return;
    const frame = (this.imgScene.mask as Shape | null) ?? this.boxScene.addChild(new Shape());
    frame.clear().drawRect(0, 0, this.width, this.height, { fill: 0xffffff });
    this.imgScene.mask = frame;
  }

  /** The outfit on show, if there is one. */
  get outfit(): CmdClothingCustomizeInfo | undefined {
    return this.outfits[this.index];
  }

  /** Begins with the favourite; where none is it, where the last player's was, if she has as many. */
  setOutfits(outfits: Outfits, favorite: number) {
    this.outfits = outfits;
    const index = outfits.findIndex((outfit) => outfit.index === favorite);
    if (index >= 0 || !this.outfit) this.index = Math.max(0, index);
    this.boxOutfits.visible = true;
    this.draw();
  }

  /** Just these clothes. */
  setLook(clothes: readonly number[]) {
    this.clear();
    this.dress(clothes);
  }

  /** Nobody stands there. */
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
    // The last player's figure isn't hers.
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
