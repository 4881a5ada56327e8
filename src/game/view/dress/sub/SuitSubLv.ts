/** Tab page that raises a suit's level with thread and cloth. The player can't choose more than the suit can use. */
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../../../core/config/ClothingSuitRefMgr';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { SuitSubLvUI } from '../../../../gen/ui/ui/dress/sub/SuitSubLvUI';
import { DressSuitUtil } from '../../../../model/dress/DressSuitUtil';
import { expOf, SuitProxy } from '../../../../model/dress/SuitProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { type ExpChoice, SuitExpItem } from '../item/SuitExpItem';
import { SuitLvPropItem } from '../item/SuitLvPropItem';

const isLastStage = (suitId: number, stage: number) =>
  (ClothingSuitRefMgr.it.getStageRef(suitId, stage + 1)?.stage ?? stage) === stage;

const MATERIALS = [eItem.NEEDLEWORK, eItem.CLOTH];

export class SuitSubLv extends SuitSubLvUI {
  override $varName = 'SuitSubLv';
  private suit: ClothingSuitRef | null = null;
  /** Number of each material that the player has chosen, by item ID. */
  private readonly chosen = new Map<number, number>();
  /** Suit, level and owned materials as text. When they change, the materials for the next level are selected. */
  private chosenFor = '';

  constructor() {
    super();
    this.btn.on(NodeEvent.Tap, this, this.onRaise);
  }

  update(suit: ClothingSuitRef) {
    this.suit = suit;
    const { level, stage, curExp } = SuitProxy.re.getInfo(suit.refId);
    const needed = ClothingSuitRefMgr.it.getLvRef(suit.expLevelRefId, level)?.exp ?? 0;
    const isTop = !this.roomFor(suit);
    this.lbLevel.text = StringUtil.format(Lang.w202, stage, level);
    this.barExp.value = isTop ? 1 : curExp / (needed || 1);
    this.lbExp.text = isTop ? '' : `${curExp}/${needed}`;
    const rows = DressSuitUtil.getPropDesc(DressSuitUtil.getLvProp(suit.refId, level, true));
    GameUtil.setList(this.listProp, rows, SuitLvPropItem);
    this.lbTop.visible = isTop;
    this.lbTop.text = isLastStage(suit.refId, stage) ? Lang.y110 : '已达当前等级上限，升阶可再提高';
    this.btn.visible = !isTop;
    // Resets the player's choice of materials only if one of these values has changed, not for every new item.
    const state = [
      suit.refId,
      stage,
      level,
      curExp,
      ...MATERIALS.map((itemId) => ItemUtils.getResItemNum(itemId)),
    ].join();
    if (state !== this.chosenFor) this.chooseNextLevel(needed - curExp);
    this.chosenFor = state;
    this.showItems();
  }

  show() {
    this.chosenFor = '';
    if (this.suit) this.update(this.suit);
  }

  /** Returns how much experience the suit can get before it reaches the highest level of its upgrade step (阶). */
  private roomFor({ refId, expLevelRefId }: ClothingSuitRef): number {
    const { level, stage, curExp } = SuitProxy.re.getInfo(refId);
    const refs = ClothingSuitRefMgr.it;
    const levels = Math.max(0, refs.getLvMax(expLevelRefId, stage) - level);
    const all = Array.from({ length: levels }, (_, index) => refs.getLvRef(expLevelRefId, level + index)?.exp ?? 0);
    return levels && Math.max(0, all.reduce((sum, exp) => sum + exp, 0) - curExp);
  }

  /** Preselects enough materials for the next level, or all materials if there are too few. */
  private chooseNextLevel(exp: number) {
    let rest = exp;
    for (const itemId of MATERIALS) {
      const count = Math.min(ItemUtils.getResItemNum(itemId), Math.ceil(Math.max(0, rest) / expOf(itemId)));
      this.chosen.set(itemId, count);
      rest -= count * expOf(itemId);
    }
  }

  private showItems() {
    const room = this.suit ? this.roomFor(this.suit) : 0;
    const worth = (itemId: number) => expOf(itemId) * (this.chosen.get(itemId) ?? 0);
    const all = MATERIALS.reduce((sum, itemId) => sum + worth(itemId), 0);
    const choices = MATERIALS.map((itemId): ExpChoice => {
      const left = Math.ceil(Math.max(0, room - all + worth(itemId)) / expOf(itemId));
      const most = Math.min(ItemUtils.getResItemNum(itemId), left);
      return { itemId, count: this.chosen.get(itemId) ?? 0, most, changed: this.choose.bind(this) };
    });
    GameUtil.setList(this.listItem, room ? choices : [], SuitExpItem);
  }

  private choose(itemId: number, count: number) {
    this.chosen.set(itemId, count);
    this.showItems();
  }

  private onRaise() {
    const items = [...this.chosen].flatMap(([itemId, count]) => (count ? { itemId, count } : []));
    if (!this.suit) return;
    if (!items.length) {
      ItemUtils.checkAndShowConsumeEnough(`1_${eItem.NEEDLEWORK}_1`);
      return;
    }
    SuitProxy.re.sendSuitLevelUp(this.suit.refId, items);
  }
}
