/** Which functions are open: those without a condition, and those whose level the player has reached. */
import type { FunctionOpenRef } from '../../../src/core/config/FunctionOpenRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';

export const handlers: Handlers = {
  [CmdCode.FuncOpenList]: (_, { player }) => {
    const open = table<FunctionOpenRef>('FunctionOpenRef').filter(
      ({ openCondition }) => player.level >= (openCondition?.target ?? 0),
    );
    return { openTime: open.map(({ refId }) => ({ refId, openTime: BigInt(player.registerTime) })) };
  },
};
