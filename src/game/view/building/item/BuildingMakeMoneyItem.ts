/** List entry for a shop: shows its income, its workers and its talents (staff members), and opens the shop. */
import { PlayerLevelRefMgr } from '../../../../core/config/PlayerLevelRefMgr';
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { PointerEvent } from '../../../../engine';
import { BuildingMakeMoneyItemUI } from '../../../../gen/ui/ui/building/item/BuildingMakeMoneyItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { BuildingProfit } from '../../../../model/building/BuildingProfit';
import { BuildingUtil } from '../../../../model/building/BuildingUtil';
import type { IndustryInfoVO } from '../../../../model/building/IndustryInfoVO';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { GlobalData } from '../../../../model/player/GlobalData';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { ItemTalentBox } from '../../item/item/ItemTalentBox';

/**
 * Fills a list entry from one shop's info and opens a screen for that shop when the picture or the
 * button is tapped. `setData` has to run before the first tap, because it stores the info that
 * `enter` reads. Level 0 is treated as not yet built: the picture is grey, another caption
 * replaces the name, the income is 0 and the seats are hidden.
 */
const FROM = 'BuildingMakeMoneyDialog';

export class BuildingMakeMoneyItem extends BuildingMakeMoneyItemUI {
  private info!: IndustryInfoVO;

  constructor() {
    super();
    for (const node of [this.boxPicture, this.btnGo]) {
      ClickEffect.onTap(node, this, this.enter);
    }
  }

  setData(info: IndustryInfoVO) {
    this.info = info;
    const { refId, level, workerNum, buildBaseInfoVO } = info;
    const { ref } = buildBaseInfoVO;
    // The limit comes from the player's level, not from the shop's, so it is the same for each
    // entry.
    const most = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxWorkerNum ?? 0;
    this.imgBuilding.skin = PathUtil.getBg(ref?.imgBuilding ?? '');
    this.imgBuilding.gray = !level;
    this.labName.text = level ? `${ref?.name} ${StringUtil.format(Lang.p37, level)}` : Lang.p277;
    this.labProfit.text = MathUtil.brief(level ? BuildingProfit.ofBuilding(refId) : 0) + Lang.b30;
    this.labWorkers.text = `${workerNum}/${most}`;
    // The sum is in hundredths of a percent and is rounded down: 1,250 is shown as +12%.
    this.labTalent.text = `+${Math.floor(BuildingUtil.skillAddALLNum(info) / 100)}%`;
    this.showSeats(info);
  }

  private showSeats({ refId, level, talentInfo }: IndustryInfoVO) {
    const { listSeats } = this;
    listSeats.visible = level > 0;
    listSeats.itemRender = ItemTalentBox;
    listSeats.renderHandler = (cell: ItemTalentBox, index: number) => {
      // Each cell needs its shop and its position before `setMakeMoney` fills it.
      Object.assign(cell, { industryRefId: refId, index });
      cell.setMakeMoney(talentInfo[index]);
    };
    // Assigned last, so the cell class and the handler are in place when the list gets its data.
    listSeats.array = talentInfo;
  }

  private enter({ target }: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(eFnId.industry)) return;
    // Decided at the time of the tap, so a shop unlocked since `setData` opens its main screen if
    // the same info object was updated.
    const screen = this.info.isUnlock ? 'IndustryMain' : 'BuildingBuildlDialog';
    ViewMgr.it.pushFrom(target, screen, [this.info.refId, FROM]);
  }
}
