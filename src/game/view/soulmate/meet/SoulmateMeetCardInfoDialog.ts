/**
 * Dialog for a soulmate card that the player owns: its picture, its levels with their story scenes, and its bonuses.
 */
import { ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import { SoulmateMeetCardInfoDialogUI } from '../../../../gen/ui/ui/soulmateMeet/SoulmateMeetCardInfoDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { opens } from '../../../../mg/view/common/opens';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DialogueRefMgr } from '../../../../model/plot/config/DialogueRefMgr';
import type { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { rangeLines, showLines } from '../rangeLines';
import { meetCards } from './meetCards';
import { payForLevel } from './payForLevel';
import { SoulmateMeetChapterItem } from './SoulmateMeetChapterItem';

declare global {
  interface ScreenArgs {
    /**
     * The card to show first. The dialog finds the soulmate's other cards itself.
     */
    SoulmateMeetCardInfoDialog: SoulmateCardVO;
  }
}

/** Difference between a card's quality and the number in the name of its frame picture. */
const FIRST_FRAME = 2;
/** Layout pixels by which the list of levels moves to the left if the card has a second picture. */
const EGG_ROOM = 46;
/** Id of the only card that shows its whole picture. For other cards, the lower part is hidden. */
const WHOLE_PICTURE = 800004;
/**
 * Height in layout pixels of the part of the picture that hangs below the visible box.
 */
const BELOW_WINDOW = 396;

/**
 * `draw` rebuilds everything for the current card, while `showLevels` and `showPicture` refresh
 * one part. The server's replies call the smallest of these that covers the change.
 */
export class SoulmateMeetCardInfoDialog extends BaseMediator<SoulmateMeetCardInfoDialogUI> {
  static override readonly NAME = 'SoulmateMeetCardInfoDialog';
  static override readonly fnId = eFnId.soulmateCard;
  override readonly layout = SoulmateMeetCardInfoDialogUI;

  /**
   * Owned cards in the order of the list, taken once on opening. They aren't sorted again while
   * the dialog is open, so finishing a card doesn't change its neighbours.
   */
  private cards: SoulmateCardVO[] = [];
  /**
   * Must stay between 0 and `cards.length - 1`, since `card` reads the array without a check.
   */
  private index = 0;
  private sections: SoulmateMeetChapterItem[] = [];

  private get card() {
    return this.cards[this.index];
  }

  override onInitUI() {
    const { view } = this;
    const shown = this.getArgs<'SoulmateMeetCardInfoDialog'>();
    this.cards = meetCards(shown.soulmateRefId).filter(({ isLock }) => !isLock);
    // `findIndex` gives -1 for a card that isn't among the owned ones. `Math.max` turns that into
    // 0, the first owned card.
    this.index = Math.max(
      0,
      this.cards.findIndex(({ cardRefId }) => cardRefId === shown.cardRefId),
    );
    // With no owned cards the array would be empty and `card` undefined, so the passed card stands
    // alone.
    if (!this.card) this.cards = [shown];
    view.res.dataSource = eItem.THE_KEY_OF_MIND;
    view.shpCard.drawRect(0, 0, view.boxCard.width, view.boxCard.height, { fill: 0xffffff }, 18);
    // The picture is made larger than its box in `showPicture`. The mask cuts off what sticks out.
    view.imgCard.mask = view.shpCard;
    view.btnLeft.on(NodeEvent.Tap, this, () => this.step(-1));
    view.btnRight.on(NodeEvent.Tap, this, () => this.step(1));
    // The card is passed as a function because the arrows can change it after this line has run.
    opens(view.btnPreview, 'SoulmateCardPreViewDialog', () => this.card);
    opens(view.btnProp, 'SoulmateMeetCardProInfoDialog', () => this.card);
    view.boxColorEgg.on(NodeEvent.Tap, this, this.onColorEgg);
    // Asks for the picture that isn't selected now. The view changes when the reply arrives and
    // calls `showPicture`.
    view.btnEgg.on(NodeEvent.Tap, this, () =>
      SoulmateProxy.re.sendSoulmateCardColorEgg(this.card.cardRefId, !this.card.data.colorEggFlag),
    );
    // Starts loading the scenes early without waiting for them. A level waits for the same load
    // before it plays its scene.
    void DialogueRefMgr.it.loadDialogueCardRef();
    this.draw();
  }

  override onClose() {
    this.sections = [];
  }

  /**
   * Has no range check of its own. It relies on `draw` hiding the left arrow at the first card and
   * the right arrow at the last.
   */
  private step(by: number) {
    this.index += by;
    this.draw();
  }

  // ---- card's picture, levels and bonuses

  private draw() {
    const { view, card } = this;
    const row = ItemRefMgr.it.getItemRef(card.cardRefId);
    view.btnLeft.visible = this.index > 0;
    view.btnRight.visible = this.index < this.cards.length - 1;
    view.lbName.text = `${card.soulmateName}·${row?.name ?? ''}`;
    // A quality of 4 gives the number 2 and so the picture `yj_pz_02.png`.
    view.imgQuality.skin = `ui/soulmateMeet/yj_pz_0${(row?.order ?? 0) - FIRST_FRAME}.png`;
    view.btnEgg.visible = card.isHaveColorEgg() && card.data.level === card.colorEggLevel;
    view.boxColorEgg.visible = card.isHaveColorEgg();
    view.boxChapters.centerX = card.isHaveColorEgg() ? -EGG_ROOM : 0;
    this.showPicture();
    // Cards can differ in their number of levels, so the entries are built anew. This must happen
    // before `showLevels`, which fills whatever `sections` holds. The level of the second picture
    // gets no entry here.
    for (const section of this.sections) section.destroy();
    this.sections = Array.from({ length: card.maxNormalLevel }, () =>
      view.boxChapters.addChild(new SoulmateMeetChapterItem()),
    );
    this.showLevels();
  }

  private showPicture() {
    const { imgCard, boxCard } = this.view;
    const below = this.card.cardRefId === WHOLE_PICTURE ? 0 : BELOW_WINDOW;
    // The picture keeps the proportions of the box and is enlarged to the new height. A box of 400
    // by 792 gives a height of 792 + 396 = 1188 and a width of 400 * 1188 / 792 = 600. With
    // `bottom` at -396, the tops line up and the extra height hangs below.
    const height = boxCard.height + below;
    imgCard.skin = this.card.getCardSkin();
    imgCard.hideOld();
    imgCard.size((boxCard.width * height) / boxCard.height, height);
    imgCard.bottom = -below;
  }

  private showLevels() {
    const { view, card } = this;
    for (const [index, section] of this.sections.entries()) {
      // Levels count from 1, entries from 0.
      const row = card.levelRef(index + 1);
      if (row) section.setData(card, row, index, (chosen) => this.select(chosen));
    }
    view.imgEggMask.visible = card.data.level < card.maxNormalLevel;
    const row = card.levelRef(card.data.level);
    // A card without a row for its level shows zeros, so the four lines stay in place.
    showLines(view.listAttr, rangeLines(row ?? { minAtk: 0, maxAtk: 0, minHp: 0, maxHp: 0 }));
  }

  /**
   * Each entry compares the index with its own, so choosing one also clears the highlight of the
   * others.
   */
  private select(chosen: number) {
    for (const section of this.sections) section.setSelect(chosen);
  }

  // ---- unlocking the second picture

  /** Offers to unlock the card's second picture after the player has read the story scenes of all levels. */
  private onColorEgg() {
    const { card } = this;
    const { unlockedLevel, level } = card.data;
    const row = card.levelRef(card.colorEggLevel);
    // Needs every normal level to be read and the second picture to be unpaid. With three normal
    // levels, a tap at level 2 does nothing and a tap at level 3 asks for the price.
    if (row && unlockedLevel < card.colorEggLevel && level === card.maxNormalLevel) payForLevel(card, row);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.SoulmateCardLevelUnlock]: () => {
      this.draw();
      const { card } = this;
      if (card.isHaveColorEgg() && card.data.unlockedLevel === card.colorEggLevel) UIHelper.showTips(Lang.p907);
    },
    [CmdCode.SoulmateCardLevelUp]: () => this.draw(),
    // A claimed reward changes nothing but the entries, so they are filled again without being
    // rebuilt.
    [CmdCode.SoulmateCardLevelReward]: () => this.showLevels(),
    [CmdCode.SoulmateCardColorEgg]: () => this.showPicture(),
  };
}
