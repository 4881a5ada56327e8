/** Dialog that lists the income of each shop. Each list entry has a button that opens the shop. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { drawsAt } from '../../../framework/Mediator';
import { BuildingMakeMoneyDialogUI } from '../../../gen/ui/ui/building/BuildingMakeMoneyDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { BuildingMakeMoneyItem } from './item/BuildingMakeMoneyItem';

/**
 * Draws everything with one method, `refresh`, which runs when the dialog opens and again after
 * each of the server commands listed in `reactions`. It reads the identity bonus, the total and
 * the shops from the models each time and keeps nothing in fields, so repeated calls do no harm.
 */
export class BuildingMakeMoneyDialog extends BaseMediator<BuildingMakeMoneyDialogUI> {
  static override readonly NAME = 'BuildingMakeMoneyDialog';
  static override readonly fnId = eFnId.industry;
  override readonly layout = BuildingMakeMoneyDialogUI;

  override onInitUI() {
    this.refresh();
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.BuildingLevelUp, CmdCode.IndustryTalentOpera, CmdCode.IndustryRecruitment, CmdCode.UnlockIndustry],
    () => this.refresh(),
  );

  private refresh() {
    // The config value is in hundredths of a percent: 1250 is shown as 12.5%. A player without an
    // identity row gets 0%.
    const effect = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(GlobalData.player.identityRefId)?.effect ?? 0;
    this.view.labIdentity.text = `${MathUtil.toFixed(effect / 100, 2)}%`;
    // The total comes from the income model and isn't added up from the list entries, so both must
    // be drawn again together.
    this.view.labTotal.text = MathUtil.brief(BuildingProfit.total()) + Lang.b30;
    GameUtil.setList(this.view.listBuilding, BuildingProxy.re.industryInfoVOs, BuildingMakeMoneyItem);
  }
}
