/** Handles notifications whose content decides which badges to check. */
import type { eShopId } from '../../../../core/defs/eShopId';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { TEMP_DATA_KEY } from '../../../../core/defs/TEMP_DATA_KEY';
import type { CmdRedPointVO } from '../../../../gen/proto/redPoint_pb';
import { TalentAureoleRefMgr } from '../../../../model/talent/config/TalentAureoleRefMgr';
import { activityEnd, savedKey, serverBadge, shopNews } from '../../../../redpoint/follows';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import type { CmdEnumActivityType } from '../../../../runtime/net/protocol/enums';
import { type Operation, run, runAll } from './badgeOperations';
import { followers } from './badgeRoutes';

type Reader = (body: any, type?: string) => unknown;

/**
 * The keys are resolved notification codes, the same form that the routes use. A reader either
 * runs a fixed operation or looks up `followers`, which stay empty until `layRoutes` has run.
 */
export const newsReaders: Record<string, Reader> = {
  [CmdCode.RedPointList]: onServerBadges,
  [CmdCode.RedPointChangeBc]: onServerBadges,

  [CmdCode.PlayerGetTempData](body: { dataName: string }) {
    if (body.dataName === TEMP_DATA_KEY.COLOURED_GLAZE_NEW) run('colouredGlazeCtrl.setColouredGlazeNewState', body);
    if (body.dataName === TEMP_DATA_KEY.INVEST_GIFT) run('investCtrlFn.checkGift');
  },

  // The key has the form name#id: "Foo#12" runs the followers of the saved key "Foo", and `runAll`
  // hands "12" only to controllers that handle several activities. Without a "#", the id is
  // undefined.
  [CmdCode.PlayerAppendInfoSave](key: string) {
    if (key.includes('ZeroBuy')) run('zeroBuyCtrl.checkTabState');
    const [name, id] = key.split('#');
    runAll(followers(savedKey(name)), id);
  },

  [NotifyName.ActivityRemove](body?: { activityId?: string; activityType?: CmdEnumActivityType }) {
    const { activityId, activityType } = body ?? {};
    if (activityId && activityType) follow(activityEnd(activityType), activityId);
  },

  // One message can name several shops. The set makes an operation that follows two of them run
  // once, not twice.
  [CmdCode.ShopInfo](shops: readonly eShopId[]) {
    for (const operation of new Set(shops.flatMap((id) => followers(shopNews(id))))) run(operation);
  },

  [CmdCode.TalentLevelUp]: onTalentLevel,
  [CmdCode.TalentAureoleLevelUp]: onTalentLevel,
  [CmdCode.TalentBookLevelUp]: onTalentBook,
  [CmdCode.TalentStarUp]: onTalentBook,
  [CmdCode.TalentActiveBc]: onTalentBook,

  [NotifyName.BadgeTime]: (operation: Operation) => run(operation),

  // The only reader here that uses its second argument: the path arrives there, beside the body.
  [NotifyName.CheckRPToggle]: (show: boolean, path?: string) => run('RPCommonCtrl.checkRPToggle', show, path),
};

function onServerBadges({ redPoints }: { redPoints: readonly CmdRedPointVO[] }) {
  for (const record of redPoints) follow(serverBadge(record.type), record);
}

/**
 * Unlike `runAll`, this passes the content to every follower, and it doesn't run the clothing
 * rerun's check afterwards.
 */
function follow(news: string, content: unknown) {
  for (const operation of followers(news)) run(operation, content);
}

/**
 * The message is a tuple, of which only the order counts. A missing or zero order checks nothing.
 */
function onTalentLevel([, order]: [talentId: number, order?: number]) {
  if (order && TalentAureoleRefMgr.it.inAureoleOrder(order)) run('talentCtrlFn.checkTalentAureole');
}

function onTalentBook(talentId: number) {
  run('talentCtrlFn.checkBookRedPoint', talentId);
}
