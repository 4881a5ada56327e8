/** List entry for a fame level of the star tower, with its reward. A tap claims the reward. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { BuildingStarBecomeFamousMainItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingStarBecomeFamousMainItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { BuildingStarLevelRef } from '../../../../model/buildingStar/BuildingStarLevelRefMgr';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { listGoods } from '../../item/item/listGoods';

/**
 * Draws one fame level and handles its claim, comparing the level's ID with the player's current
 * level and the list of claimed levels. `setData` stores the row and fills the fixed parts, then
 * calls `refreshData` for the parts that depend on the player's progress. `claim` makes the same
 * comparisons again at the moment of the tap.
 */
export class BuildingStarBecomeFamousMainItem extends BuildingStarBecomeFamousMainItemUI {
  override $varName = 'BuildingStarBecomeFamousMainItem';
  private row: BuildingStarLevelRef | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.claim);
  }

  private get main() {
    return BuildingStarNewProxy.re.getBuildingNewStarMainVO();
  }

  setData(row: BuildingStarLevelRef) {
    this.row = row;
    this.imgMark.skin = row.imgItem ? `ui/buildingStar/${row.imgItem}.png` : '';
    this.lbLevel.text = `LV${row.refId}`;
    this.lbName.text = row.name;
    listGoods(this.list, row.reward);
    this.refreshData();
  }

  /**
   * Can run alone after progress changes, as it uses the stored row. Before the first `setData` it
   * does nothing.
   */
  refreshData() {
    if (!this.row) return;
    const { popularityLevel: level, levelRewardRefIds } = this.main;
    const { refId } = this.row;
    const isTaken = levelRewardRefIds.includes(refId);
    const { avatarId, avatarFrameId } = GlobalData.player;
    this.imgDone.visible = isTaken;
    // With the player at level 5, row 6 is masked and locked, row 5 is highlighted and carries the
    // player's portrait, and row 4 is plain.
    this.imgMask.visible = this.imgLock.visible = refId > level;
    this.imgBg.skin = refId === level ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.head.visible = refId === level;
    if (this.head.visible) this.head.setDataById(avatarId, avatarFrameId);
    // The badge marks a reward that is ready: the level is reached and not yet claimed.
    RPMgr.setIcon(!isTaken && refId <= level, this);
  }

  /**
   * Sends a request only for a level that is reached and unclaimed; otherwise a tip tells why not.
   * The entry isn't marked as claimed here: that shows once the level is in `levelRewardRefIds`
   * and `refreshData` runs.
   */
  private claim() {
    if (!this.row) return undefined;
    const { refId } = this.row;
    if (this.main.levelRewardRefIds.includes(refId)) return UIHelper.showTips(Lang.x115);
    if (refId > this.main.popularityLevel) return UIHelper.showTips(Lang.x116);
    return BuildingStarNewProxy.re.sendBuildingStarLevelRewardReq(refId);
  }
}
