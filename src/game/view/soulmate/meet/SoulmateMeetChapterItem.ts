/**
 * List entry for a level of a soulmate card. The player unlocks the level, reads its story scene and claims a reward.
 */
import { eBackgroundMusic } from '../../../../core/defs/eBackgroundMusic';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { SoulmateMeetChapterItemUI } from '../../../../gen/ui/ui/soulmateMeet/SoulmateMeetChapterItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GlobalData } from '../../../../model/player/GlobalData';
import { DialogueRefMgr } from '../../../../model/plot/config/DialogueRefMgr';
import { PlotUtil } from '../../../../model/plot/PlotUtil';
import type { SoulmateCardLevelRef } from '../../../../model/soulmate/config/SoulmateCardLevelRefMgr';
import { playScene } from '../../../../model/soulmate/playScene';
import type { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';
import { payForLevel } from './payForLevel';

export class SoulmateMeetChapterItem extends SoulmateMeetChapterItemUI {
  /**
   * Unset until `setData` runs, which must happen before the player can tap the entry.
   */
  private card!: SoulmateCardVO;
  private row!: SoulmateCardLevelRef;
  private index = 0;
  private choose: (index: number) => void = () => {};

  /**
   * The handlers are added here and not in `setData`, which runs again on each refresh and would
   * otherwise add them repeatedly.
   */
  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onTap);
    this.imgReward.on(NodeEvent.Tap, this, this.onReward);
  }

  setData(card: SoulmateCardVO, row: SoulmateCardLevelRef, index: number, choose: (index: number) => void) {
    this.card = card;
    this.row = row;
    this.index = index;
    this.choose = choose;
    const { unlockedLevel, level, rewardedLevel } = card.data;
    // A level is first paid for, which raises `unlockedLevel`, and then read, which raises
    // `level`. Between the two steps the read button shows.
    const isPaid = unlockedLevel >= row.level;
    const [cost] = ItemUtils.design2itemList(row.cost);
    this.lbTitle.text = StringUtil.format(Lang.p697, row.level);
    this.imgMask.visible = !isPaid;
    this.boxCost.visible = !isPaid && !!cost;
    this.btnRead.visible = isPaid && level < row.level;
    this.imgCost.skin = cost?.getItemIcon() ?? '';
    this.lbCost.text = String(cost?.count ?? '');
    // The reward shows until it is claimed, grey while the scene is unread. The mark for a known
    // level then takes its place.
    this.imgReward.visible = !rewardedLevel.includes(row.level);
    this.imgReward.gray = level < row.level;
    this.boxKnown.visible = !this.imgReward.visible;
    // Marks a level that can be paid for right now. With `level` at 1, level 2 qualifies if the
    // player has enough of the item, but level 3 doesn't, because 1 + 1 is less than 3.
    const canPay = !isPaid && level + 1 >= row.level && !!cost?.isEnough;
    RPMgr.setIcon(canPay, this, null, { right: -10, top: -10 });
    // Filling the entry removes its highlight, so `setSelect` has to come afterwards.
    this.imgSelect.visible = false;
  }

  setSelect(index: number) {
    this.imgSelect.visible = index === this.index;
  }

  private onTap() {
    const { card, row } = this;
    const { level, unlockedLevel } = card.data;
    // With one level paid and read, a tap on level 3 shows a tip (1 + 1 < 3), on level 2 asks for
    // the price, and on level 1 plays the scene again as a known one.
    if (level + 1 < row.level) {
      UIHelper.showTips(Lang.m202);
    } else if (unlockedLevel < row.level) {
      payForLevel(card, row);
    } else {
      // Goes through the dialog, because the highlight must also be taken off the other entries.
      this.choose(this.index);
      void this.read(level >= row.level);
    }
  }

  /** Plays the story scene of this level. Raises the card's level if the player reads the scene for the first time. */
  private async read(isKnown: boolean) {
    await DialogueRefMgr.it.loadDialogueCardRef();
    // Checked after the wait, since another tap may have started a scene while the data was
    // loading.
    if (PlotUtil.isPlaying) return;
    await playScene(this.row.dialogGroupRefId, eBackgroundMusic.Soulmate, isKnown);
    // The player may have logged out during the scene.
    if (!isKnown && GlobalData.isPlayer) await SoulmateProxy.re.sendSoulmateCardLevelUp(this.card.cardRefId);
  }

  private onReward(event: PointerEvent) {
    // The picture lies inside the entry. Without this, the tap would also reach `onTap` and ask
    // for the price or start the scene.
    event.stopPropagation();
    const { card, row } = this;
    // An unread level shows what its reward will be. A read level claims it at once.
    if (card.data.level < row.level) ViewMgr.it.pushByName('SoulmateMeetRewardDialog', [card, row]);
    else SoulmateProxy.re.sendSoulmateLevelReward(card.cardRefId, row.level);
  }
}
