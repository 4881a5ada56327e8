/** Server side of server groups: tells the client which servers share a chat and leaderboards. */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdRemoteFunction } from '../../../src/runtime/net/protocol/enums';
import type { Handlers } from '../Call';
import { SERVERS } from '../Neighbours';

export const handlers: Handlers = {
  [CmdCode.ServerGroup]: () => ({
    groups: [CmdRemoteFunction.KuaFuChat, CmdRemoteFunction.KuaFu_System_Rank].map((funcType) => ({
      funcType,
      serverId: [...SERVERS],
      isOpen: true,
    })),
  }),
};
