/**
 * Outfit contest in the story (故事). It ends when the player closes the dress-up screen, or when the result arrives,
 * if that is later.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import type { CmdMainClothingBattleRspMsg } from '../../../gen/proto/mainline_pb';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DressUtil } from '../../dress/DressUtil';
import { MainLineAutoFightMgr } from '../MainLineAutoFightMgr';
import { MainlineEventBase } from '../MainlineEventBase';
import { MainlineProxy } from '../MainlineProxy';

export class MainlineEventClothes extends MainlineEventBase {
  /**
   * Identifies a dress-up screen that the story has opened. The id of the outfit contest isn't enough for that, because
   * contests of other features can have the same id.
   */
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
   * Starts listening for the dress-up screen to close. Doesn't listen earlier, because the dress-up screen of the
   * previous event may close while this one opens.
   */
  private onOpened() {
    if (MainLineAutoFightMgr.it.inDressView) EventCenter.ED.on(NotifyName.DIALOG_CLOSE, this, this.onClosed);
  }

  async onDressEnd(look: readonly number[]) {
    this.isJudged = true;
    try {
      await MainlineProxy.re.requestMainClothingBattle(look);
    } catch {
      await this.checkStage();
    }
    this.isJudged = false;
    if (this.hasLeft) this.onFinish(this.hasWon);
  }

  /**
   * Closes the dress-up screen if the player has won although the request failed. Otherwise, the player can send another
   * outfit.
   */
  private async checkStage() {
    const story = MainlineProxy.re;
    await story.requestSceneInfo().catch(() => {});
    const isOver = story.getCurrentChapterRef()?.clothingStageRefId !== this.levelId;
    // If the player has sent the outfit twice, the first request can fail after the second one has succeeded.
    const isPending = !this.hasWon && !this.hasLeft && !this.isFinish;
    if (isOver && isPending) ViewMgr.it.popByName('DressMainView');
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

  /** Ends the event when the dress-up screen closes. That screen sends `DressResultView` as its name. */
  private onClosed(screen: string) {
    if (screen !== 'DressResultView') return;
    if (this.isJudged) this.hasLeft = true;
    else this.onFinish(this.hasWon);
  }
}
