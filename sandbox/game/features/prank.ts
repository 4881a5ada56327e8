/** Server side of pranks (恶作剧), which change how a player's chat messages look for some minutes. */
import type { InteractionOptionRef, InteractionRef } from '../../../src/core/config/InteractionOptionRefMgr';
import { Day, Minute } from '../../../src/core/defs/Constants';
import type { CmdPrankInfo } from '../../../src/gen/proto/player_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import { noteDeed } from '../deeds';
import type { Feature } from '../Feature';
import { hasBanned } from '../friendship';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { used as usedAt } from '../limits';
import type { Player } from '../Player';

const IMPOSSIBLE = 1768;
const ENOUGH = 1769;

/** How often a player can play each prank per day. */
const TIMES = 3;
const LASTS = 10 * Minute;
const REWARD = '1_100005_50';

interface Prank {
  option: number;
  start: number;
  /** True if the victim was offline when the prank was played. */
  isNews: boolean;
}

const stateOf = (server: GameServer, player: Player) => server.stateOf<{ prank?: Prank }>(player, 'prank', () => ({}));

/** Returns the prank that changes the player's chat messages now, or undefined if there is none. */
export function prankOn(server: GameServer, player: Player) {
  const { prank } = stateOf(server, player);
  if (!prank || prank.start + LASTS < server.now()) return undefined;
  const { option: prankOptId, start } = prank;
  return { prankOptId, startTime: BigInt(start), endTime: BigInt(start + LASTS) };
}

const used = (interaction: number) => `prank${interaction}`;

/** Returns how often the player can still play each prank today. */
const leftOf = (server: GameServer, player: Player) =>
  table<InteractionRef>('InteractionRef').map(({ refId }) => TIMES - server.used(player, used(refId)));

/**
 * Returns true if the client has to show the animation at the login, because the player hasn't been online since the
 * prank was played. If only their connection was broken, they have seen it when they came back.
 */
const isUnseen = (player: Player, prank?: Prank) => !!prank?.isNews && player.lastSeenTime < prank.start;

const infoOf = (server: GameServer, player: Player): Init<CmdPrankInfo> => ({
  targetId: player.playerId,
  ...prankOn(server, player),
  counts: leftOf(server, player),
  loginShow: !!prankOn(server, player) && isUnseen(player, stateOf(server, player).prank),
});

export const record: Feature['record'] = (player, server) => ({ prank: infoOf(server, player) });

/**
 * At midnight, tells the client that the player can play all pranks again. Leaves out a prank that others have played
 * on this player, because the client would show it again.
 */
export const daily: Feature['daily'] = (server, player) => {
  const yesterday = server.now() - Day;
  const isUsed = table<InteractionRef>('InteractionRef').some(
    ({ refId }) => usedAt(server, player, used(refId), 'day', yesterday) > 0,
  );
  const prank = { targetId: player.playerId, counts: leftOf(server, player) };
  if (isUsed) server.tell(player, CmdCode.PlayerPrankBc, { prank });
};

export const handlers: Handlers = {
  [CmdCode.PrankOther]({ targetId = 0, prankOptId = 0 }, call) {
    const { server, player, now } = call;
    const option = table<InteractionOptionRef>('InteractionOptionRef').find(({ optionId }) => optionId === prankOptId);
    const target = server.world.byId(targetId);
    if (!option || !target || target === player || hasBanned(server, target, player)) throw error(IMPOSSIBLE);
    if (server.used(player, used(option.refId)) >= TIMES) throw error(ENOUGH);
    server.use(player, used(option.refId), TIMES);
    noteDeed(server, target, player, option.refId);
    stateOf(server, target).prank = { option: prankOptId, start: now, isNews: !server.isOnline(targetId) };
    const prank = { targetId, ...prankOn(server, target) };
    for (const other of server.world.players) {
      if (server.hears(other.playerId)) server.tell(other, CmdCode.PlayerPrankBc, { prank });
    }
    return { prank: infoOf(server, player), reward: call.give(REWARD) };
  },
};
