/**
 * Server side of host app rewards (专属礼包). The host app is the app in which this game runs. Players get a reward for
 * each function of that app that they use. The server can't check this, so it trusts the client.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { WxRewardType } from '../../../src/core/defs/WxRewardType';
import type { WxRewardRef } from '../../../src/model/wxFunction/WxRewardRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import { error } from '../GameError';
import { BAD_REQUEST, CLAIMED, CLOSED } from '../refusals';
import { isOpen } from './funcOpen';

/** For each type of reward, the feature that must be open before players can claim it. */
const functions: Record<number, eFnId> = {
  [WxRewardType.subscribe]: eFnId.WxSubscribe,
  [WxRewardType.addDesktop]: eFnId.WxAddDesktop,
  [WxRewardType.addApplets]: eFnId.WxAddApplets,
  [WxRewardType.bindPhone]: eFnId.WxBindPhone,
};

const takenOf = (call: Call) => call.state<number[]>('hostReward', () => []);

export const handlers: Handlers = {
  [CmdCode.WxRewardInfo]: (_, call) => ({ rewardId: takenOf(call) }),

  [CmdCode.WxReward]({ rewardId }, call) {
    const row = table<WxRewardRef>('WxRewardRef').find(({ refId }) => refId === rewardId);
    if (!row) throw error(BAD_REQUEST);
    if (!isOpen(call.server, call.player, functions[row.refId])) throw error(CLOSED);
    const taken = takenOf(call);
    if (taken.includes(row.refId)) throw error(CLAIMED);
    taken.push(row.refId);
    return { rewardId: row.refId, reward: call.give(row.reward) };
  },
};
