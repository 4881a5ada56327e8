/** The story's screens. */
import { create } from '@bufbuild/protobuf';
import { CmdMainTalentSelectRspMsgSchema } from '../../src/gen/proto/mainline_pb';
import { CmdOptEnum } from '../../src/runtime/net/protocol/enums';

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
