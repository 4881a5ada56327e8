/**
 * Sample data with which `npm run shot` draws the screens of the star tower, where players win a role in auditions, and
 * then act in a theatre play.
 */
import { create } from '@bufbuild/protobuf';
import {
  CmdBuildingStarNewPkMatchRspMsgSchema,
  CmdBuildingStarNewPlaySchema,
  CmdBuildingStarNewRankTopHistoryRspMsgSchema,
} from '../../src/gen/proto/buildingStarNew_pb';
import { CmdClothingBattleInfoSchema } from '../../src/gen/proto/clothing_pb';
import { BuildingStarNewPlayVO } from '../../src/model/buildingStar/BuildingStarNewPlayVO';
import { BuildingStarNewProxy } from '../../src/model/buildingStar/BuildingStarNewProxy';
import { AUDITION, BuildingStarNewTimeRefMgr, PLAY } from '../../src/model/buildingStar/BuildingStarNewTimeRefMgr';
import { DressProxy } from '../../src/model/dress/DressProxy';
import { TalentProxy } from '../../src/model/talent/TalentProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdBuildingStarNewPKResult } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';

/** This screen closes by itself, so `npm run shot -- --tour` must not report that it has no close button. */
export const meant = { BuildingNewStarAuditionFightLoadingView: { stays: true } };

const { TYPE_PK_WIN, TYPE_PK_LOST, TYPE_PK_DRAW } = CmdBuildingStarNewPKResult;
const DAY = 86_400;
const LONG = '四海升平万货通行';

const proxy = () => BuildingStarNewProxy.re;
const main = () => proxy().getBuildingNewStarMainVO();

/** Sets the time at which the auditions end and the theatre play starts, in seconds after Monday 0:00. */
function setPhase(end: number) {
  const { it } = BuildingStarNewTimeRefMgr;
  const [auditions, play] = [AUDITION, PLAY].map((refId) => it.getBuildingStarNewTimeRefRefDicttRefById(refId));
  if (auditions) auditions.endTime = end;
  if (play) play.startTime = end;
}

/**
 * Saves an outfit and three talents (staff members) for the auditions, and fights outfit duels until there are three
 * reports of duels.
 */
async function audition() {
  setPhase(4 * DAY);
  const { re } = BuildingStarNewProxy;
  const team = TalentProxy.re.getTalentRefIds().slice(0, 3);
  await re.sendBuildingStarNewLineUpSave(DressProxy.re.getDressClothes(), team, false);
  const { reports } = await SocketClient.it.send(CmdCode.BuildingStarNewBattleReport, {});
  for (let duels = reports.length; duels < 3; duels++) await SocketClient.it.send(CmdCode.BuildingStarNewPkMatch, {});
  return re.sendBuildingStarNewHeatRankInfo();
}

/**
 * Returns the player's progress in this week's theatre play. `stages` is the number of stages that they have finished.
 */
const play = (stages: number) => {
  const record = new BuildingStarNewPlayVO();
  record.setData(
    create(CmdBuildingStarNewPlaySchema, {
      difficulty: 4,
      end: stages > 3,
      scoreRewards: [1],
      stages: Array.from({ length: stages }, (_, index) => ({
        stageId: index + 1,
        star: 1 + (index % 3),
        score: 105 + 63 * index,
      })),
    }),
  );
  return record;
};

/**
 * Makes the client show the first day of the theatre play, with this many finished stages. On the server, the auditions
 * still go on.
 */
async function perform(stages: number) {
  await audition();
  setPhase(3 * DAY);
  const record = play(stages);
  proxy().getBuildingStarNewPlayVO = () => record;
  proxy().sendBuildingStarNewPlayInfo = async () => proxy().sendNotification(CmdCode.BuildingStarNewPlayInfo);
  return record;
}

export const BuildingNewStarMainView = audition;
export const BuildingNewStarAuditionView = audition;
/**
 * Shows the auditions before the player has chosen an outfit and talents (staff members). The servers have long names.
 */
export const BuildingNewStarAuditionView$new = async () => {
  await BuildingNewStarSchemeDialog$empty();
  main().getServerNames = () => [LONG, LONG, LONG];
};
export const BuildingNewStarAuditionView$play = async () => {
  await perform(1);
};
export const BuildingNewStarReportDialog = audition;
export const BuildingNewStarSchemeDialog = audition;
export const BuildingNewStarSchemeDialog$empty = async () => {
  await audition();
  main().setSelectClothingRefIds([]);
  main().setSelectBehindTalents([]);
};
export const BuildingNewStarBackstageSelectDialog = audition;
export const BuildingNewStarAuditionRank = audition;
export const BuildingNewStarRankRewardView = async () => {
  await perform(1);
};
export const BuildingNewStarSchemePreView = async () => {
  await audition();
  const { reports } = await SocketClient.it.send(CmdCode.BuildingStarNewBattleReport, {});
  return reports[0].uniqueId;
};
export const BuildingNewStarSchemeRankPreView = async () => {
  await audition();
  return proxy().getCmdBuildingStarNewRankPlayers().find(Boolean)?.playerId ?? 0;
};
export const BuildingNewStarAuditionExceedDialog = audition;
export const BuildingNewStarAuditionPumpDialog = async () => {
  await perform(1);
};

const duel = (result: CmdBuildingStarNewPKResult, changeHeat: number, rankChange: number) => async () => {
  await audition();
  const own = { serverId: 1, totalScore: 214, clothingScore: 168, partnerPercent: 2750 };
  const other = { serverId: 2, playerName: LONG, rank: -1, totalScore: 199, clothingScore: 160, partnerPercent: 2450 };
  return create(CmdBuildingStarNewPkMatchRspMsgSchema, {
    self: { ...own, playerName: '掌柜', rank: 18, clothingRefId: DressProxy.re.getDressClothes() },
    enemy: { ...other, clothingRefId: DressProxy.re.getDressClothes() },
    result,
    originHeat: 410,
    changeHeat,
    rankChange,
    reward: [
      { itemRefId: 100124, count: 100n },
      { itemRefId: 100093, count: 12n },
    ],
  });
};

export const BuildingNewStarAuditionFightLoadingView = duel(TYPE_PK_WIN, 100, -3);
export const BuildingNewStarSucDialog = duel(TYPE_PK_WIN, 100, -3);
export const BuildingNewStarLoseDialog = duel(TYPE_PK_LOST, -10, 2);
export const BuildingNewStarLoseDialog$draw = duel(TYPE_PK_DRAW, 50, 0);

export const BuildingNewStarAuditionAction = async () => {
  await perform(1);
};
export const BuildingStarScoreRewardDialog = async () => {
  await perform(3);
};
export const BuildingStarPlaySuccess = async () => {
  await perform(2);
  return create(CmdClothingBattleInfoSchema, { star: 2, scoreInfo: [{ styleRefId: 1, score: 186n }] });
};
export const BuildingNewStarPlayEndDialog = () => perform(4);

export const BuildingNewStarCoffeeTableMainView = audition;
export const BuildingStarCoffeeTablePromoteDialog = () => undefined;
export const BuildingStarBecomeFamousMainView = () => undefined;
export const BuildingStarRankDialog = () => undefined;

export const BuildingNewStarTheatreStageView = () => undefined;
export const BuildingNewStarTheatrePast = async () => {
  const { infos } = await SocketClient.it.send(CmdCode.BuildingStarNewRankTopHistory, {});
  const empty = create(CmdBuildingStarNewRankTopHistoryRspMsgSchema, { infos: [{ playName: LONG }] });
  return [...infos, ...empty.infos];
};
