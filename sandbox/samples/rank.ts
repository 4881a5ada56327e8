/** Sample data with which `npm run shot` draws the screens of the leaderboards. */
import { create } from '@bufbuild/protobuf';
import { Day } from '../../src/core/defs/Constants';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { CmdRankShowVOSchema } from '../../src/gen/proto/rank_pb';
import { DressProxy } from '../../src/model/dress/DressProxy';
import { RankProxy } from '../../src/model/rank/RankProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdRankType } from '../../src/runtime/net/protocol/enums';

export const RankMain = () => ({ subArgs: CmdRankType.power });
export const RankMain$arena = () => ({ subArgs: CmdRankType.arena });
export const RankMain$across = () => ({ tabIndex: 1 });
export const RankMain$empty = () => {
  // Makes only this leaderboard empty. For all others, the client still asks the server.
  const { send2203 } = RankProxy.prototype;
  // An own property on the shared proxy hides the prototype's method until it is deleted. The
  // original is read from the prototype, not from `re`, so that running this sample again doesn't
  // wrap an earlier replacement.
  Object.assign(RankProxy.re, {
    async send2203(board: number) {
      // `call` is needed because the method was taken off its object and would otherwise lose
      // `this`.
      if (board !== CmdRankType.charmRank) return send2203.call(RankProxy.re, board);
      // The empty list is stored before the notification, so that listeners find it when they
      // react.
      RankProxy.re.setRankDataInfo([], board);
      RankProxy.re.updateMyRankVo(board);
      RankProxy.re.sendNotification(CmdCode.RankInfo, board);
    },
  });
  return { subArgs: CmdRankType.charmRank };
};
export const RankWorshipDialog = () => {
  const look = { clothingRefId: DressProxy.re.getDressClothes() };
  return [CmdRankType.makeMoney, create(CmdRankShowVOSchema, { playerName: '申屠瓦', look })];
};
export const RankActivityDialog = () => [CmdRankType.makeMoney, TimerUtils.serverTime + 2 * Day];
