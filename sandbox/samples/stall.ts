/**
 * Sample data with which `npm run shot` draws the screens of the stalls (摆摊) and the cross-server market (南唐商圈), where
 * players take stalls with a team and defend them.
 */
import { create } from '@bufbuild/protobuf';
import { Minute } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { CmdBattleResultSchema } from '../../src/gen/proto/battle_pb';
import {
  CmdKFStallBattleReportSchema,
  CmdKFStallEnemySchema,
  CmdKFStallInfoSchema,
  CmdKFStallTipSchema,
  CmdKfStallBattleReportRspMsgSchema,
  CmdKfStallBattleRspMsgSchema,
  CmdKfStallEnemyListRspMsgSchema,
} from '../../src/gen/proto/kfStall_pb';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { GlobalData } from '../../src/model/player/GlobalData';
import { KFStallBattleVO } from '../../src/model/stall/KFStallBattleVO';
import { KFStallMgr } from '../../src/model/stall/KFStallMgr';
import { KFStallProxy } from '../../src/model/stall/KFStallProxy';
import { StallProxy } from '../../src/model/stall/StallProxy';
import { stallTeam } from '../../src/model/stall/stallTeam';
import { strongest } from '../../src/model/talent/teams';
import { VipProxy } from '../../src/model/vip/VipProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';
import { recruitTeams } from './support/staff';

const [STREET, LATE] = [1, 6];
const [FREE, SINGLE] = [9005, 9001];
const LONG = '慕容扶摇直上九万里';

const ownStall = () => StallProxy.re.teams.find(({ isOut }) => isOut)?.stallRefId;

/**
 * Fights for a stall, unless the player has one. Returns the ids of the player's stall and of another player's stall.
 */
async function settle() {
  await recruitTeams();
  const stallsOf = async (stallPage: number) =>
    (await SocketClient.it.send(CmdCode.StallPageInfo, { stallArenaRefId: 1, stallPage })).infos;
  const infos = await stallsOf(STREET);
  // If other players have taken all stalls of the first street, the player tries the second street.
  for (const { stallRefId, playerId } of ownStall() ? [] : [...infos, ...(await stallsOf(STREET + 1))]) {
    // Fights for stalls without an owner until the player has won one, or has no stamina left.
    if (ownStall() || playerId || !ItemProxy.re.getCount(eItem.STALL_STRENGTH)) continue;
    await SocketClient.it.send(CmdCode.StallBattle, { stallRefId, talentRefId: strongest(stallTeam) });
    await StallProxy.re.sendCmdStallBattleInfoReqMsg(GlobalData.player.playerId);
  }
  const held = infos.find(({ playerId }) => playerId)?.stallRefId ?? 0;
  return { own: ownStall() ?? held, held };
}

export const StallArenaView = async () => {
  await settle();
  return undefined;
};
export const StallStreetView = async () => {
  await settle();
  return [1, STREET];
};
export const StallStreetView$late = () => [1, LATE];
export const StallDetailsView = async () => [(await settle()).held];
export const StallDetailsView$own = async () => [(await settle()).own];
export const StallDetailsView$guards = () => [LATE * 100 + 9];
export const StallDispatchDialog = async () => {
  await settle();
  return [strongest(stallTeam), () => undefined];
};
export const StallHistoryView = settle;
export const StallHistoryView$full = () => {
  const me = GlobalData.player.playerId;
  const kinds = [true, false].flatMap((isKf) =>
    [true, false].flatMap((win) => [true, false].map((isHers) => ({ isKf, win, isHers }))),
  );
  const reports = kinds.map(({ isKf, win, isHers }, index) => {
    const own = { id: me, server: 1, name: '' };
    const other = { id: 1010, server: isKf ? 2 : 1, name: LONG };
    const [atk, def] = isHers ? [own, other] : [other, own];
    return create(CmdKFStallBattleReportSchema, {
      isKf,
      win,
      stallRefId: isKf ? FREE : 101,
      rewardCount: 1_234n,
      surHpPercent: 62,
      decHpPercent: 18,
      atkPId: atk.id,
      atkSId: atk.server,
      atkName: atk.name,
      atkAvatar: 1_600_012,
      defPId: def.id,
      defSId: def.server,
      defName: def.name,
      defAvatar: 1_600_014,
      time: BigInt(TimerUtils.serverTime - index * 40 * Minute),
    });
  });
  KFStallProxy.re.sendKFStallBattleReport = async () =>
    KFStallProxy.re.sendNotification(
      CmdCode.KfStallBattleReport,
      create(CmdKfStallBattleReportRspMsgSchema, { reports }),
    );
  KFStallProxy.re.sendKFStallEnemyList = async () => {
    const enemies = [1, 2, 3, 4, 12].map((count, index) =>
      create(CmdKFStallEnemySchema, {
        playerId: 1010 + index,
        serverId: 1 + (index % 3),
        avatar: 1_600_012 + index,
        count,
        playerName: index ? '闻人栗' : LONG,
        guildName: index % 2 ? '四海商会' : '',
      }),
    );
    KFStallProxy.re.sendNotification(CmdCode.KfStallEnemyList, create(CmdKfStallEnemyListRspMsgSchema, { enemies }));
  };
};
export const StallTeamView = async () => {
  const { held } = await settle();
  const { info } = await SocketClient.it.send(CmdCode.StallInfo, { stallRefId: held });
  return [info?.playerId ?? 0];
};

const tip = (own: object) =>
  create(CmdKFStallTipSchema, {
    stallRefId: 101,
    count: 320n,
    totalCount: 1_600n,
    time: BigInt(TimerUtils.serverTime),
    atkPlayerId: 1010,
    atkServerId: 2,
    atkPlayerName: LONG,
    surHpPercent: 62,
    decHpPercent: 38,
    ...own,
  });

export const StallTipsView = () => [[tip({ win: true }), tip({ isKuaFu: true, stallRefId: FREE }), tip({ end: true })]];
export const StallTipsView$one = () => [[tip({ end: true })]];
export const StallRankNewView = () => undefined;
export const StallRankNewView$market = () => ({ index: 1, rankType: 602 });

// ---- cross-server market

/**
 * Returns two objects: `stall`, a stall of the cross-server market, and `own`, sample data for a slot that the player
 * holds in that stall.
 */
async function market(stallRefId: number) {
  await KFStallProxy.re.sendKFStallInfo();
  // Shows a countdown until the player gets more stamina.
  VipProxy.re.getModuleLeftRestoreTime = (itemRefId) =>
    itemRefId === eItem.STALL_STRENGTH ? TimerUtils.serverTime + 5 * Minute : 0;
  const stall = KFStallMgr.it.getStallVOByRefId(stallRefId);
  const { playerId, nickname, personality } = GlobalData.player;
  const own = {
    index: 1,
    rank: 1,
    playerId,
    serverId: 1,
    playerName: nickname,
    personality,
    totalMin: 480,
    endTime: BigInt(TimerUtils.serverTime + 200 * Minute),
    talents: [900001, 900017, 900021, 900031, 900011, 900014].map((talentRefId, index) => ({
      talentRefId,
      maxHp: 400n,
      hp: BigInt(80 * index),
      power: 180n,
    })),
  };
  return { stall, own };
}

/** Arguments for a screen that shows a stall in which the player owns a slot. */
const withOwn = async (stallRefId: number) => {
  const { own } = await market(stallRefId);
  KFStallMgr.it.updateStallVO([create(CmdKFStallInfoSchema, { refId: stallRefId, points: [own] })]);
  return { stallVo: KFStallMgr.it.getStallVOByRefId(stallRefId) };
};

/** Arguments for a screen that shows the first slot of a stall. */
const withSeat = async (stallRefId: number) => {
  await recruitTeams();
  const { stall } = await market(stallRefId);
  return { stallVo: stall, stallPointVO: stall?.getInfo(1) };
};

export const KFStallStreetView = () => undefined;
export const KFStallFreeInfoView = () => withSeat(FREE);
export const KFStallSingleInfoView = () => withSeat(SINGLE);
export const KFStallSingleInfoView$keeper = () => withSeat(9008);
export const KFStallChallengeView = () => withSeat(FREE);
export const KFStallMyInfoView = () => withOwn(SINGLE);
export const KFStallPushView = () => undefined;
export const KFStallWeekPushView = () => KFStallProxy.re.sendKFStallInfo();

/** Opens the result of an attack on a stall of the market. `occupy` is true if the player has taken the stall. */
async function fought(isVictory: boolean, occupy: boolean) {
  await KFStallProxy.re.sendKFStallInfo();
  const side = (id: number, hp: bigint) => ({ talent: [{ id, talentRefId: 900001, hp, maxHp: 10_000n }] });
  const result = create(CmdBattleResultSchema, {
    isVictory,
    selfLineup: { ...side(1, 8_000n), player: { playerId: 1, serverId: 1, nickname: '沈云锦', guildName: '四海商会' } },
    enemyLineup: { ...side(2, 9_000n), player: { playerId: 1010, serverId: 2, nickname: LONG } },
    reportInfo: [
      {
        atkInfo: [
          { atkId: 1, defId: 2, defAfterHp: isVictory ? 0n : 4_000n },
          { atkId: 2, defId: 1, defAfterHp: 3_000n },
        ],
      },
    ],
  });
  const results = isVictory && !occupy ? [result, result] : [result];
  const reply = create(CmdKfStallBattleRspMsgSchema, { results, occupy, stallInfo: { refId: SINGLE } });
  Object.assign(KFStallProxy.re, { battle: new KFStallBattleVO(reply) });
  KFStallProxy.re.playBattleResult();
  // Closes the replay of the battle, so that only its result is shown.
  ViewMgr.it.popByName('FightLoadingView');
}

export const KFStallWinView = () => fought(true, true);
export const KFStallWinView$next = () => fought(true, false);
export const KFStallLoseView = () => fought(false, false);
