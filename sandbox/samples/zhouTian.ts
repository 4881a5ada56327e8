/**
 * Sample data with which `npm run shot` draws the screen of the treasure tasks (周天进宝) before and after the player has
 * done some tasks. Each task gives a reward once.
 */
import { create } from '@bufbuild/protobuf';
import { eFnId } from '../../src/core/defs/eFnId';
import { CmdZhouTianTaskBCSchema } from '../../src/gen/proto/zhouTianJinBao_pb';
import { ZhouTianProxy } from '../../src/model/zhouTian/ZhouTianProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { TaskState } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';

export const ZhouTianMainView = () => ZhouTianProxy.re.getAcviyityVo(eFnId.ZhouTian)?.activityId;

export const ZhouTianMainView$done = () => {
  const activityId = ZhouTianMainView();
  const { Accepted, Achieved, Finished } = TaskState;
  const states = [Finished, Achieved, Accepted, Accepted, Achieved, Accepted, Accepted];
  const zhouTianTaskInfos = states.map((state, index) => ({
    taskId: index + 1,
    state,
    progress: state === Accepted ? 4n : 100n,
  }));
  const news = create(CmdZhouTianTaskBCSchema, { zhouTianActivityTaskInfo: { activityId, zhouTianTaskInfos } });
  SocketClient.it.event(CmdCode.ZhouTianTaskBc, news);
  return activityId;
};
