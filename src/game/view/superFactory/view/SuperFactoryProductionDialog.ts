/** Dialog where the player sends talents (staff members) to a factory, and sees what they will make there. */
import { CGuideUid } from '../../../../core/defs/CGuideUid';
import { eDestinyPrivigeEffect } from '../../../../core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../../core/defs/eFnId';
import { eSuperFactoryType } from '../../../../core/defs/eSuperFactoryType';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent } from '../../../../engine';
import { SuperFactoryProductionDialogUI } from '../../../../gen/ui/ui/superFactory/SuperFactoryProductionDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DestinyProxy } from '../../../../model/destiny/DestinyProxy';
import { ItemVO } from '../../../../model/item/ItemVO';
import { runLength } from '../../../../model/superFactory/factoryYield';
import type { SuperFactoryInfoVO } from '../../../../model/superFactory/SuperFactoryInfoVO';
import { SuperFactoryProxy } from '../../../../model/superFactory/SuperFactoryProxy';
import { productionTeam, SuperFactoryUtil } from '../../../../model/superFactory/SuperFactoryUtil';
import { teamPower } from '../../../../model/talent/teams';
import { TeamSlots } from '../../common/team/TeamSlots';

/**
 * Connects one factory, passed in as the screen's argument, with a team of talents and the product
 * that the factory's row names. `TeamSlots` owns the chosen team: it reports the team through a
 * callback, which shows the power, and it hands over the ids when the player starts. The upper
 * part of the dialog is filled once on opening, from the product and the factory's level. Starting
 * sends the factory, the ids and the product in one request.
 */
declare global {
  interface ScreenArgs {
    SuperFactoryProductionDialog: readonly [factory: SuperFactoryInfoVO];
  }
}

export class SuperFactoryProductionDialog extends BaseMediator<SuperFactoryProductionDialogUI> {
  static override readonly NAME = 'SuperFactoryProductionDialog';
  static override readonly fnId = eFnId.supper;
  override readonly layout = SuperFactoryProductionDialogUI;

  private slots!: TeamSlots;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid73, this.view.btnOnekey);
    this.setGuideUI(CGuideUid.uid74, this.view.btnStart);
  }

  private get factory() {
    return this.getArgs<'SuperFactoryProductionDialog'>()[0];
  }

  /**
   * 0 stands for "no product", if the factory has no row or the row names none. Then the product
   * part isn't filled and `start` sends nothing.
   */
  private get productId() {
    return this.factory.ref?.product1 ?? 0;
  }

  override onInitUI() {
    const { view } = this;
    // The callback gets the team as an argument, so this dialog keeps no copy that could differ
    // from the slots.
    this.slots = new TeamSlots(view.listDispatchTalent, productionTeam, 'SuperFactoryDispatchDialog', (team) => {
      view.txtPower.text = `${Lang.p396}:${MathUtil.brief(teamPower(team))}`;
    });
    view.btnOnekey.on(NodeEvent.Tap, this, () => {
      this.slots.fill();
      UIHelper.showTips(Lang.x130);
    });
    view.btnStart.on(NodeEvent.Tap, this, this.start);
    if (this.productId) this.showProduct();
  }

  private showProduct() {
    const { view, productId } = this;
    // The count is 0 because the item only provides a name and an icon here. The amount comes from
    // the reward below.
    const product = new ItemVO(productId, 0);
    view.v1.setData(product);
    view.lbName1.text = product.itemName;
    view.lmgProduction.skin = product.getItemIcon();
    const run = SuperFactoryUtil.getSuperFactoryReward(this.factory.level, productId);
    // Without a reward for this level, the name and the icon are already in place, but time,
    // amount and description stay as they were.
    if (!run) return;
    // The time shown isn't the bare time of the reward: a destiny privilege enters into it as
    // well.
    const seconds = runLength(run.time, DestinyProxy.re.getPrivigeNum(eDestinyPrivigeEffect.Privige10));
    view.labProductionTime.text = TimerUtils.getLeftTime(seconds);
    view.labProductionNum.text = MathUtil.brief(run.resources);
    view.labDesc.text = `(${run.type === eSuperFactoryType.fixed ? Lang.p744 : Lang.p745})`;
  }

  private start() {
    // An incomplete team is the first obstacle and gets a tip. A missing product ends the method
    // silently.
    if (!this.slots.isFull) return UIHelper.showTips(Lang.p746);
    if (!this.productId) return;
    void SuperFactoryProxy.re.sendSuperFactoryStart(this.factory.refId, this.slots.ids, this.productId);
  }
}
