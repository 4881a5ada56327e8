/** What players see of each other: the card, the shops, the line-up, the home. Guests of other servers stand in the same town. */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPlayerPersonalityType } from '../../../src/runtime/net/protocol/enums';
import type { Call, Handlers } from '../Call';
import { areFriends, hasAsked } from '../friendship';
import { error } from '../GameError';
import type { Player } from '../Player';
import { standing } from '../standing';
import { lookOf, outfitsOf, wornPlan } from './dress';
import { shopsOf } from './shops';

const UNKNOWN = 1751;

interface Asked {
  playerId?: number;
  serverId?: number;
}

const find = ({ server }: Call, { playerId = 0, serverId }: Asked): Player => {
  const player = server.world.byId(playerId);
  if (!player || (serverId && serverId !== player.serverId)) throw error(UNKNOWN);
  return player;
};

function card(asked: Asked, call: Call) {
  const { server } = call;
  const player = find(call, asked);
  const { playerId, serverId, nickname, level, vipLevel, identityRefId, personality } = player;
  const { guildId, guildName } = { guildName: '', ...server.record(player) };
  const { outfits, worn } = outfitsOf(server, player);
  return {
    info: {
      ...{ playerId, serverId, nickname, level, vipLevel, identityRefId, guildId, guildName },
      playerPersonality: personality,
      designationRefId: personality.find(({ type }) => type === CmdPlayerPersonalityType.designation)?.refId,
      power: BigInt(Math.floor(standing(server, player, 'power'))),
      makeMoneySpeed: BigInt(Math.floor(server.income(player))),
      charm: BigInt(Math.floor(standing(server, player, 'charm'))),
      customizeInfo: outfits,
      favoriteIndex: worn,
      friend: areFriends(server, call.player, player),
      isApply: hasAsked(server, call.player, player),
    },
  };
}

function shops(asked: Asked, call: Call) {
  const player = find(call, asked);
  const { playerId, serverId, nickname, level, identityRefId } = player;
  return {
    ...{ playerId, serverId, playerName: nickname, playerLevel: level, identityRefId },
    makeMoneySpeed: BigInt(Math.floor(call.server.income(player))),
    industry: shopsOf(call.server, player),
  };
}

function home(asked: Asked, call: Call) {
  const player = find(call, asked);
  const { playerId, serverId, nickname } = player;
  return { playerId, serverId, name: nickname, clothingInfo: wornPlan(call.server, player) };
}

export const handlers: Handlers = {
  [CmdCode.OtherPlayerDesc]: card,
  [CmdCode.RemoteOtherPlayerDesc]: card,
  [CmdCode.OtherBuildInfo]: shops,
  [CmdCode.RemoteOtherBuildInfo]: shops,
  [CmdCode.OtherHomeInfo]: home,
  [CmdCode.RemoteOtherHomeInfo]: home,

  [CmdCode.OtherPlayerModel]: (asked, call) => ({
    playerId: asked.playerId,
    look: { clothingRefId: lookOf(call.server, find(call, asked)) },
  }),
};
