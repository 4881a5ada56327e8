/**
 * Sample data with which `npm run shot` draws the dialogs for red packets (红包), where players give out diamonds and
 * take shares of others' packets.
 */
import { create } from '@bufbuild/protobuf';
import { Second } from '../../src/core/defs/Constants';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { type CmdRedPacketInfo, CmdRedPacketInfoSchema } from '../../src/gen/proto/redPacket_pb';
import { GlobalData } from '../../src/model/player/GlobalData';
import { RedPacketProxy } from '../../src/model/redpacket/RedPacketProxy';
import { cast } from '../game/cast';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // A stamp covers these texts if a red packet is empty or has expired.
  RedpacketInfoDialog: { texts: ['lbCount', 'lbBest', 'lbTime'] },
};

const person = (index: number) => {
  const { name: playerName, level, portrait } = cast[index % cast.length];
  const playerPersonality = [{ type: 1, refId: portrait }];
  return { playerId: 101 + (index % cast.length), playerName, level, vipLevel: index % 3, playerPersonality };
};

const own = () => {
  const { playerId, nickname: playerName, level, vipLevel, personality } = GlobalData.player;
  return { playerId, playerName, level, vipLevel, playerPersonality: personality };
};

/**
 * Returns a red packet that expires after `seconds`, and from which `takers` players have taken a share.
 * `isTaken` is true if the logged-in player is one of them. `isOwn` is true if the logged-in player has given out the
 * packet.
 */
function packet(uniqueId: number, takers: number, seconds: number, isTaken = false, isOwn = false) {
  const now = Math.floor(TimerUtils.serverTime / Second);
  return create(CmdRedPacketInfoSchema, {
    baseInfo: { uniqueId, refId: 1 },
    playerInfo: isOwn ? own() : person(uniqueId),
    expireTime: now + seconds,
    takeInfo: Array.from({ length: takers }, (_, index) => ({
      playerInfo: isTaken && index === 1 ? own() : person(uniqueId + index + 1),
      takeTime: now - 90 * (index + 1),
      rewardCount: 3 + ((index * 7) % 11),
    })),
  });
}

/** Shows these red packets instead of those on the server. */
function goRound(packets: CmdRedPacketInfo[]) {
  Object.assign(RedPacketProxy.re, {
    sendRedPacketList: async () => {
      Object.assign(RedPacketProxy.re, { _redpacketReceivedArr: packets });
      RedPacketProxy.re.sendNotification('9004');
    },
  });
  void RedPacketProxy.re.sendRedPacketList();
}

export const RedpacketInfoDialog = () => {
  goRound([packet(4, 6, 900), packet(1, 2, 3000), packet(2, 3, 2000, true), packet(3, 1, -40), packet(5, 0, 3400)]);
  return undefined;
};
export const RedpacketInfoDialog$handOut = () => ({ tabIndex: 1 });
export const RedpacketInfoDialog$board = () => ({ tabIndex: 2 });
export const RedpacketInfoDialog$records = () => {
  goRound([packet(1, 2, 3000, false, true), packet(2, 6, 900, true, true), packet(3, 0, -4000, false, true)]);
  return { tabIndex: 3 };
};
export const RedpacketObtain = () => undefined;
export const RedpacketSendDialog = () => [{ uniqueId: 1, refId: 1 }];
export const RedpacketReceiveDialog = () => packet(1, 2, 3000);
export const RedpacketGrabInfoDialog = () => {
  goRound([packet(1, 4, 3000, true)]);
  return [RedPacketProxy.re.findRedpacketReceived(1), false];
};
