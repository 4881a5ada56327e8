/** Makes chat records in the client, in the same format as the server's. */
import { create } from '@bufbuild/protobuf';
import { type Long, longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import { CmdChatVOSchema, CmdPrivateChatTabSchema } from '../../gen/proto/chat_pb';
import type { ChatChannel, ChatType } from '../../runtime/net/protocol/enums';
import type { Personality } from '../player/PlayerData';
import type { ChatLine, ChatTab } from './ChatLine';

/**
 * Sender details arrive as flat arguments and end up in the nested `sender` record, while the
 * message fields stay at the top level. The default `sendTime` is read from the server clock at
 * each call, so a line made without one is stamped with the moment of its creation.
 */
export function createCmdChat(
  channel: ChatChannel,
  msg: string,
  playerId: number,
  personality: readonly Personality[],
  type: ChatType,
  playerName: string,
  identityRefId: number,
  vipLevel: number,
  data: string,
  level: number,
  sendTime: Long = TimerUtils.serverTime,
  isRevoke = false,
  serverId = 0,
): ChatLine {
  // Copies the list, so that adding or removing entries in the caller's array later does not
  // change this message.
  const playerPersonality = [...personality];
  // `BigInt` throws a RangeError for a fraction, so `sendTime` must come out of `longToNumber` as
  // a whole number.
  return create(CmdChatVOSchema, {
    channel,
    msg,
    type,
    data,
    isRevoke,
    sendTime: BigInt(longToNumber(sendTime)),
    sender: { playerName, playerId, vipLevel, playerPersonality, identityRefId, level, serverId },
  });
}

/** Makes an entry for the list of private conversations. */
export function createPlayer(
  playerId: number,
  playerName: string,
  vipLevel: number,
  isReader: boolean,
  lastMsg: string,
  lastSendTime: Long,
  playerPersonality: readonly Personality[],
  level: number,
  notReadCount = 0,
  serverId = 0,
): ChatTab {
  // Unlike in `createCmdChat`, the caller must supply the time.
  return create(CmdPrivateChatTabSchema, {
    playerId,
    playerName,
    vipLevel,
    isReader,
    lastMsg,
    level,
    notReadCount,
    serverId,
    lastSendTime: BigInt(longToNumber(lastSendTime)),
    playerPersonality: [...playerPersonality],
  });
}
