/**
 * Dialog where the player sends a talent (staff member) to help a visitor of the council hall (议事堂). The visitor may
 * ask for a certain country, gender or skill.
 */
import { ATTR_STR_MAP, Country, Gender } from '../../../core/defs/Labels';
import { Lang } from '../../../core/text/Lang';
import { HtmlUtil } from '../../../core/util/HtmlUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { SendTalentDialogUI } from '../../../gen/ui/ui/leafEvent/SendTalentDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import type { SendEvent } from '../../../model/building/visitors';
import type { PositionVO } from '../../../model/talent/PositionVO';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../model/talent/TalentUtil';

/**
 * Shows what a visitor asks for, and lets the player pick a talent and send them. `pick()` opens
 * the picker, which hands a seat back to `take()`; this stores the talent and shows their rate.
 * `send()` needs that stored talent, sends them once and closes the dialog. The player can pick
 * again before sending, and the last pick counts.
 */
declare global {
  interface ScreenArgs {
    SendTalentDialog: readonly [event: SendEvent];
  }
}

const ASIDE = '#8a6a4a';
const WANTED = '#22a74a';
const PICKER = 'TalentAppointmentDispatchDialog';

export class SendTalentDialog extends BaseMediator<SendTalentDialogUI> {
  static override readonly NAME = 'SendTalentDialog';
  override readonly layout = SendTalentDialogUI;

  private chosen: TalentInfoVO | null = null;
  private isSent = false;

  private get row() {
    return this.getArgs<'SendTalentDialog'>()[0].eventRef;
  }

  override onInitUI() {
    const { view } = this;
    view.lbInfo.text = this.row.title;
    view.htmlNeeds.html = this.needs().join('<br/>');
    view.boxRate.visible = false;
    TalentUtil.clearBase(view.boxTalent);
    view.boxTalent.on(NodeEvent.Tap, this, this.pick);
    view.btnSend.on(NodeEvent.Tap, this, this.send);
  }

  /**
   * Builds one line for each wish. A wish that is 0 or empty drops out in the filter, so a row
   * with only a gender gives a single line and no blank ones.
   */
  private needs() {
    const { country, gender, configType } = this.row;
    const wanted = (text: string) => HtmlUtil.color(text, WANTED);
    const aside = (text: string) => HtmlUtil.color(text, ASIDE);
    return [
      country && aside(Lang.p281) + wanted(Country[country]) + aside(Lang.p282),
      gender && aside(Lang.p281) + wanted(Gender[gender]) + aside(Lang.p283),
      configType && wanted(ATTR_STR_MAP[configType]) + aside(Lang.p284),
    ].filter(Boolean);
  }

  private pick(click: PointerEvent) {
    // Keeps the tap from also reaching the nodes around the talent box.
    click.stopPropagation();
    ViewMgr.it.pushFrom(click.target, PICKER, [
      () => TalentProxy.re.getDispatchScreen(this.row.id),
      (seat: PositionVO) => this.take(seat),
    ]);
  }

  private take({ refId, talentInfoVO }: PositionVO) {
    // A seat whose `refId` is 0 or less leaves the earlier pick in place. The picker can also
    // answer after this dialog is closed, and then the view must not be touched.
    if (refId <= 0 || this.view.destroyed) return;
    const { view } = this;
    this.chosen = talentInfoVO as TalentInfoVO;
    TalentUtil.setBase(view.boxTalent, this.chosen, this.chosen.star);
    view.imgAdd.visible = false;
    view.boxRate.visible = true;
    // The rate belongs to this pair of talent and visitor, so it is worked out again for each
    // pick.
    view.lbRate.text = `${TalentProxy.re.isTalentProbability(this.chosen, this.row.id)}%`;
  }

  private send() {
    if (this.isSent) return;
    // Checked before `isSent` is set. Otherwise a tap without a talent would block the button for
    // good.
    if (!this.chosen) return UIHelper.showTips(Lang.Lang.l27);
    this.isSent = true;
    // The last argument is the talent's id here, while `LeafEventSelectDialog` passes the number
    // of the option in the same place.
    BuildingProxy.re.sendBuildingRandomEventComplete(0, this.row.id, this.chosen.talentRefId);
    this.destroy();
  }
}
