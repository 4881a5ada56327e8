/**
 * Sample data with which `npm run shot` draws the screens of bargaining, where players sell products by sales tricks,
 * and then fight a rich buyer.
 */
import { create } from '@bufbuild/protobuf';
import {
  CmdBargainFastFinishRspMsgSchema,
  CmdBargainFinishRspMsgSchema,
  CmdBargainStageInfoSchema,
} from '../../src/gen/proto/bargain_pb';
import { BargainProxy } from '../../src/model/bargain/BargainProxy';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // This dialog closes by itself when its progress bar is full, so it has no close button.
  BargainSelectTrickDialog: { stays: true },
};

/**
 * Sets how many stars the player has won in each stage of bargaining. `run` is the progress of a sale in the last of
 * these stages.
 */
function trade(stars: readonly number[], run?: { count: number; score: number }) {
  const stage = stars.length;
  const info = run && create(CmdBargainStageInfoSchema, { stageRefId: stage, trickRefId: [1, 7, 9, 14], ...run });
  const levels = stars.map((star, index) => ({ stageRefId: index + 1, star }));
  Object.assign(BargainProxy.re, { levels, idx: stage, stage: run ? stage : 0, _info: info ?? null });
}

export const BargainMainView = () => trade([5, 5, 3]);
export const BargainMainView$new = () => trade([0]);
export const BargainBattleView = () => trade([5, 4, 0], { count: 2, score: 2_360 });
export const BargainBattleView$boss = () => trade([5, 4, 0], { count: 5, score: 4_360 });
export const BargainSelectTrickDialog = () => [14] as const;
export const BargainAppearDialog = () => trade([5, 4, 0], { count: 5, score: 4_360 });
export const BargainQuickDialog = () => [3, 2] as const;

const goods = [100005, 200009, 200010, 100002, 200118, 100004].map((itemRefId, index) => ({
  itemRefId,
  count: BigInt(7 * (index + 1) ** 4),
}));

const ended = (star: number, count: number) => () =>
  [create(CmdBargainFinishRspMsgSchema, { star, score: 5_240, reward: goods.slice(0, count) })] as const;

export const BargainFinishDialog = ended(5, 3);
export const BargainFinishDialog$many = ended(1, 6);

export const BargainFastRewardView = () =>
  [
    create(CmdBargainFastFinishRspMsgSchema, {
      reward: [1, 3, 6].map((count) => ({
        reward: goods.slice(0, count),
        starReward: [{ itemRefId: 200010, count: 1n }],
      })),
    }),
  ] as const;
