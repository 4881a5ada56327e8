/** Tab page that upgrades a suit by one step (阶). Shows the price, and the bonuses before and after the upgrade. */
import {
  type ClothingSuitRef,
  ClothingSuitRefMgr,
  type ClothingSuitStageRef,
} from '../../../../core/config/ClothingSuitRefMgr';
import { JudgeColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { type List, NodeEvent, type PointerEvent } from '../../../../engine';
import { SuitSubStageUI } from '../../../../gen/ui/ui/dress/sub/SuitSubStageUI';
import { DressSuitUtil } from '../../../../model/dress/DressSuitUtil';
import { SuitProxy } from '../../../../model/dress/SuitProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { showCustomItemDetail } from '../../../../model/item/itemDetails';
import { sparkle } from '../../common/sparkle';
import { SuitPropItem } from '../item/SuitPropItem';
import { linesOf, skillText } from './suitTexts';

/** Layout pixels by which the panel of the current upgrade step moves left to make room for the next step. */
const ASIDE = 171;
const ABOVE_ROW = 40;

/**
 * `update` works out the step, texts and price and stores them. `show` draws the figures from
 * those stored values, so `update` has to run first. A tap on the button only sends a request, and
 * the new step appears with the next `update`.
 */
export class SuitSubStage extends SuitSubStageUI {
  override $varName = 'SuitSubStage';
  private suit: ClothingSuitRef | null = null;
  /**
   * Step shown last, compared in `update` to notice an upgrade. It is -1 until a suit is shown.
   */
  private stage = -1;
  /**
   * First item of the price, or undefined if there is nothing to pay, as at the highest step.
   */
  private cost: ItemVO | undefined;
  /** Number of list entries that still have to sparkle after the suit was upgraded. */
  private sparks = 0;

  constructor() {
    super();
    this.btn.on(NodeEvent.Tap, this, this.onRaise);
  }

  update(suit: ClothingSuitRef) {
    const { refId } = suit;
    const { stage } = SuitProxy.re.getInfo(refId);
    const refs = ClothingSuitRefMgr.it;
    const [current, next] = [refs.getStageRef(refId, stage), refs.getStageRef(refId, stage + 1)];
    // The lookup may return the highest step again for a number beyond it. If step 5 is the last
    // and asking for 6 returns step 5, both numbers are equal and the suit counts as complete.
    const isTop = !next || current?.stage === next.stage;
    // Has to be computed before the two fields below are overwritten. Switching to another suit
    // doesn't count as an upgrade, nor does the first call, when `suit` is still null.
    const hasRisen = this.suit?.refId === refId && this.stage !== stage;
    this.suit = suit;
    this.stage = stage;
    this.txtSkill.html = skillText(refId, stage);
    this.lbCur.text = current ? current.stage + Lang.p908 : '';
    const rows = current ? this.rowsOf(suit, current) : [];
    const nextRows = isTop ? [] : this.rowsOf(suit, next);
    // One sparkle for each line in both lists: 4 current and 4 next lines give 8. This has to be
    // set before `showRows`, whose handler counts it down.
    if (hasRisen) this.sparks = rows.length + nextRows.length;
    this.showRows(this.listCur, rows);
    this.showRows(this.listNext, nextRows);
    this.lbTop.visible = isTop;
    this.boxNext.visible = this.boxCost.visible = this.btn.visible = this.imgArrow.visible = !isTop;
    this.lbNext.text = next ? next.stage + Lang.p908 : '';
    // The price is stored with the step that the suit leaves, not with the one it reaches.
    this.showCost(isTop ? undefined : current?.cost);
  }

  /**
   * Draws the suit before and after the upgrade, and the price. Called only while the panel that contains this tab page
   * is open.
   */
  show() {
    if (!this.suit) return;
    // Relies on `update` having set the visibility of this label.
    const isTop = this.lbTop.visible;
    // At the highest step the current panel stands alone, so it is centered.
    this.boxCur.centerX = isTop ? 0 : -ASIDE;
    this.suitCur.update(this.suit.refId, this.stage);
    if (!isTop) this.suitNext.update(this.suit.refId, this.stage + 1);
    if (this.cost) this.itemCost.setData(this.cost);
  }

  private rowsOf({ refId, expLevelRefId }: ClothingSuitRef, { stage, suitStageScore }: ClothingSuitStageRef) {
    const refs = ClothingSuitRefMgr.it;
    // The score line appears only for suits that can be upgraded by steps.
    const score = refs.canStage(refId) ? [`${Lang.p394}：+${suitStageScore}`] : [];
    const cap = `${Lang.w215}：${refs.getLvMax(expLevelRefId, stage)}`;
    // The level cap comes first, because `showRows` gives the first line a larger font.
    return [cap, ...linesOf(DressSuitUtil.getStageProp(refId, stage)), ...score];
  }

  private showRows(list: List, rows: readonly string[]) {
    GameUtil.setList(list, rows, SuitPropItem);
    list.renderHandler = (cell: SuitPropItem, index: number) => {
      cell.setData(rows[index]);
      cell.lbText.fontSize = index ? 24 : 26;
      // Once the count reaches 0, cells that are drawn again, for example by scrolling, no longer
      // sparkle.
      if (this.sparks > 0) this.spark(cell);
    };
  }

  private spark(cell: SuitPropItem) {
    this.sparks--;
    sparkle(cell, { x: 0, y: -ABOVE_ROW });
  }

  private showCost(text?: string) {
    // Only the first item of the price is used.
    [this.cost] = ItemUtils.design2itemList(text);
    this.lbLimit.text = '';
    if (!this.cost) return;
    const { itemName, itemRefId, count, isEnough } = this.cost;
    this.lbCostName.text = itemName;
    this.lbCost.text = `${ItemUtils.getResItemNum(itemRefId)}/${count}`;
    this.lbCost.color = JudgeColor(isEnough);
  }

  private onRaise(event: PointerEvent) {
    const { suit, cost } = this;
    if (!suit) return;
    // If the player has too few of the item, its details open and nothing is sent to the server.
    if (cost && !cost.isEnough) {
      showCustomItemDetail(cost, -1, false, true, 'DressSuitUpgradeView', event);
      return;
    }
    SuitProxy.re.sendSuitStageUp(suit.refId);
  }
}
