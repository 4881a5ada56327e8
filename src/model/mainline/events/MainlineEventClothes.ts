/**
 * Outfit contest of the story. The event ends when the dress-up screen closes. If the result hasn't arrived by then,
 * the event waits for it.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import type { CmdMainClothingBattleRspMsg } from '../../../gen/proto/mainline_pb';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DressUtil } from '../../dress/DressUtil';
import { MainLineAutoFightMgr } from '../MainLineAutoFightMgr';
import { MainlineEventBase } from '../MainlineEventBase';
import { MainlineProxy } from '../MainlineProxy';

export class MainlineEventClothes extends MainlineEventBase {
  /** Tells the dress-up screen who has opened it, because outfit contests of other features can have the same ids. */
  static readonly NAME = 'MainlineEventClothes';

  private levelId = 0;
  private hasWon = false;
  /** True while the server judges the outfit. */
  private isJudged = false;
  /** True if the player has closed the dress-up screen before the result has arrived. */
  private hasLeft = false;

  protected override init() {
    EventCenter.ED.on(CmdCode.MainClothingBattle, this, this.onDressResult);
    EventCenter.ED.on(NotifyName.OpenView, this, this.onOpened);
  }

  protected override onStart() {
    this.levelId = MainlineProxy.re.getCurrentChapterRef()?.clothingStageRefId ?? 0;
    DressUtil.openDressLevelView(this.levelId, (look: number[]) => this.onDressEnd(look), MainlineEventClothes.NAME);
  }

  /**
   * Listens for the closing of the dress-up screen only after it has opened. Opening it closes the dress-up screen of
   * an earlier event, which mustn't end this event.
   */
  private onOpened() {
    if (MainLineAutoFightMgr.it.inDressView) EventCenter.ED.on(NotifyName.DIALOG_CLOSE, this, this.onClosed);
  }

  async onDressEnd(look: readonly number[]) {
    this.isJudged = true;
    try {
      await MainlineProxy.re.requestMainClothingBattle(look);
    } catch {
      // The player has already seen the error message, and can send another outfit.
    }
    this.isJudged = false;
    if (this.hasLeft) this.onFinish(this.hasWon);
  }

  onDressResult({ info }: CmdMainClothingBattleRspMsg) {
    if (!info) return;
    this.hasWon = info.star > 0;
    if (!MainLineAutoFightMgr.it.inDressView) return;
    DressUtil.openDressResultView(this.levelId, info, null, (hasWon: boolean) => this.onDressResultEnd(hasWon));
  }

  onDressResultEnd(hasWon: boolean) {
    this.onFinish(hasWon);
  }

  /** Called with the name of each dialog that closes. The dress-up screen sends the name `DressResultView`. */
  private onClosed(screen: string) {
    if (screen !== 'DressResultView') return;
    if (this.isJudged) this.hasLeft = true;
    else this.onFinish(this.hasWon);
  }
}
