/**
 * Dialog for an event that the player's caravan meets on the silk road: somebody needs help, and the player sends a
 * talent (staff member).
 */
import { ATTR_STR_MAP, Country } from '../../../core/defs/Labels';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { CmdSilkRoadDealEventRspMsg, CmdSilkRoadEventVO } from '../../../gen/proto/silkRoad_pb';
import { EventSendDialogUI } from '../../../gen/ui/ui/silkRoad/EventSendDialogUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { showGainTips } from '../../../model/item/showGains';
import type { PositionVO } from '../../../model/talent/PositionVO';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { RoadEventDialog } from './RoadEventDialog';

/**
 * Lets the player pick a talent for a request for help and sends the choice to the server. A tap
 * on the talent slot opens the picker, which gets its candidates from `candidates` and hands the
 * chosen seat back to `take`. `take` stores the id that `send` later passes to the inherited
 * `deal`. The reply opens the result dialog and closes this one.
 */
declare global {
  interface ScreenArgs {
    EventSendDialog: CmdSilkRoadEventVO;
  }
}

const PICKER = 'TalentAppointmentDispatchDialog';

export class EventSendDialog extends RoadEventDialog<EventSendDialogUI> {
  static override readonly NAME = 'EventSendDialog';
  override readonly layout = EventSendDialogUI;

  /**
   * Zero means that no talent is chosen yet; `send` then shows a tip instead of contacting the
   * server.
   */
  private talentRefId = 0;

  protected override tell() {
    const { view, row } = this;
    view.lbFrom.visible = view.lbCountry.visible = !!row?.country;
    view.lbCountry.text = Country[row?.country ?? 0] ?? '';
    view.lbAttr.text = ATTR_STR_MAP[row?.configType ?? 0] ?? '';
    view.uiTalent.setData(0);
    view.uiTalent.on(NodeEvent.Tap, this, this.pick);
    view.btnSend.on(NodeEvent.Tap, this, this.send);
  }

  private pick(click: PointerEvent) {
    // Keeps the tap from bubbling on to the parent nodes of the talent slot.
    click.stopPropagation();
    // The picker gets functions instead of a finished list, so candidates and success rates are
    // worked out when it asks for them.
    ViewMgr.it.pushFrom(click.target, PICKER, [() => this.candidates(), (seat: PositionVO) => this.take(seat)]);
  }

  private candidates() {
    const { row } = this;
    const talents = row ? TalentProxy.re.getDispatchScreen1(row) : [];
    // Writes the rate onto the talent objects themselves, using the same `rateOf` as the label in
    // `take`, so both places agree.
    for (const talent of talents) talent.successRate = this.rateOf(talent);
    return talents;
  }

  private rateOf(talent: TalentInfoVO) {
    return TalentProxy.re.isTalentProbability1(talent, this.row?.configType ?? 0);
  }

  private take({ refId }: PositionVO) {
    const talent = TalentProxy.re.getTalentInfoVO(refId);
    // The picker may call back after this dialog is gone, and the destroyed view must not be
    // touched then.
    if (!talent || this.view.destroyed) return;
    this.talentRefId = refId;
    this.view.uiTalent.setData(refId);
    this.view.lbRate.text = `${this.rateOf(talent)}%`;
  }

  private send() {
    if (this.talentRefId) this.deal(false, 0, this.talentRefId);
    else UIHelper.showTips(Lang.y71);
  }

  protected override showOutcome({ dispatchSuccess, reward }: CmdSilkRoadDealEventRspMsg) {
    // A missing table row skips the result dialog, but the gains are still shown and this dialog
    // still closes.
    if (this.row) ViewMgr.it.pushByName('ResultDialog', [this.row, dispatchSuccess, reward]);
    showGainTips(reward);
    this.destroy();
  }
}
