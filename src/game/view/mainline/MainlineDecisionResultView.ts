/** Dialog with the result of a decision in the story, and its rewards. */
import { GameUtil } from '../../../core/util/GameUtil';
import type { Callback, Label, Node } from '../../../engine';
import { MainlineDecisionResultViewUI } from '../../../gen/ui/ui/mainline/MainlineDecisionResultViewUI';
import { ItemVO } from '../../../model/item/ItemVO';
import { StageEventRefMgr } from '../../../model/mainline/config/StageEventRefMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdOptEnum } from '../../../runtime/net/protocol/enums';
import { listGoods } from '../item/item/listGoods';
import { MainlineCountdownView } from './MainlineCountdownView';

declare global {
  interface ScreenArgs {
    /**
     * `results` holds zero-based indexes into the outcomes of the chosen option. The same index
     * finds both the text and the reward.
     */
    MainlineDecisionResultView: readonly [
      eventId: number,
      option: CmdOptEnum,
      results: readonly number[],
      closed?: Callback | null,
    ];
  }
}

/** Index of the first result in the event's text, which is split at ";". A heading and an unused part come first. */
const FIRST = 2;

export class MainlineDecisionResultView extends MainlineCountdownView<MainlineDecisionResultViewUI> {
  static override readonly NAME = 'MainlineDecisionResultView';
  override readonly layout = MainlineDecisionResultViewUI;
  override readonly linesUp = true;

  override onInitUI() {
    // Runs first because the base class remembers the button's plain label here, and the countdown
    // later appends the seconds to that label.
    super.onInitUI();
    const [eventId, option, results, closed = null] = this.getArgs<'MainlineDecisionResultView'>();
    const row = StageEventRefMgr.it.getStageEventRefById(eventId);
    // Any option other than A reads the columns of B. If the event has no row, the defaults leave
    // the texts and rewards empty instead of failing.
    const [texts = '', outcomes = []] =
      option === CmdOptEnum.A ? [row?.optAResultText, row?.optAResult] : [row?.optBResultText, row?.optBResult];
    const parts = texts.split(';');
    const { txtInfo, list, listItem } = this.view;
    txtInfo.text = parts[0];
    list.renderHandler = (cell: Node, index: number) => {
      const label = cell.getChildByName<Label>('txtResult');
      if (label) label.text = list.array[index];
    };
    // With the text "Head;x;won;lost", the parts for results 0 and 1 are at 2 and 3, so result 1
    // shows "lost". An index past the end gives an empty line.
    list.array = results.map((index) => (parts[index + FIRST] ?? '').trim());
    // Outcomes have no heading, so the index is used here without `FIRST`. A result without an
    // item id adds nothing to the list.
    const items = results.flatMap((index) => {
      const [refId, count] = outcomes[index] ?? [];
      return refId ? new ItemVO(Number(refId), Number(count)) : [];
    });
    listGoods(listItem, items);
    GameUtil.setListItemMiddle(listItem, items.length, 3);
    this.setCloseCallback(closed);
    // Uses the base class's default of 2 seconds, divided by the walking speed index plus one:
    // index 1 leaves 1 second.
    if (GlobalData.player.autoForward) this.setCloseTime();
  }
}
