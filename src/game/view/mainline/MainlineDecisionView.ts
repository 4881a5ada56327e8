/**
 * Dialog where the player makes a decision in the story. With automatic walking, the first option is chosen after some
 * seconds.
 */
import { type Callback, type Label, type PointerEvent, runCallback } from '../../../engine';
import { MainlineDecisionViewUI } from '../../../gen/ui/ui/mainline/MainlineDecisionViewUI';
import { type Outcome, StageEventRefMgr } from '../../../model/mainline/config/StageEventRefMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdOptEnum } from '../../../runtime/net/protocol/enums';
import { MainlineSelectEventItem } from './item/MainlineSelectEventItem';
import { MainlineCountdownView } from './MainlineCountdownView';

declare global {
  interface ScreenArgs {
    /** `closed` gets the chosen option, or 0 if the player chose none. */
    MainlineDecisionView: readonly [eventId: number, closed?: Callback | null];
  }
}

/**
 * Time at the lowest walking speed. `setCloseTime` divides it by the speed index plus one, so
 * index 2 leaves 1 second.
 */
const SECONDS = 3;
/**
 * Must keep the order of the rows put into `listEvent.array`, because a tapped cell's index picks
 * the option from here.
 */
const OPTIONS = [CmdOptEnum.A, CmdOptEnum.B];

export class MainlineDecisionView extends MainlineCountdownView<MainlineDecisionViewUI> {
  static override readonly NAME = 'MainlineDecisionView';
  override readonly layout = MainlineDecisionViewUI;

  /**
   * What `finalClose` reports. It stays 0 unless `choose` or `onTimesUp` sets it, so closing the
   * dialog in another way counts as no choice.
   */
  private option: CmdOptEnum | 0 = 0;
  private handler: Callback | null = null;

  override init() {
    super.init();
    this.toDialog(true, false);
  }

  /**
   * Giving the base class a label makes it write the seconds there and leave the button's text
   * alone.
   */
  protected override getTxt(): Label {
    return this.view.txtTime;
  }

  /**
   * Compares the event id only. Arguments with the same event but another callback still count as
   * the same dialog.
   */
  override shows([eventId]: ScreenArgs['MainlineDecisionView']) {
    return eventId === this.getArgs<'MainlineDecisionView'>()[0];
  }

  override onInitUI() {
    super.onInitUI();
    const [eventId, handler = null] = this.getArgs<'MainlineDecisionView'>();
    const row = StageEventRefMgr.it.getStageEventRefById(eventId);
    const { txtInfo, listEvent } = this.view;
    this.handler = handler;
    txtInfo.text = row?.title ?? '';
    listEvent.itemRender = MainlineSelectEventItem;
    listEvent.renderHandler = (cell: MainlineSelectEventItem, index: number) => {
      const [text, outcomes]: [string, Outcome[]] = listEvent.array[index];
      cell.setData(index, text, outcomes);
      cell.clickHandler = (event: PointerEvent) => this.choose(OPTIONS[index], event);
    };
    if (row) {
      listEvent.array = [
        [row.optAText, row.optAResult],
        [row.optBText, row.optBResult],
      ];
    }
    if (GlobalData.player.autoForward) this.setCloseTime(SECONDS);
  }

  /**
   * The tapped node is bound to the result dialog before `destroy`, since the callback that
   * `finalClose` runs may go on to open that dialog. The countdown stops first, so that a late
   * tick can't replace the player's choice with option A. `option` must also be set before
   * `destroy`, because `finalClose` reads it.
   */
  private choose(option: CmdOptEnum, { target }: PointerEvent) {
    BeMgr.it.bindView('MainlineDecisionResultView', BeTransVO.create(target));
    this.stopCountdown();
    this.option = option;
    this.destroy();
  }

  /**
   * The base class has already stopped the timer when it calls this. Only the default choice has
   * to be stored before closing.
   */
  protected override onTimesUp() {
    this.option = CmdOptEnum.A;
    this.destroy();
  }

  override finalClose() {
    const { handler, option } = this;
    // Cleared before the callback runs, so that a second call of `finalClose` can't report the
    // decision twice.
    this.handler = null;
    runCallback(handler, option);
    super.finalClose();
  }
}
