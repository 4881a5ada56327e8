/** Screen where the player learns to make furniture for the manor, and makes it. */
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { groupBy } from '../../../../core/util/groupBy';
import { MathUtil } from '../../../../core/util/MathUtil';
import { type Node, NodeEvent } from '../../../../engine';
import { drawsAt } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { MakeViewUI } from '../../../../gen/ui/ui/manor/MakeViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { type FurnitureRef, ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CommonConsumeItemScript } from '../../common/script/CommonConsumeItemScript';
import { MakeItem } from './item/MakeItem';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';

declare global {
  interface ScreenArgs {
    /** Id of the piece of furniture to select when the screen opens. */
    MakeView: number | null | undefined;
  }
}

/**
 * Largest area for the picture of the chosen piece. Bigger pictures are shrunk to fit into it, and
 * smaller ones keep their size.
 */
const PICTURE = { width: 250, height: 250 };

export class MakeView extends BaseMediator<MakeViewUI> {
  static override readonly NAME = 'MakeView';
  static override readonly fnId = eFnId.manor;
  override readonly layout = MakeViewUI;
  protected override _isEventSwitch = true;

  private groups: MakeItem[] = [];
  /**
   * Stays null if there is nothing to make. `refresh` then skips the details, and `onMake` does
   * nothing.
   */
  private chosen: FurnitureRef | null = null;

  override shows(furnitureRefId: number) {
    return furnitureRefId === this.chosen?.refId;
  }

  override onInitUI() {
    const { view } = this;
    view.resPlank.dataSource = eItem.PLANK;
    view.resPattern.dataSource = eItem.HOME_LEVEL_UP_COST;
    view.btnMake.on(NodeEvent.Tap, this, this.onMake);
    const rows = ManorRefMgr.it.getCanMakeFurnitureRefs();
    for (const [suitRefId, pieces] of groupBy(rows, (row) => row.suitRefId)) {
      const group = view.boxRows.addChild(new MakeItem());
      group.choose = (row) => this.choose(row);
      group.setData(suitRefId, pieces);
      this.groups.push(group);
    }
    // Without an argument, this is 0. If no row has the wanted id, the first piece of the first
    // group is selected instead.
    const wanted = Number(this.getArgs<'MakeView'>() ?? 0);
    this.choose(rows.find(({ refId }) => refId === wanted) ?? this.groups[0]?.first ?? rows[0]);
  }

  /**
   * `onMake` only sends requests and redraws nothing itself. The button turns from learning to
   * making here, once the formula counts as unlocked.
   */
  protected override readonly reactions = drawsAt([CmdCode.HomeUnlockFormula, CmdCode.HomeMake, CmdCode.ItemBc], () =>
    this.refresh(),
  );

  private choose(row: FurnitureRef | undefined) {
    if (!row) return;
    this.chosen = row;
    this.refresh();
  }

  private refresh() {
    for (const group of this.groups) group.update(this.chosen?.refId);
    if (this.chosen) this.showChosen(this.chosen);
  }

  private showChosen({ refId, name, prosperity }: FurnitureRef) {
    const { imgPiece, txtName, txtInfo, txtCost, cost1, cost2, btnMake } = this.view;
    const formula = ManorRefMgr.it.getFormulaRef(refId);
    // Unlocked formulas are listed by the formula's own id, not by the id of the furniture, so the
    // formula has to be looked up first.
    const isLearnt = !!formula && ManorProxy.re.getUnlockFormual().includes(formula.refId);
    const [width, height] = [ManorFurnitureUtil.getFurnitureWidth(refId), ManorFurnitureUtil.getFurnitureHeight(refId)];
    // One factor for both directions keeps the proportions. A picture of 500 × 300 gives min(1,
    // 0.5, 0.83) = 0.5 and is drawn at 250 × 125 + 25, that is 250 × 150. The 1 prevents
    // enlarging.
    const scale = Math.min(1, PICTURE.width / width, PICTURE.height / height);
    imgPiece.skin = ManorFurnitureUtil.getFurnitureURL(refId);
    imgPiece.size(width, height).scale.set(scale);
    txtName.text = name;
    txtInfo.text = `${Lang.m209}+${prosperity}　已有${ItemUtils.getResItemNum(refId)}件`;
    txtCost.text = isLearnt ? '用料' : '学习';
    const costs = ItemUtils.design2itemList(isLearnt ? formula?.cost : formula?.unlockCost);
    // Goes through both nodes rather than through the costs, so that a node without a cost is
    // hidden. A third cost would not be shown.
    for (const [index, node] of [cost1, cost2].entries()) showCost(node, costs[index]);
    btnMake.label = isLearnt ? '制 作' : '学 习';
    // Marks only pieces that can be learnt now, as `checkMake` does for the badges. Enough
    // material for making a learnt piece gives no mark.
    RPMgr.setIcon(!isLearnt && ItemUtils.isCostEnough(costs), btnMake);
  }

  /**
   * One tap either learns or makes, never both: the branch for an unknown formula always returns.
   * The formula is looked up again at each tap, so the choice follows the current state and not
   * the button's label.
   */
  private onMake() {
    const formula = this.chosen && ManorRefMgr.it.getFormulaRef(this.chosen.refId);
    if (!this.chosen || !formula) return;
    const { refId } = this.chosen;
    if (!ManorProxy.re.getUnlockFormual().includes(formula.refId)) {
      if (!ItemUtils.checkAndShowConsumeEnoughWithLog(formula.unlockCost)) return;
      void ManorProxy.re.sendHomeUnlockFormula(formula.refId);
      return;
    }
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(formula.cost)) return;
    // Makes one piece. The last argument is true only if the player owns none of this kind yet:
    // with 0 pieces it is true, with 2 it is false.
    void ManorProxy.re.sendHomeMake(refId, 1, !ItemUtils.getResItemNum(refId));
  }
}

function showCost(node: Node, cost?: ReturnType<typeof ItemUtils.design2itemList>[number]) {
  // Set in both directions, because the same node is used again for the next chosen piece, which
  // may have more costs.
  node.visible = !!cost;
  if (!cost) return;
  node.getComponent(CommonConsumeItemScript)?.setData(cost.itemRefId, MathUtil.brief(cost.count));
  // The cast gives access to `color`. Each cost node needs a child with this name, as the result
  // is used without a check.
  const label = node.findByName('lbCount') as unknown as { color: string };
  label.color = cost.isEnough ? '#5a3a22' : '#b23a22';
}
