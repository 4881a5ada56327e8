/** An outfit contest of the story. It ends when the dress-up screen closes, in whichever way, with what the judges said. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import type { CmdMainClothingBattleRspMsg } from '../../../gen/proto/mainline_pb';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DressUtil } from '../../dress/DressUtil';
import { MainLineAutoFightMgr } from '../MainLineAutoFightMgr';
import { MainlineEventBase } from '../MainlineEventBase';
import { MainlineProxy } from '../MainlineProxy';

export class MainlineEventClothes extends MainlineEventBase {
  /** What its dressing room is told apart by: contests of others share the story's numbers. */
  static readonly NAME = 'MainlineEventClothes';

  private levelId = 0;
  private hasWon = false;
  /** The judges have the look. */
  private isJudged = false;
  /** Before they have spoken. */
  private hasLeft = false;

  protected override init() {
    EventCenter.ED.on(CmdCode.MainClothingBattle, this, this.onDressResult);
    EventCenter.ED.on(NotifyName.OpenView, this, this.onOpened);
  }

  protected override onStart() {
    this.levelId = MainlineProxy.re.getCurrentChapterRef()?.clothingStageRefId ?? 0;
    DressUtil.openDressLevelView(this.levelId, (look: number[]) => this.onDressEnd(look), MainlineEventClothes.NAME);
  }

  /** There is one dressing room: what closes before its own is there has only given way to it. */
  private onOpened() {
    if (MainLineAutoFightMgr.it.inDressView) EventCenter.ED.on(NotifyName.DIALOG_CLOSE, this, this.onClosed);
  }

  async onDressEnd(look: readonly number[]) {
    this.isJudged = true;
    try {
      await MainlineProxy.re.requestMainClothingBattle(look);
    } catch {
      // She has been told why, and may hand in another one.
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

  /** The dress-up screen takes its result's name. */
  private onClosed(screen: string) {
    if (screen !== 'DressResultView') return;
    if (this.isJudged) this.hasLeft = true;
    else this.onFinish(this.hasWon);
  }
}
