/** The player's state in the card flip (妙手翻牌): the current stage, the cards turned over, tasks and packs. */
import type { CmdFlopGiftVO, CmdFlopInfoVO, CmdFlopTaskVO } from '../../gen/proto/flop_pb';
import { ActivityState } from '../activity/ActivityState';

export class FlopState extends ActivityState {
  stageId = 0;
  /** Cards that the player has turned over: the position of each card, and the ID of its reward. */
  readonly cards = new Map<number, number>();
  readonly tasks = new Map<number, CmdFlopTaskVO>();
  readonly gifts = new Map<number, CmdFlopGiftVO>();

  take({ refId, indexMap, taskInfo, giftInfo }: CmdFlopInfoVO) {
    for (const kept of [this.cards, this.tasks, this.gifts]) kept.clear();
    this.stageId = refId;
    for (const card of indexMap) this.cards.set(card.index, card.refId);
    for (const task of taskInfo) this.tasks.set(task.taskRefId, task);
    for (const gift of giftInfo) this.gifts.set(gift.refId, gift);
  }
}
