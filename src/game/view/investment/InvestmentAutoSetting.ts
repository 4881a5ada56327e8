/** Settings for quick development (一键研制): which products to develop, and how to find partners for their sale. */
import { eItem } from '../../../core/defs/eItem';
import { elistType } from '../../../core/defs/elistType';
import { type CheckBox, NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { InvestmentAutoSettingUI } from '../../../gen/ui/ui/investment/InvestmentAutoSettingUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { InvestmentProxy } from '../../../model/investment/InvestmentProxy';
import { InvestmentUtils } from '../../../model/investment/InvestmentUtils';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { showCards } from './showCards';

/**
 * Opening the dialog requests the stored settings with `send1670`. `draw` copies them from the
 * proxy into the controls, and `save` reads the controls back and sends them with `send1673`.
 * After the reply to saving, this dialog gives way to `InvestmentAutoSettle`, if `investmentJudge`
 * allows it. The checkboxes are matched with this array by position, so its order has to be the
 * order of the boxes in `partners` and `readers`.
 */
const audiences = [elistType.Friend, elistType.guild, elistType.server];

export class InvestmentAutoSetting extends BaseMediator<InvestmentAutoSettingUI> {
  static override readonly NAME = 'InvestmentAutoSetting';
  override readonly layout = InvestmentAutoSettingUI;

  override onInitUI() {
    const { view } = this;
    // Both handlers work out the pair from the box that was tapped, so one option stays selected
    // and the other is cleared. If `check3` has just been ticked, `takesAny(false)` clears
    // `check2`. If it has just been unticked, `check2` takes over.
    view.check2.on(NodeEvent.Tap, this, () => this.takesAny(view.check2.selected));
    view.check3.on(NodeEvent.Tap, this, () => this.takesAny(!view.check3.selected));
    view.btnAdd2.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      ItemUtils.showCustomItemDetailWithLog(new ItemVO(eItem.PROJECT_CARD, 1), event),
    );
    view.btnAuto.on(NodeEvent.Tap, this, this.save);
    showCards(view);
    void InvestmentProxy.re.send1670();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.InvestmentQuickConfig]: () => this.draw(),
    [CmdCode.ItemBc]: () => showCards(this.view),
    [CmdCode.InvestmentQuickConfigSave]: () => {
      // The settings are already saved here. If `investmentJudge` refuses, the dialog just stays
      // open.
      if (!InvestmentUtils.investmentJudge()) return;
      this.destroy();
      ViewMgr.it.pushByName('InvestmentAutoSettle');
    },
  };

  private get partners(): CheckBox[] {
    const { cooperate1, cooperate2, cooperate3 } = this.view;
    return [cooperate1, cooperate2, cooperate3];
  }

  private get readers(): CheckBox[] {
    const { release1, release2, release3 } = this.view;
    return [release1, release2, release3];
  }

  /** Selects one of two options for the case that no project is good enough: develop one anyway, or stop. */
  private takesAny(isAny: boolean) {
    this.view.check2.selected = isAny;
    this.view.check3.selected = !isAny;
  }

  private draw() {
    const config = InvestmentProxy.re.getQuickConfig();
    if (!config) return;
    const { quality1, quality2, check1 } = this.view;
    quality1.setQuality(config.autoChooseOrder);
    quality2.setQuality(config.publishOrder);
    check1.selected = config.autoRefresh;
    this.takesAny(config.autoNotFit);
    // For example, a `coopType` of Friend and server ticks `cooperate1` and `cooperate3` and
    // clears `cooperate2`.
    audiences.forEach((type, index) => {
      this.partners[index].selected = config.coopType.includes(type);
      this.readers[index].selected = config.publishType.includes(type);
    });
  }

  private save() {
    // Before the settings have arrived, `draw` hasn't filled the controls. Saving then would
    // overwrite the stored settings with whatever the layout starts with.
    if (!InvestmentProxy.re.getQuickConfig()) return;
    const { quality1, quality2, check1, check2 } = this.view;
    // Reverses the matching in `draw`: ticks in the first and third box give Friend and server,
    // and no tick gives an empty array.
    const ticked = (boxes: CheckBox[]) => audiences.filter((_, index) => boxes[index].selected);
    void InvestmentProxy.re.send1673({
      autoChooseOrder: quality1.getQuality(),
      autoRefresh: check1.selected,
      autoNotFit: check2.selected,
      coopType: ticked(this.partners),
      publishOrder: quality2.getQuality(),
      publishType: ticked(this.readers),
    });
  }
}
