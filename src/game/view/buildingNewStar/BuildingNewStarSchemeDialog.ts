/**
 * Dialog where the player chooses clothes and partners for the star tower's auditions. Partners are talents (staff
 * members) who add to the score.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { BuildingNewStarSchemeDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarSchemeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemVO } from '../../../model/item/ItemVO';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { showTags } from '../dress/item/tags';
import { listGoods } from '../item/item/listGoods';
import { starPaths } from './starPaths';

/**
 * Lets the player edit a lineup that lives in the shared star tower model, not in the dialog. The
 * wardrobe writes its clothes into that model, draw reads them back together with the partners and
 * scores, and save sends both to the server. Redraws come from the reactions: a local
 * notification, the reply to a save and the season broadcast all lead to draw. The wardrobe is
 * addressed by its screen name, which is used both to bind its opening transition and to close it.
 */
const DRESSING = 'DressMainView';

export class BuildingNewStarSchemeDialog extends BaseMediator<BuildingNewStarSchemeDialogUI> {
  static override readonly NAME = 'BuildingNewStarSchemeDialog';
  static override readonly fnId = eFnId.BuildingStar;
  override readonly layout = BuildingNewStarSchemeDialogUI;

  private get main() {
    return BuildingStarNewProxy.re.getBuildingNewStarMainVO();
  }

  override onInitUI() {
    const { view } = this;
    view.btnDress.on(NodeEvent.Tap, this, this.dress);
    opens(view.btnTeam, 'BuildingNewStarBackstageSelectDialog');
    view.btnSave.on(NodeEvent.Tap, this, () => void this.save());
    RPMgr.setNode(view.btnDress, starPaths.clothes());
    RPMgr.setNode(view.btnTeam, starPaths.partners());
    this.draw();
  }

  protected override readonly reactions = drawsAt(
    [NotifyName.BUILDING_NEW_STAR_AUDITION_PRESERVE, CmdCode.BuildingStarNewLineUpSave, CmdCode.BuildingStarNewInfoBc],
    () => this.draw(),
  );

  // ---- clothes and partners

  private draw() {
    const { view, main } = this;
    // The current style entry can be missing. The empty object keeps the destructuring from
    // throwing, and partnerLables is then undefined.
    const {
      suggestStyleRefIds = '',
      suggestLabelRefIds = '',
      partnerLables,
    } = main.getCurBuildingStarNewStyleRef() ?? {};
    const clothes = main.getSelectClothingRefIds();
    const partners = main.getSelectBehindTalents();
    showTags(
      view.boxTaste,
      DressUtil.getStyleRefById(suggestStyleRefIds),
      DressUtil.getLabelRefById(suggestLabelRefIds),
    );
    listGoods(
      view.listClothing,
      clothes.map((refId) => new ItemVO(refId)),
    );
    // One condition drives both: without clothes the hint shows and the save button turns gray.
    // The button still takes taps, and save answers them with a tip.
    view.lbHint.visible = view.btnSave.gray = !clothes.length;
    view.viewLabels.setData(partnerLables);
    [view.viewPartner1, view.viewPartner2, view.viewPartner3].forEach((slot, index) => {
      // There are three fixed slots, and -1 marks an empty one. With two partners chosen, the
      // third slot gets -1.
      slot.setData(partners[index] ?? -1);
    });
    const [score, bonus] = [main.getClothingScore(), main.getTalentInfoTotal()];
    view.lbClothing.text = String(score);
    view.lbBonus.text = `+${bonus}%`;
    // The bonus is a percentage on top of the clothing score: a score of 2000 with a bonus of 15
    // gives 2000 * 1.15 = 2300.
    view.lbTotal.text = String(MathUtil.toFixed(score * (1 + bonus / 100)));
  }

  private dress({ target }: PointerEvent) {
    BeMgr.it.bindView(DRESSING, BeTransVO.create(target));
    // The wardrobe calls this with the chosen clothes. They must be in the model before save runs,
    // because save takes no argument and reads the selection from there.
    const chosen = (look: readonly number[]) => {
      this.main.setSelectClothingRefIds(look);
      void this.save();
    };
    DressUtil.openDressBuildingNewStarView(chosen, BuildingNewStarSchemeDialog.NAME);
  }

  /**
   * Saves the clothes. The wardrobe closes only after the server has accepted them. Until then, they can be changed.
   */
  private async save() {
    const { main } = this;
    const clothes = main.getSelectClothingRefIds();
    if (!clothes.length) return UIHelper.showTips(Lang.x165);
    // If this request fails, the await throws and the two lines below are skipped, so no success
    // tip appears and the wardrobe stays open. The button in this dialog also leads here, in which
    // case the wardrobe may not be open at all.
    await BuildingStarNewProxy.re.sendBuildingStarNewLineUpSave(
      clothes,
      main.getSelectBehindTalents(),
      main.getRankReward(),
    );
    UIHelper.showTips(Lang.p326);
    ViewMgr.it.popByName(DRESSING);
  }
}
