/** Screen where the player gives medicines to a talent (staff member). Each medicine raises an attribute. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { ColorConsts } from '../../../core/defs/Colors';
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eBUILDING_DIRECTION } from '../../../core/defs/eBUILDING_DIRECTION';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameLogic } from '../../../core/util/GameLogic';
import { HtmlUtil } from '../../../core/util/HtmlUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { TalentTrainingDialogUI } from '../../../gen/ui/ui/talent/TalentTrainingDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { trainedAttribute, trainedAttributes } from '../../../model/talent/trainedAttributes';
import { trainingMedicines } from '../../../model/talent/trainingMedicines';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TalentItemUseItem1 } from './item/TalentItemUseItem1';
import { talentCtrlFn } from './TalentCtrl';
import { showTalentPortrait } from './talentBackground';

/**
 * Shows one talent at a time, with a button for each attribute that can be trained and the
 * medicines for the selected one. `open` sets the talent and `refresh` redraws it, selecting an
 * attribute through `choose`, which ends in `showMedicines`. Training only sends a request; the
 * new values come with a notification, which first reports the growth in shop income and then
 * refreshes. Most methods read `talentId` and `chosen`, so these have to be set before anything is
 * redrawn.
 */
declare global {
  interface ScreenArgs {
    TalentTrainingDialog: readonly [talentId: number];
  }
}

const { operate } = eAttributeType;
const { left, right } = eBUILDING_DIRECTION;
/**
 * When the player follows a link to a source of medicines, the notification `CLOSE_TARGET` is sent with this name, and
 * this screen closes.
 */
const SOURCES = 'TalentTrainingUseItemDialog';

export class TalentTrainingDialog extends BaseMediator<TalentTrainingDialogUI> {
  static override readonly NAME = 'TalentTrainingDialog';
  static override readonly fnId = eFnId.talent;
  override readonly layout = TalentTrainingDialogUI;

  private talentId = 0;
  private readonly medicines = trainingMedicines();
  /** Type of the selected attribute, 0 before the first selection. */
  private chosen = 0;
  /** The talent's shop income before the latest training, to show how much it has grown. */
  private operateBefore = 0;

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTitle, view.viewTraing, view.imgQualityBg, view.imgPlayer];
    // Buttons and `trainedAttributes` are matched by index, here and wherever the buttons are
    // updated. The attributes therefore need an entry for each button, in the order of the
    // buttons.
    this.buttons.forEach((button, index) => {
      const { type, name } = trainedAttributes[index];
      button.setTitle(name);
      button.setLabelSize(24);
      button.on(NodeEvent.Tap, this, () => this.choose(type));
    });
    ClickEffect.onTap(view.btnOnce, this, this.trainAtOnce);
    view.imgLeftArrow.on(NodeEvent.Tap, this, () => this.switchTo(left));
    view.imgRightArrow.on(NodeEvent.Tap, this, () => this.switchTo(right));
    this.open(this.getArgs<'TalentTrainingDialog'>()[0]);
  }

  private get buttons() {
    const { btn1, btn2, btn3, btn4, btn5 } = this.view;
    return [btn1, btn2, btn3, btn4, btn5];
  }

  override onClose() {
    GameLogic.ins().postCloseTalentTrainingDialog();
    super.onClose();
  }

  private open(talentId: number) {
    // Set first, because the `talent` getter and all checks in `refresh` read it.
    this.talentId = talentId;
    // The badge path contains the talent id, so the button has to be bound again for each talent.
    RPMgr.rebind(this.view.btnOnce, RPPathMgr.p2(RPTalentPath.talentOnBattleTrainingPath(talentId), RPPathMgr.ComBtn));
    this.refresh();
  }

  private switchTo(direction: eBUILDING_DIRECTION) {
    const next = TalentUtil.getSwitchTalent(this.talentId, direction);
    // Nothing is redrawn if there is no other talent in that direction or if the search comes back
    // to the same one.
    if (next && next.talentRefId !== this.talentId) this.open(next.talentRefId);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    // A change of items affects which medicines can be given but not the talent's values, so the
    // portrait and the progress are left alone.
    [CmdCode.ItemBc]: () => this.showMedicines(),
    [CmdCode.TalentTrainingUpdateBc]: () => {
      // Has to run before `refresh`, which overwrites `operateBefore`. In the opposite order the
      // gain would be 0 each time and the tip would never appear.
      this.tellGain();
      this.refresh();
    },
    [NotifyName.CLOSE_TARGET]: (kind) => {
      if (kind === SOURCES) this.destroy();
    },
  };

  private tellGain() {
    // With 1200 before and 1350 now, the tip says +150. Training another attribute that leaves the
    // shop income as it was gives 0 and no tip.
    const gain = (this.talent?.getValueOfAttr(operate) ?? 0) - this.operateBefore;
    if (gain > 0) UIHelper.showMoneyTips(Lang.p404 + HtmlUtil.color(`+${gain}`, ColorConsts.QUALITY_GREEN));
  }

  // ---- attributes to train, and medicines

  private get talent() {
    return TalentProxy.re.getTalentInfoVO(this.talentId);
  }

  private refresh() {
    const { talent, view } = this;
    // Without a record for the talent, the screen keeps what it showed before.
    if (!talent) return;
    showTalentPortrait(view, talent.ref, talent.order);
    view.imgLeftArrow.visible = view.imgRightArrow.visible = TalentUtil.hasNeighbour(this.talentId);
    view.viewTraing.setData(talent);
    // Stored at each refresh, so that the next training is compared with the value now on the
    // screen. It also keeps the income of one talent from being compared with that of another
    // after switching.
    this.operateBefore = talent.getValueOfAttr(operate);
    this.choose(this.nextAttribute());
  }

  private capOf(attrType: number) {
    // The attribute's description names the column of the training row that holds its cap. An
    // unknown attribute or a missing row gives a cap of 0.
    const column = trainedAttribute(attrType)?.cap;
    return (column && this.talent?.getTrainingRef()?.[column]) ?? 0;
  }

  private isTrainable(attrType: number) {
    return talentCtrlFn.checkTraining(this.talentId, attrType, this.capOf(attrType));
  }

  /** Returns the selected attribute if it can still be trained, otherwise the first one that can. */
  private nextAttribute() {
    // Keeps the player's selection after each training, and also when switching to another talent,
    // as long as it can still be trained there.
    if (this.chosen && this.isTrainable(this.chosen)) return this.chosen;
    // If nothing can be trained, the earlier selection stays; on first opening, when there is
    // none, the shop income is selected.
    return trainedAttributes.find(({ type }) => this.isTrainable(type))?.type ?? (this.chosen || operate);
  }

  private choose(attrType: number) {
    this.chosen = attrType;
    this.buttons.forEach((button, index) => {
      button.selected = trainedAttributes[index].type === attrType;
    });
    const total = this.capOf(attrType);
    // The value can be above the cap, so it is limited for the progress display: 130 with a cap of
    // 100 shows as 100 of 100.
    const current = Math.min(this.talent?.getValueOfAttr(attrType) ?? 0, total);
    this.view.viewProgress.setData({ attribute: attrType, current, total });
    // Reads `chosen`, so it has to come after the assignment at the top of this method.
    this.showMedicines();
  }

  private showMedicines() {
    const { listItem, btnOnce } = this.view;
    // Sorts a copy, because sorting in place would change the array kept in the map. The
    // comparison is numeric; the default one compares as text and would put 10 before 9.
    const medicines = [...(this.medicines.get(this.chosen) ?? [])].sort((a, b) => a - b);
    listItem.itemRender = TalentItemUseItem1;
    listItem.renderHandler = (cell: TalentItemUseItem1, index: number) =>
      cell.setData(this.talentId, medicines[index], this.chosen);
    listItem.array = medicines;
    // Updates the badges of all buttons, not just the selected one, since a change of items can
    // affect any attribute. Both a selection and a training end up here as well.
    this.buttons.forEach((button, index) => {
      button.setRed(this.isTrainable(trainedAttributes[index].type));
    });
    // The gray state is also what `trainAtOnce` checks. The button still takes taps, so that the
    // player gets a tip instead of no response.
    btnOnce.gray = !trainedAttributes.some(({ type }) => this.isTrainable(type));
  }

  private trainAtOnce() {
    if (this.view.btnOnce.gray) return UIHelper.showTips(Lang.y125);
    // Changes nothing on the screen by itself. The new values are shown when
    // `TalentTrainingUpdateBc` arrives.
    TalentProxy.re.sendTalentOnceTraining(this.talentId);
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid144, this.view.btnOnce);
  }
}
