/**
 * Server side of the player card, on which players see the shops, battle team, soulmates and clothes of another player.
 */
import { eAttributeType } from '../../../src/core/defs/eAttributeType';
import { wholePart } from '../../../src/model/talent/talentSources';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPlayerPersonalityType } from '../../../src/runtime/net/protocol/enums';
import type { Call, Handlers } from '../Call';
import { areFriends, hasAsked, knownOf } from '../friendship';
import { error } from '../GameError';
import { guildIdOf } from '../guilds';
import { introduce } from '../introduce';
import type { Player } from '../Player';
import { petsOf } from '../pets';
import { NOBODY } from '../refusals';
import { circleOf } from '../soulmates';
import { standing } from '../standing';
import { figuresOf, findTalent, staffOf } from '../talents';
import { garageOf } from '../vehicles';
import { lookOf, outfitsOf, wornPlan } from './dress';
import { furnitureInfo } from './furniture';
import { catInfos } from './luckyCat';
import { basketsOf } from './shopFlowers';
import { shopsOf } from './shops';
import { placesOf } from './talent';

/**
 * Answers requests in which one player looks at another. Each handler passes the requested ids to
 * `find`, which refuses the request if there is no such player, and then assembles a reply from
 * that player's state. In these functions `player` is the one being looked at, while `call.player`
 * is the one who asks and matters only for the card. The ordinary and the `Remote` commands share
 * the same functions, so a change to a reply affects both.
 */
interface Asked {
  playerId?: number;
  serverId?: number;
}

/**
 * A missing or zero `serverId` skips the server comparison. Otherwise it must equal the server of
 * the player found, or the request is refused as if the player didn't exist.
 */
const find = ({ server }: Call, { playerId = 0, serverId }: Asked): Player => {
  const player = server.world.byId(playerId);
  if (!player || (serverId && serverId !== player.serverId)) throw error(NOBODY);
  return player;
};

/**
 * The card depends on who is looking: `knownOf`, `areFriends` and `hasAsked` also get
 * `call.player`. Mind the order of arguments, since `knownOf` takes the viewer last and the other
 * two take the viewer first.
 */
function card(asked: Asked, call: Call) {
  const { server } = call;
  const player = find(call, asked);
  const { guildName, popularityLevel, guildNoctivagantClothingId } = knownOf(server, player, call.player);
  const { outfits, worn } = outfitsOf(server, player);
  // Fields after the spread win over fields of the same name from `introduce`. Power, income and
  // charm are rounded down first because `BigInt` throws on a fraction.
  return {
    info: {
      ...introduce(player),
      guildId: BigInt(guildIdOf(server, player)),
      guildName,
      popularityLevel,
      guildNoctivagantClothingId,
      designationRefId: player.personality.find(({ type }) => type === CmdPlayerPersonalityType.designation)?.refId,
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
  const { server } = call;
  const player = find(call, asked);
  const { playerId, serverId, nickname, level, identityRefId } = player;
  const { furnitures, slotInfo } = furnitureInfo(server, player);
  // Adds the talent's order and skills to a seat in a shop. If the talent isn't found, the empty
  // object leaves both undefined and the seat is still listed. Seats with a `refId` of 0 or less
  // are filtered out before this runs.
  const seat = ({ index, refId }: { index: number; refId: number }) => {
    const { order, skillInfos } = findTalent(server, player, refId) ?? {};
    return { index, refId, order, skillInfos };
  };
  return {
    playerId,
    serverId,
    playerName: nickname,
    playerLevel: level,
    identityRefId,
    makeMoneySpeed: BigInt(Math.floor(server.income(player))),
    industry: shopsOf(server, player).map((shop) => ({
      ...shop,
      talentInfo: shop.talentInfo.filter(({ refId }) => refId > 0).map(seat),
    })),
    effectInfo: basketsOf(server, player),
    slotInfo,
    activeFurnitureIds: furnitures.map((piece) => piece.refId),
    cats: catInfos(server, player),
  };
}

/**
 * Lists only talents marked `onBattle`, and sums the team's power from that list, not from all
 * staff.
 */
function lineUp(asked: Asked, call: Call) {
  const { server } = call;
  const player = find(call, asked);
  const { talents } = staffOf(server, player);
  const figures = figuresOf(server, player);
  const talent = talents
    .filter(({ onBattle }) => onBattle)
    .map(({ talentRefId, order, starRefId, level, carUniqueId, petUniqueId }) => {
      // A talent without computed figures counts with power 0 and, further down, an operate value
      // of 0, instead of failing the whole reply.
      const { power = 0, values } = figures.get(talentRefId) ?? {};
      const ope = wholePart(values?.getFightAttrValue(eAttributeType.operate) ?? 0);
      // If no vehicle has this id, the result is undefined and the `&&` below passes that on, so
      // the talent appears without a vehicle. The pet works the same way.
      const vehicle = garageOf(server, player).vehicles.find(({ uniqueId }) => uniqueId === carUniqueId);
      const pet = petsOf(server, player).pets.find(({ uniqueId }) => uniqueId === petUniqueId);
      // `power` is converted without rounding, so `figuresOf` has to supply whole numbers.
      return {
        talentRefId,
        order,
        star: starRefId,
        level,
        power: BigInt(power),
        ope: BigInt(ope),
        vehicle: vehicle && { itemRefId: vehicle.itemRefId, level: vehicle.level },
        pet: pet && {
          itemRefId: pet.itemRefId,
          level: pet.level,
          injectionLevel: pet.injectionInfo.level,
          breakLevel: pet.breakLevel,
        },
      };
    });
  // The sum starts at `0n` because bigints can't be added to plain numbers; an empty team gives
  // `0n`. The number of places is never reported below the team's size: 5 talents with 4 places
  // give 5.
  return {
    power: talent.reduce((sum, one) => sum + one.power, 0n),
    canBattleCount: Math.max(talent.length, placesOf(player)),
    talent,
  };
}

/**
 * Renames fields for the reply: a soulmate's `level` goes out as `intimacyLevel`, next to the
 * `intimacy` points themselves.
 */
function home(asked: Asked, call: Call) {
  const player = find(call, asked);
  const { playerId, serverId, nickname } = player;
  const soulmates = circleOf(call.server, player).soulmates.map(({ refId, level, intimacy }) => ({
    soulmateRefId: refId,
    intimacyLevel: level,
    intimacy: BigInt(intimacy),
  }));
  return { playerId, serverId, name: nickname, clothingInfo: wornPlan(call.server, player), soulmates };
}

export const handlers: Handlers = {
  [CmdCode.OtherPlayerDesc]: card,
  [CmdCode.RemoteOtherPlayerDesc]: card,
  [CmdCode.OtherBuildInfo]: shops,
  [CmdCode.RemoteOtherBuildInfo]: shops,
  [CmdCode.OtherBattleTalent]: lineUp,
  [CmdCode.RemoteOtherBattleTalent]: lineUp,
  [CmdCode.OtherHomeInfo]: home,
  [CmdCode.RemoteOtherHomeInfo]: home,

  // The id in the reply is copied from the request, but an unknown player is still refused,
  // because `find` throws before the reply is complete.
  [CmdCode.OtherPlayerModel]: (asked, call) => ({
    playerId: asked.playerId,
    look: { clothingRefId: lookOf(call.server, find(call, asked)) },
  }),
};
