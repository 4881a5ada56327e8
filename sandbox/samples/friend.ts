/**
 * Sample data with which `npm run shot` draws the friends list, the flowers that friends have sent, and dialogs about
 * other players.
 */
import { create } from '@bufbuild/protobuf';
import { Hour, Minute } from '../../src/core/defs/Constants';
import { FriendListType } from '../../src/core/defs/FriendListType';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { EventCenter } from '../../src/framework/EventCenter';
import {
  type CmdFriendBaseVO,
  CmdFriendFlowerInfoVOSchema,
  CmdFriendFlowerLogVOSchema,
  CmdFriendInfoVOSchema,
  CmdFriendListRspMsgSchema,
  CmdFriendRecommendVOSchema,
  CmdOtherBattleTalentRspMsgSchema,
} from '../../src/gen/proto/friend_pb';
import { FriendInfo } from '../../src/model/friend/FriendInfo';
import { FriendProxy } from '../../src/model/friend/FriendProxy';
import { GlobalData } from '../../src/model/player/GlobalData';
import { VehicleRefMgr } from '../../src/model/vehicle/config/VehicleRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { SocketClient } from '../../src/runtime/net/SocketClient';
import { cast } from '../game/cast';

export const OtherPlayerDescDialog = () => [111];
export const OtherPlayerDescDialog$elsewhere = () => [112, 2];
/**
 * The replacement still asks the server, then raises the event itself with a copy of the info in
 * which `friend` is true. If the reply has no info, that missing value is passed on as it is.
 */
export const OtherPlayerDescDialog$friend = () => {
  const sendOtherPlayerDesc = async (playerId: number) => {
    const { info } = await SocketClient.it.send(CmdCode.OtherPlayerDesc, { playerId });
    EventCenter.eventAll(CmdCode.OtherPlayerDesc, [info && { ...info, friend: true }, true]);
  };
  Object.assign(FriendProxy.re, { sendOtherPlayerDesc });
  return [111];
};
export const OtherBattleTalentDialog = () => [111];
/** Shows a talent (staff member) who has a vehicle and a pet. */
export const OtherBattleTalentDialog$equipped = () => {
  // The vehicle is picked by its position, so there must be at least six rows. With fewer, reading
  // `id` throws.
  const [vehicle, pet] = [VehicleRefMgr.it.getAllRefs()[5].id, 610401];
  const team = create(CmdOtherBattleTalentRspMsgSchema, {
    power: 123_456n,
    canBattleCount: 3,
    talent: [900001, 900031].map((talentRefId, index) => ({
      talentRefId,
      order: 5 - index,
      star: 7 - 4 * index,
      level: 120,
      power: BigInt(90_000 - index),
      ope: 1_234n,
      vehicle: { itemRefId: vehicle, level: 60 },
      pet: { itemRefId: pet, level: 60, injectionLevel: 10, breakLevel: 23 },
    })),
  });
  // Needs no server: it ignores its arguments and raises the event with the team built above.
  const sendOtherBattleTalent = async () => EventCenter.eventAll(CmdCode.OtherBattleTalent, team);
  Object.assign(FriendProxy.re, { sendOtherBattleTalent });
  return [111];
};
export const FriendMakeMoneyDialog = () => [111];

/**
 * An index past the end of `cast` starts again at its first entry, so `playerId` repeats, while
 * `vipLevel`, `online` and `offlineTime` still follow the full index.
 */
function person(index: number): Init<CmdFriendBaseVO> {
  const { name: nickname, level, rank: identityRefId, portrait, serverId = 1 } = cast[index % cast.length];
  // Indexes 0 and 1 are online. The offline time grows with the index: index 3 left 3 * 12 = 36
  // minutes ago, index 4 already 4 * 30 = 120 hours ago.
  return {
    playerId: 101 + (index % cast.length),
    serverId,
    nickname,
    level,
    identityRefId,
    vipLevel: index % 3,
    playerPersonality: [{ type: 1, refId: portrait }],
    online: index < 2,
    offlineTime: BigInt(TimerUtils.serverTime - (index < 4 ? 12 * Minute : 30 * Hour) * index),
    power: BigInt(200 + 105 * level),
  };
}

/** Gives the player this many friends. */
function befriend(count: number) {
  // Friend 0 differs by its huge `friendValue`, friend 1 by `canSendGift`. From friend 1 on, the
  // value falls by 9 each time: 111 for friend 1, 66 for friend 6. It would be negative from index
  // 14 on.
  const friend = Array.from({ length: count }, (_, index) =>
    create(CmdFriendInfoVOSchema, {
      baseInfo: person(index),
      canSendGift: index !== 1,
      canRewardGift: index === 0,
      friendValue: BigInt(index === 0 ? 123_456 : 120 - 9 * index),
    }),
  );
  const reply = create(CmdFriendListRspMsgSchema, { type: FriendListType.Friend, friend });
  // The list is filled when something requests it, not here. The replacement ignores the requested
  // type and posts the same reply each time.
  Object.assign(FriendProxy.re, { requestFriendList: async () => FriendProxy.re.postFriendList(reply) });
}

export const FriendView = () => {
  befriend(7);
  return undefined;
};
export const FriendView$one = () => {
  befriend(1);
  return undefined;
};
/**
 * An empty list still arrives as a reply, so the screen gets an answer with no friends in it.
 */
export const FriendView$empty = () => {
  befriend(0);
  return undefined;
};

function fill(type: FriendListType, count: number) {
  // Starts at person 3, so that nobody here is online. The second entry has already applied.
  const list = Array.from({ length: count }, (_, index) =>
    FriendInfo.parse(create(CmdFriendRecommendVOSchema, { baseInfo: person(index + 3), hadApplied: index === 1 })),
  );
  FriendProxy.re.friendListDic.set(type, list);
}

export const FriendAddView = () => undefined;
export const FriendBlackListView = () => {
  Object.assign(FriendProxy.re, {
    // Fills the list before the notification, so that listeners who read it then find the new
    // entries.
    requestFriendList: async () => {
      fill(FriendListType.Black, 2);
      FriendProxy.re.sendNotification('FRIEND_BLACK');
    },
  });
  return undefined;
};

export const FriendFlowerView = () => {
  befriend(3);
  // Posts the three friends right away instead of waiting for a request. The promise isn't
  // awaited, but the replacement calls `postFriendList` before this line ends.
  void FriendProxy.re.requestFriendList(FriendListType.Friend);
  // `isGot` swaps sender and receiver. The id 101 + index matches `person(index)` as long as the
  // index is within `cast`. The counts are 3, 9 and 15, and the newest entry, index 0, is unread.
  const log = (index: number, isGot: boolean) =>
    create(CmdFriendFlowerLogVOSchema, {
      otherPlayerInfo: person(index),
      senderId: isGot ? 101 + index : GlobalData.player.playerId,
      receiverId: isGot ? GlobalData.player.playerId : 101 + index,
      flowerRefId: 200127 + (index % 2),
      count: BigInt(3 + index * 6),
      sendTime: BigInt(TimerUtils.serverTime - index * Hour),
      read: index > 0,
    });
  const sum = (index: number) =>
    create(CmdFriendFlowerInfoVOSchema, {
      playerInfo: person(index),
      countInfo: [
        { flowerRefId: 200127, count: 12n },
        { flowerRefId: 200128, count: 3n },
      ],
    });
  const logs = (isGot: boolean) => [0, 1, 2].map((index) => log(index, isGot));
  FriendProxy.re.getFriendFlowerVO().setFriendFlower([sum(0), sum(1)], [sum(0)], logs(false), logs(true));
  return undefined;
};
