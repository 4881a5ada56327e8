/** A milestone: how far she is, what it brings, and the button to claim that. */
import { JudgeColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { StageRewardItemUI } from '../../../../gen/ui/ui/rankActivity/item/StageRewardItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { MainlineProxy } from '../../../../model/mainline/MainlineProxy';
import { RankStageRewardProxy } from '../../../../model/rankActivity/RankStageRewardProxy';
import type { RankStageRef } from '../../../../model/rankActivity/rankActivityTables';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { dressButton } from '../../common/dressButton';
import { ItemBox } from '../../item/item/ItemBox';

/**
 * Shows a milestone's progress and reward, and sends the request that claims it. The caller
 * supplies `isReached` and `isClaimed`, and these two flags decide the background, the badge and
 * the state of the button. The progress text comes from `progressOf`, which passes the score
 * through, except for chapter milestones: there it counts chapters from the player's progress in
 * the story.
 */
export interface Milestone {
  activityId: string;
  stage: RankStageRef;
  score: number;
  isReached: boolean;
  isClaimed: boolean;
}

const CHAPTERS = 2;
/** Scores are levels, such as 305 for the fifth of chapter 3. */
const LEVELS = 100;

export class StageRewardItem extends StageRewardItemUI {
  override $varName = 'StageRewardItem';

  setData(milestone: Milestone) {
    const { stage, isReached, isClaimed } = milestone;
    const canClaim = isReached && !isClaimed;
    this.imgBg.skin = canClaim ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.lbDesc.text = stage.desc;
    this.lbCount.text = `(${progressOf(milestone).join('/')})`;
    this.lbCount.color = JudgeColor(isReached);
    GameUtil.setList(this.listReward, ItemUtils.design2itemList(stage.reward), ItemBox);
    this.imgDone.visible = isClaimed;
    this.btnGet.visible = !isClaimed;
    if (isReached) dressButton(this.btnGet, 'main', Lang.p200);
    else dressButton(this.btnGet, 'off', Lang.a33);
    // A claimed milestone hides the button altogether, so only `isReached` matters here.
    this.btnGet.disabled = !isReached;
    RPMgr.setIcon(canClaim, this.btnGet);
    // `setData` can run again on the same entry. Without this, one tap would also send the
    // requests of milestones shown before.
    this.btnGet.offAllCaller(this);
    this.btnGet.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      BeMgr.it.bindCode(target, CmdCode.RankStageReward);
      RankStageRewardProxy.re.sendRankStageReward(milestone.activityId, stage.refId);
    });
  }
}

/**
 * Returns progress and target. With chapter 4 current, the story unfinished and a target of 3, the
 * result is [3, 3] if the milestone is reached, otherwise [2, 3].
 */
function progressOf({ stage, score, isReached }: Milestone): [number, number] {
  if (stage.type !== CHAPTERS) return [score, stage.process];
  // Drops the level: 305 gives 3.
  const target = Math.floor(stage.process / LEVELS);
  const { re } = MainlineProxy;
  // The current chapter isn't done yet, unless the whole story is finished.
  const done = re.getCurrentChapterId() - (re.isAllFinished() ? 0 : 1);
  // The chapter's last level is still ahead.
  return [!isReached && done === target ? target - 1 : done, target];
}
