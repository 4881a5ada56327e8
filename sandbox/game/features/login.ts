/** Server side of the login: checks the account, creates the player, and answers the client's regular heartbeat. */
import type { CmdClientVO } from '../../../src/gen/proto/login_pb';
import type { CmdPlayerVO } from '../../../src/gen/proto/player_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { collectIncome, startIncome } from '../income';
import { startOnlineTime } from '../onlineTime';
import type { Player } from '../Player';
import { BAD_REQUEST } from '../refusals';
import { dayOf, weekOf, ZONE } from '../serverZone';
import { announce } from './customRumor';
import { acceptInvitation } from './share';

export const handlers: Handlers = {
  [CmdCode.PlayerLogin]({ clientVO }, call) {
    enter(clientVO, call);
    return welcome(call);
  },

  [CmdCode.PlayerReg]({ clientVO, gender = 1, shareInfo = '' }, call) {
    const openId = enter(clientVO, call);
    if (!call.session.player) {
      call.session.player = call.server.newPlayer(openId, { gender });
      if (shareInfo) acceptInvitation(call.server, call.player, shareInfo);
    }
    return welcome(call);
  },

  [CmdCode.HeartBeat](_, call) {
    if (call.session.player) {
      collectIncome(call.server, call.player);
      // Counts the login day here, too, because the player's connection may have been down at midnight.
      countDay(call.server, call.player);
    }
    return { systemStamp: BigInt(call.now) };
  },
};

/** Counts the new day as a login day for players who are online at midnight. */
export const daily: Feature['daily'] = (server, player) => {
  if (server.isOnline(player.playerId)) countDay(server, player);
};

/** Counts today as a login day, unless it has been counted already. */
export function countDay(server: GameServer, player: Player) {
  if (server.used(player, 'loginDay')) return;
  server.use(player, 'loginDay', 1);
  server.count(player, 'loginDay');
}

function enter(client: Init<CmdClientVO> | undefined, call: Call) {
  const { openId, sign = '', loginCheckTime = 0n } = client ?? {};
  if (!openId || !call.server.isChecked(openId, sign, Number(loginCheckTime))) throw error(BAD_REQUEST);
  call.server.enter(call.session, openId);
  return openId;
}

function welcome({ now, server, session: { id, player } }: Call) {
  // If one of these steps fails, the player can still log in.
  if (player) for (const step of [startIncome, countDay, announce]) server.attempt('login', () => step(server, player));
  return { sessionId: id, serverTime: BigInt(now), player: player ? loginRecord(player, server) : undefined };
}

/** Returns the player's record, with additional fields that are only sent at login. */
function loginRecord(player: Player, server: GameServer): Init<CmdPlayerVO> {
  const { lastSeenTime, registerTime } = player;
  const now = server.now();
  const record = server.record(player);
  const isFirstToday = dayOf(lastSeenTime) !== dayOf(now);
  return {
    ...record,
    registerTime: BigInt(registerTime),
    lastLoginTime: BigInt(now),
    lastOfflineTime: BigInt(lastSeenTime && Math.floor((now - lastSeenTime) / 1000)),
    dailyOnlineTime: BigInt(Math.floor(startOnlineTime(server, player) / 1000)),
    todayFirstLogin: isFirstToday,
    showWeibo: weekOf(lastSeenTime) !== weekOf(now),
    openServerTime: BigInt(server.world.openTime),
    serverTimezone: ZONE,
    // Notices open at the first login of each day. New players don't get them, because they see the introduction first.
    activityNoticeSwitch: !!(lastSeenTime && isFirstToday && record.activityNoticeSwitch),
    serverVersion: '1.0.0',
    serverVersionNum: 1,
  };
}
