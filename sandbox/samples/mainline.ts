/** Sample data with which `npm run shot` draws the screens of the story: its chapters, stages and decisions. */
import { create } from '@bufbuild/protobuf';
import { MainlineAutoFightState } from '../../src/core/defs/MainlineAutoFightState';
import { MainlineEventType } from '../../src/core/defs/MainlineEventType';
import { CmdMainGetCurrentStageRspMsgSchema, CmdMainTalentSelectRspMsgSchema } from '../../src/gen/proto/mainline_pb';
import { ItemUtils } from '../../src/model/item/ItemUtils';
import { MainLineAutoFightMgr } from '../../src/model/mainline/MainLineAutoFightMgr';
import { MainlineProxy } from '../../src/model/mainline/MainlineProxy';
import { CmdOptEnum } from '../../src/runtime/net/protocol/enums';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // A lock covers the reward of each stage that the player hasn't reached.
  MainlineChapterView: { covered: ['imgBox'] },
};

export const MainlineChapterView = () => [];
export const MainlineChapterEffect = () => [2];
export const MainlineMapView = () => undefined;

export const MainlineDecisionView = () => [1014];
export const MainlineDecisionResultView = () => [1014, CmdOptEnum.A, [0]];
export const MainlineDispatchPersonView = () => [1024];
export const MainlineDispatchResultView = () => [
  900001,
  create(CmdMainTalentSelectRspMsgSchema, { result: true, itemList: [{ itemRefId: 100005, count: 200n }] }),
];

/** Moves the player to this stage of the story. */
const at = (stageId: number, own: object = {}) => {
  const chapterId = Math.floor(stageId / 100);
  void MainlineProxy.re?.postSceneInfo(create(CmdMainGetCurrentStageRspMsgSchema, { stageId, chapterId, ...own }));
};

/** Shows the boss at the end of the first stage. */
export const MainlineMapView$boss = () => {
  const requestSceneInfo = async () => at(101, { step: 3, eventType: MainlineEventType.BOSS });
  Object.assign(MainlineProxy.re, { requestSceneInfo });
};
export const MainlineChapterView$waiting = () => {
  at(105, { unRewardStages: [102, 104] });
  return [];
};
export const MainlineMemoryView = () => at(204);
export const MainlineClothesView = () => {
  at(109, { unRewardStages: [105] });
  return [101];
};
export const MainLineAutoFightAwardView = () => {
  const auto = MainLineAutoFightMgr.it;
  auto.updateAwardList(ItemUtils.design2itemList('1_100001_300,1_100005_500,1_200002_5,1_200118_1'));
  auto.autoState = MainlineAutoFightState.Fail;
};
