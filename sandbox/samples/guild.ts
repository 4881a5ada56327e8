/**
 * Sample data with which `npm run shot` draws the screens of the guild, and of what its members do together, such as
 * fighting bosses.
 */
import { create } from '@bufbuild/protobuf';
import { Hour } from '../../src/core/defs/Constants';
import { eGuildLog } from '../../src/core/defs/eGuildLog';
import { sleep } from '../../src/core/util/sleep';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { CmdGuildPlayerInfoSchema } from '../../src/gen/proto/guild_pb';
import { CmdGuildBargainerVOSchema } from '../../src/gen/proto/guildBargain_pb';
import {
  CmdGuildNoctivagantClothingBattleRspMsgSchema,
  CmdGuildNoctivagantPlayerVOSchema,
} from '../../src/gen/proto/guildNoctivagant_pb';
import {
  CmdGuildPublicityHallVOSchema,
  CmdGuildPublicityPlayerVOSchema,
  type CmdPlayerGuildPublicityVO,
} from '../../src/gen/proto/guildPublicity_pb';
import type { GuildNameViewUI } from '../../src/gen/ui/ui/guildName/GuildNameViewUI';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { DressProxy } from '../../src/model/dress/DressProxy';
import { GuildBargainProxy } from '../../src/model/guild/GuildBargainProxy';
import { GuildConst } from '../../src/model/guild/GuildConst';
import { GuildLogShowVO } from '../../src/model/guild/GuildLogShowVO';
import { GuildMainShowVO } from '../../src/model/guild/GuildMainShowVO';
import { GuildNameProxy } from '../../src/model/guild/GuildNameProxy';
import { GuildNoctivagantProxy } from '../../src/model/guild/GuildNoctivagantProxy';
import { GuildProxy } from '../../src/model/guild/GuildProxy';
import { GuildPublicityProxy } from '../../src/model/guild/GuildPublicityProxy';
import { GlobalData } from '../../src/model/player/GlobalData';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdMemberType, CmdPlayerGuildPublicityType } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // Players can close this screen only after the scores have been counted up.
  GuildNoctivagantDressResultView: { stays: true },
  // Thirty players walk in one street, so they cover each other.
  GuildNoctivagantMainView: { covered: ['GuildNoctivagantPlayerItem'], texts: ['lbName', 'lbRank'] },
};

const { PRESIDENT, VICE_PRESIDENT, MEMBER } = CmdMemberType;
const LONG = '四海升平万货通行';

/**
 * Id of the guild that the player has joined. It is kept here because other samples take the player out of the guild.
 */
let guildId = 0;

/**
 * Makes the player a member of a guild. `type` is their position in it, such as president. Only the client knows this
 * position, not the server.
 */
export async function join(type = PRESIDENT) {
  const { re } = GuildProxy;
  GuildConst.init();
  if (!guildId) await SocketClient.it.send(CmdCode.GuildApply, {});
  guildId ||= GlobalData.player.guildId;
  GlobalData.player.guildId = guildId;
  await Promise.all([re.sendGuildInfoReqMsg(), re.sendGuildMemberListReqMsg(), re.sendGuildSkillListReqMsg()]);
  await Promise.all([re.sendGuildConstructInfoReqMsg(), re.sendGuildLogInfoListReqMsg()]);
  re.powerType = type;
  const own = re.guildMemberListData.find(({ baseInfo }) => baseInfo?.playerId === GlobalData.player.playerId);
  if (own) own.type = type;
  re.sendGuildInfoReqMsg = async () => {};
  return re;
}

const applicant = (playerId: number, nickname: string) =>
  create(CmdGuildPlayerInfoSchema, {
    playerId,
    nickname,
    level: 9,
    vipLevel: 3,
    identityRefId: 3,
    online: playerId % 2 > 0,
    power: 6_400n,
    offlineTime: BigInt(TimerUtils.serverTime - 3 * Hour),
  });

/** Adds players with these names who have applied to join the guild. */
function letCome(...names: string[]) {
  const { re } = GuildProxy;
  re.applyListData = names.map((name, index) => applicant(2000 + index, name));
  re.applyListCount = names.length;
  re.sendGuildApplyListReqMsg = async () => re.sendNotification(CmdCode.GuildApplyList);
}

const hall = (tabIndex: number, type?: CmdMemberType) => async () => {
  await join(type);
  letCome('沈惊鸿', '欧阳长风万里', '阿福');
  return TabArgs.create({ tabIndex, data: GuildMainShowVO.current() });
};

export const GuildMainView = async () => {
  await join();
};
export const GuildMainView$long = async () => {
  const { guildInfoData } = await join();
  if (!guildInfoData?.baseInfo) return;
  guildInfoData.baseInfo.name = LONG;
  guildInfoData.bulletin = '今夜戌时逛夜市，人人都来；捐献莫忘，塔里的守将只剩一口气了。'.repeat(3);
};

export const GuildHallDialog = hall(0);
export const GuildHallDialog$member = hall(0, MEMBER);
export const GuildHallDialog$members = hall(1);
export const GuildHallDialog$applications = hall(2);
export const GuildHallDialog$long = async () => {
  const args = await hall(0)();
  const { re } = GuildProxy;
  if (re.guildInfoData?.baseInfo) re.guildInfoData.baseInfo.name = LONG;
  const log = () =>
    new GuildLogShowVO().setStyle(eGuildLog.Construct, TimerUtils.serverTime, [LONG, '铸一口钟', '200', '200']);
  re.getLogList = () => Array.from({ length: 40 }, log);
  return args;
};

export const GuildListDialog = () => GuildConst.init();
export const GuildCreateDialog = () => GuildConst.init();
export const GuildDetailedInfoDialog = () => [1, 62_000, true, 0];
export const GuildDetailedInfoDialog$rank = () => [3, 62_000];

export const GuildBadgeDialog = async () => void (await join());
export const GuildChangeAnnouncementDialog = async () => void (await join());
export const GuildChangeDeclarationDialog = async () => void (await join());
export const GuildChangeNameDialog = async () => void (await join());
export const GuildAppointDialog = async () => [(await join()).getMemberRows()[1].member];
export const GuildAppointImpeachmentDialog = async () => void (await join(MEMBER));
export const GuildChairmanTransferListDialog = async () => {
  const { guildMemberListData } = await join();
  for (const member of guildMemberListData.slice(0, 3)) {
    member.type = VICE_PRESIDENT;
    if (member.baseInfo) member.baseInfo.online = true;
  }
};
export const GuildChairmanTransferListDialog$empty = async () => {
  const re = await join();
  re.getChairmanTransferList = () => [];
};

export const GuildBuildDialog = async () => void (await join());
export const GuildBuildDialog$done = async () => {
  const re = await join();
  if (re.guildInfoData) re.guildInfoData.dailyGuildExp = 900;
  re.guildBoxReceiveRefIds = [1];
  const [resting, usedUp] = re.guildBuildInfoData;
  resting.nextConstructTime = BigInt(TimerUtils.serverTime + Hour / 2);
  usedUp.dailyCount = 3;
};
export const GuildBuildRewardPreviewDialog = () => [5];
export const GuildConstructHistoryDialog = async () => void (await join());
export const GuildTechnologyDialog = async () => {
  const re = await join();
  for (const [index, skill] of re.guildTechnologyInfoData.entries()) skill.level = index % 5;
};
export const GuildListRankView = () => undefined;

/** Prepares the guild trial, where all members fight the same bosses one after another. `refId` is the current boss. */
const trial = (refId: number, totalDamage: number, dead: number[]) => async () => {
  const re = await join();
  await re.sendGuildBossListReqMsg();
  Object.assign(re, { bossMaxDamage: 820, bossRewardIds: dead.slice(0, -1) });
  if (re.guildTrialInfoData)
    Object.assign(re.guildTrialInfoData, { refId, guildBossDeadIds: dead, totalDamage: BigInt(totalDamage) });
  re.sendGuildBossListReqMsg = async () => {};
};
export const GuildDungeonView = trial(3, 17_000, [1, 2]);
export const GuildDungeonView$first = trial(1, 1_200, []);
export const GuildTrialDialog = async () => void (await join());
export const GuildTrialDialog$rewards = async () => {
  await join();
  return TabArgs.create({ tabIndex: 1 });
};

/**
 * Prepares the guild discount, where members lower the price of a pack one by one. `cuts` members have already done so.
 */
const bargain = async (cuts: number) => {
  await join();
  const { re } = GuildBargainProxy;
  await re.sendGuildBargainInfoActivityReqMsg();
  const activity = re.activity.at(-1);
  if (!activity) throw new Error('the server offers no guild discount');
  const names = ['沈惊鸿', '欧阳长风万里行', GlobalData.player.nickname, '阿福', '陶小满', '鲁半斤'];
  activity.info = names.slice(0, cuts).map((playerName, index) =>
    create(CmdGuildBargainerVOSchema, {
      playerName,
      count: 12 + 3 * index,
      playerId: index === 2 ? GlobalData.player.playerId : 5 + index,
    }),
  );
  return [activity];
};
export const LocalGuildBargainView = () => bargain(6);
export const LocalGuildBargainView$first = () => bargain(0);
export const GuildBargainDialog = () => ['哎呀，您这一刀下去，小本生意可要赔本了！'];
export const GuildBargainTipsDialog = () => ['186'];

/** Prepares the night tour, where guild members dress for a theme and walk together, with this many players. */
const night =
  (count: number, isOpen = true) =>
  async () => {
    await join();
    const { re } = GuildNoctivagantProxy;
    await re.sendGuildNoctivagantInfo();
    const own = re.getPlayer(GlobalData.player.playerId);
    const suits = DressProxy.re.getDressClothes();
    const walkers = Array.from({ length: count }, (_, index) =>
      create(CmdGuildNoctivagantPlayerVOSchema, {
        playerId: index ? 5000 + index : own?.playerId,
        playerName: index % 4 ? '沈惊鸿' : '欧阳长风万里行',
        sort: index + 1,
        rank: index + 1,
        maxScore: BigInt(640 - 20 * index),
        clothingRefId: [...suits],
      }),
    );
    for (const walker of walkers) re.addPlayer(walker.playerId, walker);
    re.isOpening = () => isOpen;
    re.sendGuildNoctivagantInfo = async () => re.sendNotification(CmdCode.GuildNoctivagantInfo);
  };
export const GuildNoctivagantMainView = night(30);
export const GuildNoctivagantMainView$before = night(0, false);
export const GuildNoctivagantJoinDetailDialog = night(5);
export const GuildNoctivagantRewardDialog = night(5);
const verdict = (): ScreenArgs['GuildNoctivagantDressResultView'] => [
  create(CmdGuildNoctivagantClothingBattleRspMsgSchema, {
    clothingRefId: [...DressProxy.re.getDressClothes()],
    scoreInfo: [1, 2, 3, 4].map((styleRefId) => ({ styleRefId, score: BigInt(40 * styleRefId) })),
  }),
];
export const GuildNoctivagantDressResultView = verdict;
/** Opens the result screen, and waits until it has counted up all scores. */
export const GuildNoctivagantDressResultView$end = async () => {
  ViewMgr.it.pushByName('GuildNoctivagantDressResultView', verdict());
  await sleep(5000);
};

/**
 * Prepares the guild promotion, where members advertise their guild alone or in pairs. `change` replaces fields of the
 * player's state, `waiting` are the names of members who look for a partner.
 */
const praise =
  (change: Partial<CmdPlayerGuildPublicityVO>, waiting: readonly string[] = []) =>
  async () => {
    await join();
    const { re } = GuildPublicityProxy;
    await re.sendGuildPublicityInfo();
    if (re.playerGuildPublicityInfo) Object.assign(re.playerGuildPublicityInfo, change);
    re.hallInfos = waiting.map((nickname, index) =>
      create(CmdGuildPublicityHallVOSchema, {
        player: { playerId: index === 1 ? GlobalData.player.playerId : 7000 + index, nickname },
      }),
    );
    re.sendGuildPublicityInfo = re.sendGuildPublicityHallInfo = async () => {};
  };
const partner = create(CmdGuildPublicityPlayerVOSchema, { playerId: 7000, nickname: '欧阳长风万里行' });
const { GuildPublicityType_Single, GuildPublicityType_Coop } = CmdPlayerGuildPublicityType;
export const GuildPublicityMainView = praise({});
export const GuildPublicityMainView$alone = praise({ type: GuildPublicityType_Single, freeUseCount: 3 });
export const GuildPublicityMainView$pair = praise({ type: GuildPublicityType_Coop, coopPlayer: partner });
export const GuildPublicityCooView = praise({}, ['沈惊鸿', '顾大娘子', '欧阳长风万里行']);
export const GuildPublicityCooView$empty = praise({});

/**
 * Prepares the guild prefix activity, where members add the prefix `affix` to their names. `type` is the player's
 * position in the guild.
 */
const names =
  (affix: string, type = PRESIDENT) =>
  async () => {
    await join(type);
    const { re } = GuildNameProxy;
    await re.sendDyGuildNameInfo();
    re.prefixName = affix;
    re.sendDyGuildNameInfo = async () => {};
  };
export const GuildNameView = names('四海');
/**
 * Opens the second tab of the screen where guild members add the guild's prefix to their names. `type` is the player's
 * position in the guild.
 */
const shared = (affix: string, type: CmdMemberType) => async () => {
  await names(affix, type)();
  ViewMgr.it.pushByName('GuildNameView');
  await sleep(500);
  const view = ViewMgr.it.getMediator('GuildNameView')?.getViewComponent() as GuildNameViewUI | undefined;
  if (view) view.listTitle.selectedIndex = 1;
};
export const GuildNameView$named = shared('四海', MEMBER);
export const GuildNameView$president = shared('', PRESIDENT);
export const GuildNameView$waiting = shared('', MEMBER);
