/** Which functions are open: those without a condition, and those whose level the player has reached. */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { FunctionOpenRef } from '../../tables/FunctionOpenRef';
import type { Handlers } from '../Call';

export const handlers: Handlers = {
  [CmdCode.FuncOpenList]: (_, { player }) => {
    const open = FunctionOpenRef.filter(({ openCondition }) => player.level >= (openCondition?.target ?? 0));
    return { openTime: open.map(({ refId }) => ({ refId, openTime: BigInt(player.registerTime) })) };
  },
};
