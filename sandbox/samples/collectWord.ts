/**
 * Sample data with which `npm run shot` draws the screens of the word collection activity, where players collect
 * Chinese words and swap them with friends.
 */
import { create } from '@bufbuild/protobuf';
import { Hour } from '../../src/core/defs/Constants';
import { ECollectWordGiveOrAsk } from '../../src/core/defs/ECollectWordGiveOrAsk';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import {
  CmdCollectWordApplyBCSchema,
  CmdCollectWordOtherPlayerItemInfoSchema,
  CmdCollectWordSwapLogSchema,
} from '../../src/gen/proto/collectWord_pb';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { CollectWordProxy } from '../../src/model/collectWord/CollectWordProxy';
import { GlobalData } from '../../src/model/player/GlobalData';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';
import { words } from '../tables/support/words';

/**
 * Each sample first runs `collect()`, which loads the activity from the server and then lays
 * invented gifts, friends and requests over it. Gifts and friends come from methods replaced on
 * `CollectWordProxy`, while requests arrive as socket events, like broadcasts. `collect()`
 * resolves to the activity ID, which most screens need as an argument, so the samples must await
 * it before they build their arguments.
 */
const { Give, Ask } = ECollectWordGiveOrAsk;
const friends = ['盛一篮', '温小炉', '欧阳长风万里行'];

/**
 * In this activity, players collect words and give them to friends. Adds friends' requests for words, and a log of
 * earlier gifts. `word` is the ID of the word that the player has selected.
 */
async function collect(word: number | null = null) {
  const { re } = CollectWordProxy;
  // The activity must be in the server's list, or this destructuring throws.
  const { activityId } = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.CollectWord)!;
  await re.sendCollectWordInfo(activityId);
  const now = TimerUtils.serverTime;
  const logs = friends.map((name, index) => {
    const isHers = index === 1;
    const own = { id: GlobalData.player.playerId, name: GlobalData.player.nickname };
    const other = { id: 101 + index, name };
    // Only the second record goes from the player to a friend; the first and third go from a
    // friend to the player. The friends have the IDs 101 to 103, in the order of `friends`.
    const [from, to] = isHers ? [own, other] : [other, own];
    return create(CmdCollectWordSwapLogSchema, {
      uid: `log${index}`,
      fromId: from.id,
      toId: to.id,
      fromPlayerName: from.name,
      toPlayerName: to.name,
      itemId: words[index].refId,
      time: BigInt(now - index * Hour),
      give: index === 2,
    });
  });
  // Sends nothing to the server, but still raises the notification for a received log, so that a
  // listening screen reads the records from the replaced `getSwapLogs`.
  re.sendCollectWordSwapLog = async () => re.sendNotification(CmdCode.CollectWordSwapLog, activityId);
  re.getSwapLogs = () => logs;
  re.sendCollectWordOtherPlayerItemInfo = async () =>
    friends.map((targetName, index) =>
      create(CmdCollectWordOtherPlayerItemInfoSchema, {
        targetId: 101 + index,
        targetName,
        haveCount: 2 - index,
        online: index === 0,
      }),
    );
  friends.forEach((fromPlayerName, index) => {
    const info = { applyUid: `ask${index}`, fromId: 101 + index, fromPlayerName, itemId: words[index].refId };
    const body = create(CmdCollectWordApplyBCSchema, {
      activityId,
      info: { ...info, time: BigInt(now - index * Hour), state: index },
    });
    SocketClient.it.event(CmdCode.CollectWordApplyBc, body);
  });
  re.curSelectWordId = word;
  return activityId;
}

export const CollectWordMain = async () => void (await collect());
const page = (tabIndex: number) => async () => TabArgs.create({ tabIndex, subArgs: await collect() });
export const CollectWordExchange = page(0);
export const CollectWordExchange$applies = page(2);
export const CollectWordExchange$log = page(3);
/**
 * Picks the fourth word, which none of the invented requests or gifts uses, as those take the
 * first three.
 */
export const CollectWordGiveOrAsk = async () => [await collect(words[3].refId), Ask];
export const CollectWordRecordOperate = async () => {
  const activityId = await collect();
  // Must come after `collect()`, which installs the `getSwapLogs` that returns the invented
  // records.
  return [activityId, Give, CollectWordProxy.re.getSwapLogs(activityId)[0]];
};
