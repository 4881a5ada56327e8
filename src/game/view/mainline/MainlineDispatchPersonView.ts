/** Dialog where the player sends a talent (staff member) on a mission of the story, and sees the chance of success. */
import { Country, Gender, TalentGrowingType } from '../../../core/defs/Labels';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Callback, NodeEvent, type PointerEvent, runCallback } from '../../../engine';
import { MainlineBuffItemUI } from '../../../gen/ui/ui/mainline/MainlineBuffItemUI';
import { MainlineDispatchPersonViewUI } from '../../../gen/ui/ui/mainline/MainlineDispatchPersonViewUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { type StageEventRef, StageEventRefMgr } from '../../../model/mainline/config/StageEventRefMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import type { PositionVO } from '../../../model/talent/PositionVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { MainlineCountdownView } from './MainlineCountdownView';

declare global {
  interface ScreenArgs {
    /** `closed` gets the id of the chosen talent (staff member), or 0 if the player chose none. */
    MainlineDispatchPersonView: readonly [eventId: number, closed?: Callback | null];
  }
}

const PICKER = 'TalentAppointmentDispatchDialog';
const SECONDS = 3;

class BuffItem extends MainlineBuffItemUI {
  setData([kind, value, percent]: StageEventRef['buff'][number]) {
    // Kind 1 looks `value` up as a country, kind 2 as a growing type, and every other kind as a
    // gender. For example, [1, 3, 20] shows `Country[3]`, then `Lang.p556`, then "+20%".
    const [name, text] = {
      1: [Country[value], Lang.p556],
      2: [TalentGrowingType[value], Lang.p557],
    }[kind] ?? [Gender[value], Lang.p558];
    const strong = (words: string) => `<font color="#22a74a">${words}</font>`;
    this.txtBuff.html = `${strong(name)}<font color="#8a6a4a">${text}</font>${strong(`+${percent}%`)}`;
  }
}

export class MainlineDispatchPersonView extends MainlineCountdownView<MainlineDispatchPersonViewUI> {
  static override readonly NAME = 'MainlineDispatchPersonView';
  override readonly layout = MainlineDispatchPersonViewUI;

  private row: StageEventRef | null = null;
  /**
   * Id of the talent (staff member) chosen so far, 0 for none. `draw` shows it and `finalClose`
   * reports it.
   */
  private talentRefId = 0;
  private handler: Callback | null = null;

  override init() {
    super.init();
    this.toDialog(true, false);
  }

  override onInitUI() {
    super.onInitUI();
    this.view.boxSelect.on(NodeEvent.Tap, this, this.pick);
    this.view.viewTalent.on(NodeEvent.Tap, this, this.pick);
    this.open();
  }

  /**
   * Only reads the arguments again. The tap listeners are added in `onInitUI`, outside `open`, so
   * reopening doesn't add them twice.
   */
  override onReopen() {
    this.open();
  }

  private open() {
    const [eventId, handler = null] = this.getArgs<'MainlineDispatchPersonView'>();
    // Set before `draw` and `candidates` run, because `rateOf` reads the mission from this field
    // and returns 0 without it.
    this.row = StageEventRefMgr.it.getStageEventRefById(eventId);
    this.handler = handler;
    this.view.txtInfo.text = this.row?.title ?? '';
    GameUtil.setList(this.view.list, this.row?.buff ?? [], BuffItem);
    if (GlobalData.player.autoForward) this.setCloseTime(SECONDS);
    this.draw();
  }

  /**
   * Switches between two states. Without a talent, the empty selection box shows and the OK button
   * is disabled. With one, the portrait, name and chance of success replace the box. Call it after
   * each change of `talentRefId`.
   */
  private draw() {
    const { txtRate, txtRateCaption, btnOK, boxSelect, viewTalent, imgTalent, txtTalent } = this.view;
    const talent = TalentProxy.re.getTalentInfoVO(this.talentRefId);
    txtRate.visible = txtRateCaption.visible = viewTalent.visible = !!talent;
    boxSelect.visible = !talent;
    btnOK.disabled = btnOK.gray = !talent;
    if (!talent) return;
    txtRate.text = `${this.rateOf(this.talentRefId)}%`;
    imgTalent.skin = PathUtil.getPaintingBgOfCfg(talent.ref);
    imgTalent.hideOld();
    txtTalent.text = talent.ref.name;
  }

  private rateOf(talentRefId: number) {
    return this.row ? MainlineProxy.re.getDispatchPowerAndRate(talentRefId, this.row).rate : 0;
  }

  /** Returns the player's talents (staff members). Those with the best chance of success in this mission come first. */
  private readonly candidates = () => {
    // Sorting works in place, so a copy keeps the proxy's own order intact. The talent objects
    // themselves are shared, though, and `successRate` is written to them as text, which is why
    // the comparison converts it back to numbers.
    const talents = [...TalentProxy.re.talentInfoVOs];
    for (const talent of talents) talent.successRate = String(this.rateOf(talent.talentRefId));
    return talents.sort((a, b) => Number(b.successRate) - Number(a.successRate));
  };

  private pick({ target }: PointerEvent) {
    // Otherwise the time could run out behind the picker, and `onTimesUp` would send a talent and
    // close the dialog while the player is still choosing.
    this.stopCountdown();
    ViewMgr.it.pushFrom(target, PICKER, [this.candidates, (place: PositionVO) => this.choose(place.refId)]);
  }

  private choose(talentRefId: number) {
    // The picker may answer after this dialog has closed and `finalClose` has reset the fields.
    if (this._isClose) return;
    // An id of 0 or less keeps the earlier choice.
    if (talentRefId > 0) this.talentRefId = talentRefId;
    // The countdown that `pick` stopped starts again only while nobody is chosen. After a choice,
    // the dialog waits for the player to confirm.
    if (!this.talentRefId && GlobalData.player.autoForward) this.setCloseTime(SECONDS);
    this.draw();
  }

  /**
   * Sends the first candidate, the one with the best chance. With rates of 40, 75 and 75 that is
   * the first of the two at 75, since sorting keeps the order of equals. Without any talents, 0 is
   * reported.
   */
  protected override onTimesUp() {
    this.talentRefId = this.candidates()[0]?.talentRefId ?? 0;
    this.draw();
    this.destroy();
  }

  override onBtnClose(event?: PointerEvent) {
    // Must come before `super.onBtnClose`, so that closing the dialog reports 0 even if a talent
    // was already picked.
    this.talentRefId = 0;
    super.onBtnClose(event);
  }

  override finalClose() {
    // Copied first, since the fields are reset before the callback runs. This way the reset can't
    // overwrite anything that the callback sets on this dialog.
    const { handler, talentRefId } = this;
    this.handler = this.row = null;
    this.talentRefId = 0;
    runCallback(handler, talentRefId);
    super.finalClose();
  }
}
