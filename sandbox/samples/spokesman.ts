/**
 * Sample data with which `npm run shot` draws the screens about the spokesman (代言人): the wealthiest player, who may ban
 * others and give out red packets.
 */
import { create } from '@bufbuild/protobuf';
import { Hour } from '../../src/core/defs/Constants';
import { FriendListType } from '../../src/core/defs/FriendListType';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { CmdFriendInfoVOSchema } from '../../src/gen/proto/friend_pb';
import {
  CmdSpokesmanPermissionSchema,
  CmdSpokesmanPlayerSchema,
  CmdSpokesmanRedPacketSchema,
} from '../../src/gen/proto/spokesman_pb';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { CommonProxy } from '../../src/model/common/CommonProxy';
import { DressProxy } from '../../src/model/dress/DressProxy';
import { FriendInfo } from '../../src/model/friend/FriendInfo';
import { FriendProxy } from '../../src/model/friend/FriendProxy';
import { GlobalData } from '../../src/model/player/GlobalData';
import { rankHubTab } from '../../src/model/rankActivity/rankHubPages';
import { Ban } from '../../src/model/spokesman/SpokesmanInfoVO';
import { SpokesmanProxy } from '../../src/model/spokesman/SpokesmanProxy';
import { cast } from '../game/cast';

/** This screen closes by itself, so `npm run shot -- --tour` must not report that it has no close button. */
export const meant = { SpokesmanWorshipView: { stays: true } };

const LONG = '四海升平万货通行';

/**
 * Loads the current spokesman (the wealthiest player). Then adds sample players whom the spokesman has banned from
 * chatting or from sending flowers.
 */
async function ruled() {
  const { re } = SpokesmanProxy;
  await re.sendSpokesmanInfo();
  const ban = (targetName: string, index: number) =>
    re.infoVO.addPreVo(
      create(CmdSpokesmanPermissionSchema, {
        uuid: `sample${index}`,
        targetId: 1001 + index,
        targetName,
        type: 1 + (index % 2),
        time: BigInt(TimerUtils.serverTime - (5 - index) * 10 * Hour),
      }),
    );
  [LONG, '秦静姝', '岑寒川', '薛见山'].forEach(ban);
}

/** Makes the player the spokesman. */
async function reign() {
  const { re } = SpokesmanProxy;
  const { playerId, nickname: playerName, vipLevel, identityRefId } = GlobalData.player;
  const own = create(CmdSpokesmanPlayerSchema, {
    playerId,
    playerName,
    vipLevel,
    identityRefId,
    serverId: 1,
    clothingRefIds: DressProxy.re.getDressClothes(),
  });
  await ruled();
  Object.assign(re.infoVO, { curInfo: own, lastInfo: own, serveCount: 1 });
  Object.assign(re.infoVO, { dailyRPCount: 5, dailyGlobalCount: 1, dailyShutupCount: 3, dailyRestrictionCount: 2 });
  befriend(6);
}

/** Gives the player this many friends. The player has already sent red packets (gifts of diamonds) to some of them. */
function befriend(count: number) {
  const friends = cast.slice(0, count).map(({ name: nickname, level, portrait }, index) =>
    FriendInfo.parse(
      create(CmdFriendInfoVOSchema, {
        baseInfo: { playerId: 101 + index, nickname, level, playerPersonality: [{ type: 1, refId: portrait }] },
        friendValue: BigInt(900 - 110 * index),
        rpRecord: index % 3,
        rpIsSend: index === 1,
      }),
    ),
  );
  FriendProxy.re.friendListDic.set(FriendListType.Friend, friends);
}

const packet = () => SpokesmanProxy.re.rp ?? create(CmdSpokesmanRedPacketSchema, { uuid: '1', playerName: LONG });

export const SpokesmanCountView = ruled;
export const SpokesmanCountView$own = reign;
export const SpokesmanCountView$vacant = () => {
  Object.assign(SpokesmanProxy.re.infoVO, { curInfo: undefined });
};
export const SpokesmanPriView = () => undefined;
export const SpokesmanWorshipView = ruled;
/** Marks the result of the last contest as read. Otherwise, a dialog with this result would cover the screen. */
export const DyRankActivityNewView$spokesman = async () => {
  await CommonProxy.re.sendPlayerAppendInfoSave('SpokesmanPunch', `${SpokesmanProxy.re.lastHistoryVO?.time}`, true);
  return TabArgs.create({ tabIndex: rankHubTab('SpokesmanShowView') });
};
export const SpokesmanNowRankDialog = () => undefined;
export const SpokesmanPunchDialog = async () => {
  await ruled();
  await SpokesmanProxy.re.sendSpokesmanHistory();
};
export const SpokesmanRankDialog = () => undefined;
export const ChatSpokesmanDialog = async () => {
  await reign();
  return { playerId: 1001, name: LONG, serverId: 1 };
};
export const SpokesmanBanView = () => [TimerUtils.serverTime - 2 * Hour, Ban.Chat];
export const SpokesmanBanView$left = () => [Hour, Ban.Contact];
export const SpokesmanGetPrivView = reign;
export const SpokesmanGetRedBagView = packet;
export const SpokesmanRedBagRewardView = () => [
  packet(),
  [
    { itemRefId: 100002, count: 30n },
    { itemRefId: 100001, count: 500n },
  ],
];
export const SpokesmanGiveRedBagView = reign;
export const SpokesmanRedBagDetailView = reign;
export const SpokesmanRedBagDetailView$empty = async () => {
  await reign();
  befriend(0);
};
export const SpokesmanRewardView = reign;
export const SpokesmanPreView = () => undefined;
export const SpokesmanPumpView = ruled;
