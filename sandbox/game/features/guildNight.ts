/** Server side of the night tour (夜游): guild members dress for the evening's theme and walk together. */
import type { ClothingStageRef } from '../../../src/core/config/ClothingStageRefMgr';
import { Day, Hour, Minute, Second } from '../../../src/core/defs/Constants';
import { eGameServerMsgRefId } from '../../../src/core/defs/eGameServerMsgRefId';
import type { CmdGuildNoctivagantPlayerVO } from '../../../src/gen/proto/guildNoctivagant_pb';
import type {
  GuildNoctivagantRewardRef,
  GuildNoctivagantTitleRef,
} from '../../../src/model/guild/config/GuildNoctivagantRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { ChatChannel } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constantText, table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import {
  allGuilds,
  describeMember,
  type Guild,
  guildOf,
  ledGuild,
  ownGuild,
  person,
  playersOf,
  tellGuild,
  townsfolkOf,
} from '../guilds';
import { clothingStageRef, judgeOutfit } from '../judge';
import type { Player } from '../Player';
import { dayOf, weekdayOf, ZONE } from '../serverZone';
import { sayAs } from './chat';
import { checkLook, lookOf } from './dress';
import { sendLetter } from './email';

declare global {
  interface Deeds {
    /** Number of night tours that the player has joined with their guild. */
    nightTour: true;
  }
}

const CLOSED = 2961;
const REMINDED = 2962;
const REMINDERS = 2;

const themes = table<GuildNoctivagantTitleRef>('GuildNoctivagantTitleRef');
const rewards = table<GuildNoctivagantRewardRef>('GuildNoctivagantRewardRef');
const [GRADE, COMPANY] = [1, 2];
const [from, to] = constantText('GuildNoctivagantTime')
  .split('_')
  .map((seconds) => Number(seconds) * Second);

/** Member who takes part in the night tour. */
interface Walker {
  /** Position in the order in which members joined the tour, starting at 1. */
  sort: number;
  score: number;
  look: number[];
}

interface Night {
  day: number;
  walkers: Record<number, Walker>;
}

const nightsOf = (server: GameServer) => server.world.state<Record<number, Night>>('guildNights', () => ({}));

function nightOf(server: GameServer, { guildId }: Guild): Night {
  const nights = nightsOf(server);
  const day = dayOf(server.now());
  if (nights[guildId]?.day !== day) nights[guildId] = { day, walkers: {} };
  return nights[guildId];
}

const themeOf = (server: GameServer) => themes[weekdayOf(server.now()) - 1];

const timeOfDay = (server: GameServer) => (server.now() + ZONE * Hour) % Day;
const isOpen = (server: GameServer) => timeOfDay(server) >= from && timeOfDay(server) <= to;

function records(server: GameServer, guild: Guild): Init<CmdGuildNoctivagantPlayerVO>[] {
  const { walkers } = nightOf(server, guild);
  const ranked = Object.values(walkers).sort((a, b) => b.score - a.score || a.sort - b.sort);
  return guild.members.map(({ playerId }) => {
    const player = person(server, playerId);
    const { nickname: playerName, playerPersonality, online, offlineTime } = describeMember(server, player);
    const walker = walkers[playerId];
    return {
      playerId,
      playerName,
      playerPersonality,
      online,
      offlineTime,
      sort: walker?.sort ?? 0,
      maxScore: BigInt(walker?.score ?? 0),
      clothingRefId: walker?.look,
      rank: walker ? ranked.indexOf(walker) + 1 : 0,
      tipsCount: server.used(player, 'guildNightReminded'),
    };
  });
}

/** Scores an outfit. Each member's best outfit of the evening counts, and is the one that others see. */
function walk(server: GameServer, guild: Guild, player: Player, look: readonly number[]) {
  const { walkers } = nightOf(server, guild);
  const verdict = judgeOutfit(look, clothingStageRef(themeOf(server).clothingStageRefId) as ClothingStageRef);
  const score = (verdict.scoreInfo ?? []).reduce((sum, one) => sum + Number(one.score), 0);
  const known = walkers[player.playerId];
  if (!known) {
    walkers[player.playerId] = { sort: Object.keys(walkers).length + 1, score, look: [...look] };
    server.count(player, 'nightTour');
  } else if (score >= known.score) Object.assign(known, { score, look: [...look] });
  const infos = records(server, guild);
  tellGuild(server, guild, CmdCode.GuildNoctivagantChangeBc, { infos });
  return verdict;
}

export const known: Feature['known'] = (server, player) => {
  const guild = guildOf(server, player);
  return { guildNoctivagantClothingId: guild && nightsOf(server)[guild.guildId]?.walkers[player.playerId]?.look };
};

export const handlers: Handlers = {
  [CmdCode.GuildNoctivagantInfo]: (_, call) => ({
    infos: records(call.server, ownGuild(call)),
    titleRefId: themeOf(call.server).refId,
  }),

  /** Clients send this when the player closes the screen. It always succeeds, so that no error message appears then. */
  [CmdCode.GuildNoctivagantExit]: () => ({}),

  [CmdCode.GuildNoctivagantClothingBattle]({ clothingRefId = [] }, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    if (!isOpen(server)) throw error(CLOSED);
    checkLook(player, clothingRefId);
    const { scoreInfo } = walk(server, guild, player, clothingRefId);
    return { clothingRefId, scoreInfo };
  },

  [CmdCode.GuildNoctivagantTips]({ playerId = 0 }, call) {
    const { server, player } = call;
    const guild = ledGuild(call);
    if (!isOpen(server)) throw error(CLOSED);
    const { walkers } = nightOf(server, guild);
    const idle = guild.members
      .map((member) => person(server, member.playerId))
      .filter((member) => member !== player && !walkers[member.playerId])
      .filter((member) => playerId <= 0 || member.playerId === playerId)
      .filter((member) => server.used(member, 'guildNightReminded') < REMINDERS);
    if (!idle.length) throw error(REMINDED);
    for (const member of idle) {
      server.use(member, 'guildNightReminded', REMINDERS);
      if (!member.openId) server.later(server.now() + 20 * Second, 'guildNight.joins', member);
    }
    const names = playerId > 0 ? idle[0].nickname : '各位';
    sayAs(server, player, ChatChannel.Guild, eGameServerMsgRefId.guildNoctivagant, [names]);
    return { playerIds: idle.map((member) => member.playerId) };
  },
};

// ---- simulated players

export const due: Feature['due'] = {
  joins(server, player) {
    const guild = guildOf(server, player);
    if (!guild || !isOpen(server) || nightOf(server, guild).walkers[player.playerId]) return;
    player.lastSeenTime = server.now();
    walk(server, guild, player, lookOf(server, player));
  },

  /** Mails the rewards for the night tour: one for the player's score, and one for the number of participants. */
  ends(server) {
    for (const guild of allGuilds(server)) {
      const { walkers } = nightOf(server, guild);
      const count = Object.keys(walkers).length;
      for (const player of playersOf(server, guild)) {
        const walker = walkers[player.playerId];
        if (!walker) continue;
        const best = (type: number, value: number) =>
          rewards.filter((row) => row.type === type && row.param <= value).at(-1)?.reward;
        const goods = [best(GRADE, walker.score), best(COMPANY, count)].filter(Boolean).join(',');
        sendLetter(server, player, {
          title: '夜游归来',
          text: '昨夜与{0}位会友同游，您的装扮得了{1}分。灯火虽散，心意长留。',
          values: [String(count), String(walker.score)],
          goods,
        });
      }
    }
  },
};

/** Lets simulated members join one after another during the evening, and plans the end of the tour. */
export const hourly: Feature['hourly'] = (server, hour) => {
  if (hour !== Math.floor(from / Hour)) return;
  const start = server.now() + (from % Hour);
  server.later(start + to - from + Second, 'guildNight.ends', null);
  for (const guild of allGuilds(server)) {
    if (!playersOf(server, guild).length) continue;
    for (const [index, member] of townsfolkOf(server, guild).entries())
      server.later(start + (1 + 7 * index) * Minute, 'guildNight.joins', member);
  }
};
