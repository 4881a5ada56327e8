/**
 * Tells players about attacks on their stalls (摆摊): battle reports, messages that they see when they next open the
 * stalls, and a list of opponents who have beaten them. Players hold stalls with teams of talents (staff members).
 */
import type { CmdKFStallBattleReport, CmdKFStallEnemy, CmdKFStallTip } from '../../src/gen/proto/kfStall_pb';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdPlayerPersonalityType } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import type { GameServer } from './GameServer';
import { guildOf } from './guilds';
import type { Player } from './Player';

const KEPT = 30;

/** Attack on a player's stall. `attacker` and `defender` are player IDs. */
export interface Attack {
  stallRefId: number;
  isMarket: boolean;
  attacker: number;
  defender: number;
  isWon: boolean;
  /** Part of the stall's income that the attacker has taken from the defender. */
  loot: number;
  /** Income that the defender's team had earned at the stall until the attack. */
  earned: number;
  /** Health that the defenders have left, in percent. */
  left: number;
  /** Health that the defenders lost in this attack, in percent. */
  lost: number;
  time: number;
}

/**
 * Message that the player sees once, when they next open the stalls: about an attack, or about the end of a team's time
 * at a stall.
 */
type Tip = Attack | { stallRefId: number; isMarket: boolean; earned: number; time: number };

interface News {
  reports: Attack[];
  tips: Tip[];
  /**
   * How often each opponent has beaten the player, by the opponent's ID: at stalls of the player's own server (`home`),
   * and in the cross-server market.
   */
  foes: Record<number, [home: number, market: number]>;
}

const newsOf = (server: GameServer, player: Player) =>
  server.stateOf<News>(player, 'stallNews', () => ({ reports: [], tips: [], foes: {} }));

/** Adds an attack to the battle reports of both players, and tells the defender about it. */
export function tellAttack(server: GameServer, attack: Attack) {
  const { attacker, defender, isWon, isMarket } = attack;
  for (const id of [attacker, defender]) {
    const player = server.world.byId(id);
    if (!player?.openId) continue;
    const news = newsOf(server, player);
    news.reports = [attack, ...news.reports].slice(0, KEPT);
    if (id !== defender) continue;
    news.tips = [attack, ...news.tips].slice(0, KEPT);
    if (isWon) {
      news.foes[attacker] ??= [0, 0];
      news.foes[attacker][Number(isMarket)]++;
      server.tell(player, CmdCode.KfStallEnemyListBc, { enemies: Object.keys(news.foes).map(Number) });
    }
    server.tell(player, isMarket ? CmdCode.KfStallAttackedBc : CmdCode.StallAttackedBc, {});
  }
}

/** Tells the player that a team's time at a stall is over. */
export function tellEnd(server: GameServer, player: Player, stallRefId: number, isMarket: boolean, earned: number) {
  const news = newsOf(server, player);
  news.tips = [{ stallRefId, isMarket, earned, time: server.now() }, ...news.tips].slice(0, KEPT);
  server.tell(player, isMarket ? CmdCode.KfStallAttackedBc : CmdCode.StallAttackedBc, {});
}

// ---- battle reports, messages and opponents

const avatarOf = ({ personality }: Player) =>
  personality.find(({ type }) => type === CmdPlayerPersonalityType.avatar)?.refId ?? 0;

export const reports = (server: GameServer, player: Player) =>
  newsOf(server, player).reports.map((attack): Init<CmdKFStallBattleReport> => {
    const [attacker, defender] = [attack.attacker, attack.defender].map((id) => server.world.byId(id));
    return {
      isKf: attack.isMarket,
      stallRefId: attack.stallRefId,
      win: attack.isWon,
      rewardCount: BigInt(attack.loot),
      surHpPercent: attack.left,
      decHpPercent: attack.lost,
      time: BigInt(attack.time),
      ...(attacker && {
        atkPId: attacker.playerId,
        atkSId: attacker.serverId,
        atkName: attacker.nickname,
        atkAvatar: avatarOf(attacker),
      }),
      ...(defender && {
        defPId: defender.playerId,
        defSId: defender.serverId,
        defName: defender.nickname,
        defAvatar: avatarOf(defender),
      }),
    };
  });

/** Returns the messages that the player hasn't seen yet, and deletes them. */
export function takeTips(server: GameServer, player: Player): Init<CmdKFStallTip>[] {
  const news = newsOf(server, player);
  const { tips } = news;
  news.tips = [];
  return tips.map((tip) => {
    const own = { isKuaFu: tip.isMarket, stallRefId: tip.stallRefId, time: BigInt(tip.time) };
    const total = BigInt(tip.earned);
    if (!('attacker' in tip)) return { ...own, end: true, count: total || 1n, totalCount: total };
    const attacker = server.world.byId(tip.attacker);
    return {
      ...own,
      atkPlayerId: tip.attacker,
      atkServerId: attacker?.serverId,
      atkPlayerName: attacker?.nickname,
      win: tip.isWon,
      // The client ignores messages whose count is 0, so the count is at least 1.
      count: BigInt((tip.isWon ? tip.loot : 0) || 1),
      totalCount: total,
      surHpPercent: tip.left,
      decHpPercent: tip.lost,
    };
  });
}

export function foeRecord(server: GameServer, player: Player, foe: Player, isMarket?: boolean): Init<CmdKFStallEnemy> {
  const [home, market] = newsOf(server, player).foes[foe.playerId] ?? [0, 0];
  return {
    isKuaFu: isMarket,
    playerId: foe.playerId,
    serverId: foe.serverId,
    avatar: avatarOf(foe),
    playerName: foe.nickname,
    guildName: guildOf(server, foe)?.name,
    count: isMarket === undefined ? home + market : isMarket ? market : home,
    vipLevel: foe.vipLevel,
  };
}

/**
 * Returns all opponents who have beaten the player. Opponents who did so both on the player's own server and in the
 * cross-server market are listed twice.
 */
export const foes = (server: GameServer, player: Player) =>
  Object.entries(newsOf(server, player).foes).flatMap(([id, wins]) => {
    const foe = server.world.byId(Number(id));
    return foe ? wins.flatMap((count, market) => (count ? foeRecord(server, player, foe, market === 1) : [])) : [];
  });
