/** Logging in, registering a role, and the heartbeat. */
import type { CmdClientVO } from '../../../src/gen/proto/login_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import type { Call, Handlers } from '../Call';
import { error } from '../GameError';
import { collectIncome, INCOME, startIncome } from '../income';
import type { Player } from '../Player';
import { dayOf, ZONE } from '../serverZone';

const BAD_REQUEST = 2;

export const handlers: Handlers = {
  [CmdCode.PlayerLogin]({ clientVO }, call) {
    enter(clientVO, call);
    return welcome(call);
  },

  [CmdCode.PlayerReg]({ clientVO, gender = 1 }, call) {
    const openId = enter(clientVO, call);
    call.session.player ??= call.server.world.add(openId, gender, call.now);
    return welcome(call);
  },

  [CmdCode.HeartBeat](_, call) {
    if (call.session.player) collectIncome(call);
    return { systemStamp: BigInt(call.now) };
  },
};

function enter(client: Init<CmdClientVO> | undefined, call: Call) {
  const { openId, sign = '', loginCheckTime = 0n } = client ?? {};
  if (!openId || !call.server.isChecked(openId, sign, Number(loginCheckTime))) throw error(BAD_REQUEST);
  call.server.enter(call.session, openId);
  return openId;
}

function welcome(call: Call) {
  const { id, player } = call.session;
  if (player) startIncome(call);
  return { sessionId: id, serverTime: BigInt(call.now), player: player ? record(player, call) : undefined };
}

function record(
  { playerId, nickname, level, vipLevel, registerTime, lastSeenTime, features }: Player,
  { now, server }: Call,
) {
  return {
    playerId,
    nickname,
    level,
    vipLevel,
    identityRefId: 1,
    registerTime: BigInt(registerTime),
    lastLoginTime: BigInt(now),
    lastOfflineTime: BigInt(lastSeenTime && Math.floor((now - lastSeenTime) / 1000)),
    todayFirstLogin: dayOf(lastSeenTime) !== dayOf(now),
    openServerTime: BigInt(server.world.openTime),
    serverTimezone: ZONE,
    makeMoneySpeed: BigInt(INCOME),
    // Newcomers see the opening first.
    activityNoticeSwitch: !!lastSeenTime && (features.notice?.isOn ?? true),
    serverVersion: '1.0.0',
    serverVersionNum: 1,
  };
}
