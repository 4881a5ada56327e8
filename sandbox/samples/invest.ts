/**
 * Sample data with which `npm run shot` draws the screens of the guild war, where players send teams to cities to earn
 * items for their guild and fight rivals.
 */
import { create } from '@bufbuild/protobuf';
import { Hour, Minute } from '../../src/core/defs/Constants';
import { EInvestSelectTeamType } from '../../src/core/defs/EInvestSelectTeamType';
import { NotifyName } from '../../src/core/defs/NotifyName';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { NodeEvent, timer } from '../../src/engine';
import { AppFacade } from '../../src/framework/AppFacade';
import { InvestFightUtils } from '../../src/game/view/invest/fight/InvestFightUtils';
import {
  type CmdInvestBattleLogVO,
  CmdInvestBattleLogVOSchema,
  CmdInvestCityVOSchema,
  CmdInvestGuildPointVOSchema,
  CmdInvestGuildRankInfoRspMsgSchema,
  CmdInvestInfoRspMsgSchema,
  CmdInvestLogRspMsgSchema,
  type CmdInvestLogVO,
  CmdInvestLogVOSchema,
  type CmdInvestPlayerVO,
  CmdInvestPlayerVOSchema,
  type CmdInvestPointVO,
  CmdInvestPointVOSchema,
  CmdInvestRankInfoRspMsgSchema,
  CmdInvestRepelRspMsgSchema,
} from '../../src/gen/proto/invest_pb';
import type { InvestCityMainUI } from '../../src/gen/ui/ui/invest/InvestCityMainUI';
import type { InvestOccupyUI } from '../../src/gen/ui/ui/invest/InvestOccupyUI';
import { AccountManager } from '../../src/login/account/AccountManager';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { DressProxy } from '../../src/model/dress/DressProxy';
import { InvestProxy } from '../../src/model/invest/InvestProxy';
import { InvestRankMgr } from '../../src/model/invest/InvestRankMgr';
import { InvestRefMgr } from '../../src/model/invest/InvestRefMgr';
import { ItemVO } from '../../src/model/item/ItemVO';
import { GlobalData } from '../../src/model/player/GlobalData';
import { TalentProxy } from '../../src/model/talent/TalentProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { InvestState } from '../../src/runtime/net/protocol/enums';
import { serverList } from '../backend/samples';
import { join } from './guild';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // The replay of a battle closes by itself, so it has no close button.
  InvestFightView: { stays: true },
  // The pop-ups about a city and about the blessing (a daily bonus) cover the map until the player taps beside them.
  InvestCityMain$city: { covered: ['InvestCityItem', 'btnReport', 'btnMyInvest'], texts: ['lblName', 'lblHeld'] },
  // The pop-up about costs and bonuses in the city covers the team that the player has chosen.
  InvestOccupy$team: { covered: ['boxTeam'] },
  InvestRepel$team: { covered: ['boxTeam'] },
};

/**
 * Builds a message without type checks: the fields are cast to `never` and the result is `any`.
 * The compiler won't notice a misspelled field, so compare the names with the schema when you
 * change a sample.
 */
const make = (schema: Parameters<typeof create>[0], fields: object) => create(schema, fields as never) as any;

// ---- players and teams

const names = ['陆九川', '温小炉', '名字很长很长的一位掌柜', '沈青瓷', '许半城'];
const guilds = ['望月商盟', '长风货栈', '金谷堂'];

/**
 * Builds a player from an index alone, so the same index gives the same rival on every screen. For
 * example, index 7 gives player 2008 with the third name, on server 2, in guild 9002 with the
 * second guild name. Names repeat after five players, but player ids don't.
 */
const rival = (index: number): CmdInvestPlayerVO =>
  make(CmdInvestPlayerVOSchema, {
    playerId: 2001 + index,
    playerName: names[index % names.length],
    serverId: 1 + (index % 3),
    guildId: BigInt(9001 + (index % 3)),
    guildName: guilds[index % 3],
    avatar: 1600001 + (index % 4),
    vipLevel: index % 4,
    clothingRefIds: DressProxy.re.getDressClothes(),
  });

/**
 * Copies the player's id, name and guild id at the moment of the call, so `GlobalData.player` must
 * be ready before any sample data is built with it.
 */
const me = (): CmdInvestPlayerVO => {
  const { playerId, nickname, guildId } = GlobalData.player;
  // Server 1 is also the login server that `atWar` selects, so the player belongs to the server
  // they are logged in to.
  const own = { playerId, playerName: nickname, guildId: BigInt(guildId), guildName: '众乐会', serverId: 1 };
  return make(CmdInvestPlayerVOSchema, { ...own, avatar: 1600001, clothingRefIds: DressProxy.re.getDressClothes() });
};

/**
 * Takes at most eleven of the player's talents. The teams and the talent list in `atWar` both draw
 * from this list, so they show the same people.
 */
const staff = () => [...TalentProxy.re.talentInfoVOs].slice(0, 11);

/**
 * The index wraps around the staff list, but the numbers go on from the raw index. With eleven
 * talents, index 11 is the first talent again, with `operate` 460 and level 23. The staff list
 * must not be empty, because there would be no talent to read. Fields in `own` replace the
 * defaults.
 */
const talentAt = (index: number, own: object = {}) => {
  const talent = staff()[index % staff().length];
  return { talentId: talent.talentRefId, operate: BigInt(900 - 40 * index), level: 12 + index, atkCount: 5, ...own };
};

/**
 * Makes a team of three neighbouring talents, starting at `from`. The id joins the player id and
 * the team number: the second team of player 7 is 7002. Rival teams follow the same pattern.
 * `team(1, 0)` and `team(2, 3)` share no talent as long as the staff list has at least six.
 */
const team = (number: number, from: number) => ({
  id: BigInt(GlobalData.player.playerId * 1000 + number),
  talents: [0, 1, 2].map((index) => talentAt(from + index)),
});

// ---- locations on the map of the guild war

const rivalPoint = (refId: number, index: number): CmdInvestPointVO =>
  make(CmdInvestPointVOSchema, {
    refId,
    playerInfo: rival(index),
    coin: 180n + BigInt(index),
    teamInfo: { id: BigInt((2001 + index) * 1000 + 1), talents: [3, 4, 5].map((one) => talentAt(one + index)) },
  });

/**
 * The team at the location is built by `team`, so its id matches the team with that number in the
 * `teamInfos` of `atWar`.
 */
const ownPoint = (refId: number, number: number, from: number): CmdInvestPointVO =>
  make(CmdInvestPointVOSchema, { refId, playerInfo: me(), coin: 230n, teamInfo: team(number, from) });

/** Ids of two locations on the map: the player holds the first one, nobody holds the second one. */
const [SILK, FREE] = [1101, 1104];

/** Fills `InvestProxy` with a guild war, and blocks its requests, because the replies would replace this data. */
async function atWar(own: object = {}) {
  // Comes first because `me()` copies the guild id from `GlobalData.player` later in this
  // function.
  await join();
  const { re } = InvestProxy;
  const now = TimerUtils.serverTime;
  const accounts = AccountManager.ins();
  // Rivals come from servers 1 to 3 and the player from server 1, so the server list and login
  // server are set before any screen opens. If the list lacks server 1, the login server is null.
  accounts.setServerList(serverList('localhost', 1, Date.now()));
  accounts.setLoginServer(accounts.getServerById(1) ?? null);
  // Stands in for a request: it sends nothing and resolves to undefined. The replacements are put
  // on the shared proxy and stay there after this function ends.
  const silent = async () => {};
  Object.assign(re, { sendInvestInfo: silent, sendInvestAllCity: silent, sendInvestGuildInfo: silent });
  Object.assign(re, { sendInvestRankInfo: silent, sendInvestGuildRankInfo: silent, sendInvestRead: silent });
  Object.assign(re, { sendInvestLastWeekRank: silent, sendInvestLastWeekGuildRank: silent });
  // Unlike the silent requests, this one still sends its notification, so a screen that waits for
  // the locations learns that it can draw those already set here.
  re.sendInvestCityPointInfo = async () => re.sendNotification(CmdCode.InvestCityPointInfo);
  // Answers with an empty log. A sample that needs log entries, such as `InvestLog`, must set its
  // own answer after `atWar` has run.
  re.sendInvestLog = async () => make(CmdInvestLogRspMsgSchema, {});
  re.setCityInfoVOs(
    InvestRefMgr.it
      .getCityRefs()
      .map(({ refId }) => make(CmdInvestCityVOSchema, { cityId: refId, weatherId: refId % 6, blessing: true })),
  );
  // Goes by position in the table, not by id: of every five locations, the first two are left out
  // and the other three get a rival. The next line counts the remaining ones afresh, and its `%
  // 40` starts again with rival 0 at the 41st.
  const held = InvestRefMgr.it.getPointRefs().filter((_, index) => index % 5 > 1);
  re.setPointInfoVOs(held.map(({ refId }, index) => rivalPoint(refId, index % 40)));
  // `FREE` may be among the locations that just got a rival, so it is set again afterwards, this
  // time without a player.
  re.setPointInfoVOs([make(CmdInvestPointVOSchema, { refId: FREE })]);
  // Gives the three guild buildings levels 3, 0 and 10, in the order of their ids.
  // `InvestBuildingMsgView` shows the first and its `$top` variant the third, so those two
  // pictures depend on this order.
  re.setGuildPointVOs(
    [1, 2, 3].map((pointRefId) =>
      make(CmdInvestGuildPointVOSchema, {
        pointRefId,
        level: [3, 0, 10][pointRefId - 1],
        items: [200941, 200943].map((itemRefId) => ({ itemRefId, count: 460 })),
      }),
    ),
  );
  // Describes the player's side of the war. Team 1 is placed at `SILK`, while team 2 is at no
  // location and can be chosen in other samples. The talent at index 7 has no attacks left and
  // began its reset ten minutes ago. `own` comes last and replaces whole fields: `{ pointInfo: []
  // }` removes the player's location instead of adding to the list.
  const reply = make(CmdInvestInfoRspMsgSchema, {
    open: true,
    state: InvestState.fight,
    serverIds: [1, 2, 3],
    minOpenDays: 5,
    talentInfos: staff().map((_, index) =>
      talentAt(index, index === 7 ? { atkCount: 0, startResetTime: BigInt(now - 10 * Minute) } : {}),
    ),
    teamInfos: [team(1, 0), team(2, 3)],
    pointInfo: [ownPoint(SILK, 1, 0)],
    outputInfos: [
      { pointId: SILK, lastOutputTime: BigInt(now), totalReward: [{ itemRefId: 200941, count: 380n, itemType: 1 }] },
    ],
    hostility: [0, 1, 2].map((index) => ({ playerInfo: rival(index), atkCount: 5 - index })),
    ...own,
  });
  // Hands the reply straight to the proxy, since the request that would fetch it has been silenced
  // above.
  re.postInfo(reply);
  return re;
}

/**
 * `void` drops the proxy that `atWar` returns, so these samples resolve to undefined.
 */
const inState = (state: InvestState) => async () => void (await atWar({ state }));

/** Fills the leaderboards of this week and last week. */
function boards() {
  // Scores fall by 4,321 per rank, from 90,000 at rank 1 to 42,469 at rank 12, so the rows are
  // already in order. `me()` is read below, so call this after `atWar`.
  const rows = Array.from({ length: 12 }, (_, index) => ({ rank: index + 1, score: BigInt(90_000 - 4_321 * index) }));
  // The player takes the place of rival 4, at rank 5 with 72,716 points. The same row is passed as
  // `myInfo`, so the player's own entry agrees with the list.
  const players = rows.map((row, index) => ({ ...row, playerInfo: index === 4 ? me() : rival(index) }));
  // The player's guild is at index 2, which is rank 3 with 81,358 points. If you move it, change
  // `all[2]` below as well.
  const all = rows.map((row, index) => ({
    ...row,
    guildInfo: {
      guildId: BigInt(index === 2 ? GlobalData.player.guildId : 9001 + index),
      guildName: guilds[index % 3],
      serverId: 1 + (index % 3),
      badgeRefId: 1 + (index % 5),
      leaderInfo: rival(index),
    },
  }));
  // Both weeks get the same rows; only the flag tells the parser which leaderboard to fill.
  for (const isLast of [false, true]) {
    InvestRankMgr.it.parseInvestPersonalRank(
      make(CmdInvestRankInfoRspMsgSchema, { playerInfo: players, myInfo: players[4] }),
      isLast,
    );
    InvestRankMgr.it.parseInvestGuildRank(
      make(CmdInvestGuildRankInfoRspMsgSchema, { guildInfo: all, myInfo: all[2] }),
      isLast,
    );
  }
}

// ---- screens

export const InvestServerList = () => {
  // This screen gets just a server list and a login server, without the guild war data of `atWar`.
  const accounts = AccountManager.ins();
  accounts.setServerList(serverList('localhost', 1, Date.now()));
  accounts.setLoginServer(accounts.getServerById(1) ?? null);
  return 'ChatDialogView';
};

export const InvestMain = inState(InvestState.fight);
export const InvestMain$truce = inState(InvestState.truce);
export const InvestMain$show = inState(InvestState.show);
export const InvestCityMain = inState(InvestState.fight);
/** Shows the map with the pop-ups about a city and about the blessing (a daily bonus). */
export const InvestCityMain$city = async () => {
  const re = await atWar();
  // The map opens only after this function has finished, so the pop-ups wait for a timer. If the
  // map still isn't open by then, the blessing is skipped.
  timer.once(400, re, () => {
    re.sendNotification(NotifyName.InvestCityLocationOpen, 1);
    const map = ViewMgr.it.getMediator('InvestCityMain')?.view as InvestCityMainUI | undefined;
    if (map) map.blessing.visible = true;
  });
};
export const InvestCityDetails = async () => {
  await atWar();
  return 1;
};
export const InvestMyTeamList = async () => {
  await atWar();
  return [EInvestSelectTeamType.Formation, null];
};
/**
 * Looks the second team up in the proxy instead of returning a new copy from `team`. The id is a
 * bigint in messages but a number in this lookup. Gives null if the team isn't found.
 */
export const InvestSelectTalent = async () =>
  (await atWar()).getInvestInfoVO()?.getTeamInfo(Number(team(2, 3).id)) ?? null;
export const InvestOccupy = async () => {
  await atWar();
  return InvestRefMgr.it.getPointRef(FREE);
};
/**
 * Location 1103 is neither `SILK` nor `FREE`, so its data can come only from the rivals that
 * `atWar` spreads over the map. A change to that pattern can leave this screen without a location.
 */
export const InvestRepel = async () => (await atWar()).getPointInfoVO(1103);
/** Opens a screen, chooses the player's second team, and opens the pop-up about costs and bonuses in the city. */
const choosing = (screen: string, open: () => unknown) => async () => {
  // Must run first, because `open` calls `atWar`, which fills in the teams read on the next line.
  // Index 1 is the second team, the one that isn't at a location yet.
  const args = await open();
  const chosen = InvestProxy.re.getInvestInfoVO()?.getTeamInfos()[1];
  // Runs after `args` has been returned and the screen has had time to open. The team is chosen
  // before the button is tapped, so the pop-up appears over a screen that already has a team. The
  // cast names the UI of `InvestOccupy`, but `InvestRepel` is used here too, so both need
  // `coins.btnCostTips`.
  timer.once(500, InvestProxy.re, () => {
    if (chosen) AppFacade.it.sendNotification(NotifyName.InvestSelectTeam, chosen);
    (ViewMgr.it.getMediator(screen)?.view as InvestOccupyUI | undefined)?.coins.btnCostTips.event(NodeEvent.Tap);
  });
  return args;
};
export const InvestOccupy$team = choosing('InvestOccupy', InvestOccupy);
export const InvestRepel$team = choosing('InvestRepel', InvestRepel);
export const InvestRepelOccupy = async () => {
  await atWar();
  return [FREE, names[2], Number(team(2, 3).id)];
};

/**
 * The losses of the three turns add up to the totals: 30 + 28 + 32 = 90 for the attacker and 44 +
 * 50 + 50 = 144 for the defender. Nothing is recalculated from `own`, so a sample that overrides
 * turns or totals must keep them equal itself.
 */
const battle = (own: object = {}): CmdInvestBattleLogVO =>
  make(CmdInvestBattleLogVOSchema, {
    atkInfo: me(),
    defInfo: rival(2),
    pointId: 1103,
    time: BigInt(TimerUtils.serverTime - Hour),
    win: true,
    atkCoin: 240n,
    atkLossCoin: 90n,
    defCoin: 180n,
    defLossCoin: 144n,
    turns: [
      { atkLoss: 30n, defLoss: 44n },
      { atkLoss: 28n, defLoss: 50n },
      { atkLoss: 32n, defLoss: 50n },
    ],
    ...own,
  });

/**
 * Turns a finished battle into the arguments of the replay. `InvestFightResultView` uses the same
 * result, so the two screens show the same battle.
 */
const fought = async () => {
  await atWar();
  const reply = make(CmdInvestRepelRspMsgSchema, { battleLog: battle(), atkTeam: team(1, 0), defTeam: team(1, 5) });
  return InvestFightUtils.sidesOf(reply);
};
export const InvestFightView = fought;
export const InvestFightResultView = async () => {
  // Skips the second element, which the result screen doesn't take. If there is no result, the
  // empty array leaves all three values undefined.
  const [isWin, , attacker, defender] = (await fought()) ?? [];
  return [isWin, attacker, defender];
};

export const InvestBuildingView = async () => {
  // `atWar` has to finish before `boards`, because the player's row and guild id are copied while
  // the boards are built.
  await atWar();
  boards();
};
export const InvestBuildingMsgView = async () => {
  await atWar();
  return InvestRefMgr.it.getGuildPointRef(1);
};
export const InvestBuildingMsgView$top = async () => {
  await atWar();
  return InvestRefMgr.it.getGuildPointRef(3);
};
export const InvestBuildingDonateView = async () => {
  await atWar();
  // Replaces `getBagCount` on this one object, so the dialog sees 640 in the bag whatever the
  // player really owns.
  const itemVO = Object.assign(new ItemVO(200941, 300), { getBagCount: () => 640 });
  return { ref: InvestRefMgr.it.getGuildPointRef(1), itemVO };
};
export const InvestShopView = inState(InvestState.fight);

/**
 * The type also sets the location and the age: type 3 happened at location 1103 three hours ago.
 */
const entry = (type: number, own: object = {}): CmdInvestLogVO =>
  make(CmdInvestLogVOSchema, {
    type,
    pointId: 1100 + type,
    cityId: 1,
    time: BigInt(TimerUtils.serverTime - type * Hour),
    coin: 240n,
    totalTime: BigInt(75 * Minute),
    output: [{ itemRefId: 200941, count: 750n, itemType: 1 }],
    otherPlayer: rival(2),
    subCoin: 120n,
    ...own,
  });
/**
 * Type 2 appears twice, the second time with `win` set, so both outcomes are drawn. `InvestTips`
 * therefore keeps three of these five entries: both of type 2 and the one of type 3.
 */
const entries = () => [entry(1), entry(2), entry(3), entry(4), entry(2, { win: true })];

export const InvestLog = async () => {
  const re = await atWar();
  const globalLog = [0, 1, 2, 3, 4].map((index) => battle({ atkInfo: rival(index), defInfo: rival(index + 1) }));
  const personalLog = [battle(), battle({ win: false }), battle({ atkInfo: rival(2), defInfo: me() })];
  // Replaces the empty answer that `atWar` installed, so it must come after it. The personal log
  // has a won attack, a lost one, and a battle where the player defends.
  re.sendInvestLog = async () => make(CmdInvestLogRspMsgSchema, { globalLog, personalLog, investLog: entries() });
};
export const InvestTips = async () => {
  await atWar();
  return entries().filter(({ type }) => type === 2 || type === 3);
};
export const InvestMyInvest = inState(InvestState.fight);
export const InvestMyInvest$none = async () => {
  const re = await atWar({ pointInfo: [] });
  // The reply above lists no location for the player. This also removes any entry for `SILK` from
  // the proxy's own list of locations.
  re.removePointInfoVO(SILK);
};
export const InvestPlayerDetails = async () => {
  await atWar();
  return rival(2);
};
export const InvestRankDialog = async () => {
  await atWar();
  boards();
};
export const InvestRankRewardDialog = async () => {
  // `state` passes through `own` in `atWar` and replaces the default `fight`.
  await atWar({ state: InvestState.show });
  boards();
};
