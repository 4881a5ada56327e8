/**
 * Screen of the star tower where players rise to the next fame level when they have won enough fame, for example in
 * outfit duels. Has buttons for rewards and the leaderboard.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { BuildingNewStarCoffeeTableMainViewUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarCoffeeTableMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingStarLevelRefMgr } from '../../../model/buildingStar/BuildingStarLevelRefMgr';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { BuildingStarUtil } from '../../../model/buildingStar/BuildingStarUtil';
import { DressHelper } from '../../../model/dress/DressHelper';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';

/**
 * Compares the player's held fame with the amount that the next level needs, and requests the rise
 * when there is enough. `draw` and `rise` both work from `next`, which is looked up anew each
 * time, so neither keeps a level that has become outdated. A rise is only requested here: the
 * replies and item changes in `reactions` bring the new numbers to the screen. The two colours
 * below mark whether the held amount is enough.
 */
const [ENOUGH, MISSING] = ['#ae5525', '#ff4040'];

export class BuildingNewStarCoffeeTableMainView extends BaseMediator<BuildingNewStarCoffeeTableMainViewUI> {
  static override readonly NAME = 'BuildingNewStarCoffeeTableMainView';
  static override readonly fnId = eFnId.BuildingStar;
  override readonly layout = BuildingNewStarCoffeeTableMainViewUI;

  override onInitUI() {
    const { view } = this;
    opens(view.btnRank, 'BuildingStarRankDialog');
    opens(view.btnRoad, 'BuildingStarBecomeFamousMainView');
    view.btnUp.on(NodeEvent.Tap, this, this.rise);
    DressHelper.putModelWithClothes(view.boxAvatar);
    this.draw();
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.ItemBc, CmdCode.BuildingStarLevelReward, CmdCode.BuildingStarLevelUp],
    () => this.draw(),
  );

  /**
   * Row of the level above the current one. It is missing at the highest level, and the callers
   * use that to recognise the top.
   */
  private get next() {
    const { popularityLevel } = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    return BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(popularityLevel + 1);
  }

  private draw() {
    const { view, next } = this;
    const { popularityLevel } = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    const held = ItemProxy.re.getCount(eItem.ZI_MING);
    // At the highest level, the current level's own row supplies the number. If level 10 is the
    // last, row 11 is missing and row 10 is used.
    const row = next ?? BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(popularityLevel);
    const needed = row?.needCount ?? 0;
    view.viewTitle.setData();
    view.lbHeld.text = String(held);
    view.lbHeld.color = held >= needed ? ENOUGH : MISSING;
    view.lbNeed.text = `/${needed}`;
    // The bar stops at full: 50 of 200 gives 0.25, and 300 of 200 gives 1. A need of 0 also counts
    // as full, which avoids a division by zero.
    view.bar.value = needed ? Math.min(1, held / needed) : 1;
    // Having enough fame is not sufficient for the badge. Without the check for `next`, it would
    // also appear at the highest level, where no rise is possible.
    RPMgr.setIcon(!!next && held >= needed, view.btnUp);
    RPMgr.setIcon(BuildingStarUtil.isRewardCoffee(), view.btnRoad);
  }

  private rise() {
    const { next } = this;
    // The top level is checked first, since there is no `needCount` to read without a next row.
    if (!next) return UIHelper.showTips(Lang.y110);
    if (ItemProxy.re.getCount(eItem.ZI_MING) < next.needCount) return UIHelper.showTips(Lang.x124);
    void BuildingStarNewProxy.re.sendBuildingStarLevelUpReq();
  }
}
