/** The news whose content decides which badges follow. */
import { eShopId } from '../../../../core/defs/eShopId';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { TEMP_DATA_KEY } from '../../../../core/defs/TEMP_DATA_KEY';
import { callByName } from '../../../../framework/callByName';
import type { CmdRedPointVO } from '../../../../gen/proto/redPoint_pb';
import { CommonName } from '../../../../model/common/CommonName';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdEnumActivityType, CmdRedPointType } from '../../../../runtime/net/protocol/enums';
import { type Operation, run, runAll } from './badgeOperations';

type Reader = (body: any, type?: string) => unknown;

/** Whom the server's own badges concern. */
const serverBadges: Partial<Record<number, Operation>> = {
  [CmdRedPointType.PuckyRed]: 'puckyCtrl.checkFromServer',
  [CmdRedPointType.CyclicityActivityRed]: 'cyclicityActivityCtrl.checkFromServer',
  [CmdRedPointType.GlazedPagodaRed]: 'glazedPagodaCtrl.checkFromServer',
  [CmdRedPointType.DyRechargeEgg]: 'rechargeEggCtrl.checkFromServer',
  [CmdRedPointType.LimitLotteryRed]: 'limitLotteryCtrl.checkFromServer',
  [CmdRedPointType.SevenDayActivityRed]: 'sevenDayActivityCtrl.checkFromServer',
};

/** By the saved key, without what follows its "#". */
const savedKeys = new Map<string, Operation>(
  Object.entries({
    [CommonName.SoulmateMH]: 'soulmateCtrl.soulmateSamsungChallenge',
    [CommonName.CollectWord]: 'RPCollectWordCtrl.throttleEveryDay',
    [CommonName.PetLottery]: 'petCtrl.updatePetTicket',
    [CommonName.TalentRecruit1]: 'talentRecruitCtrl.throttle',
    [CommonName.TalentRecruit2]: 'talentRecruitCtrl.throttle',
    [CommonName.WishTree1]: 'RPWishTreeCtrl.throttleWishTree',
    [CommonName.WishTree2]: 'RPWishTreeCtrl.throttleWishTree',
    [CommonName.WishCardShop]: 'RPWishTreeCtrl.throttleWishChange',
    [CommonName.ArenaReport]: 'arenaCtrl.checkReport',
    [CommonName.GuildFeastVote]: 'RPGuildFeastCtrl.redApplyVote',
    [CommonName.WxSubscribe]: 'wxSubscribeCtrl.throttle',
    [CommonName.WxAddApplets]: 'wxSubscribeCtrl.throttle',
    [CommonName.WxAddDesktop]: 'wxSubscribeCtrl.throttle',
    [CommonName.WxBindPhone]: 'wxBindPhoneCtrl.throttle',
    [CommonName.EggMachine]: 'RPEggMachineCtrl.throttle',
    [CommonName.VipCustomerShow]: 'vipCustomerCtrl.throttle',
    [CommonName.Cornucopia]: 'cornucopiaCtrl.throttle',
  }),
);

const removedActivities: Partial<Record<number, Operation>> = {
  [CmdEnumActivityType.RankActivity]: 'dyRankActivityCtrl.removeActivityRp',
  [CmdEnumActivityType.kfRankActivity]: 'kfChallengeRankCtrl.removeKfChallengeRp',
  [CmdEnumActivityType.kfGuildRankActivity]: 'kfChallengeRankCtrl.removeKfGuildChallengeRp',
};

const refreshedShops: [shops: eShopId[], operation: Operation][] = [
  [
    [eShopId.SoulmateMeetShop1, eShopId.SoulmateMeetShop2, eShopId.SoulmateMeetShop3, eShopId.SoulmateMeetShop4],
    'soulmateCtrl.soulmateMeetShop',
  ],
  [[eShopId.soulmateShop], 'soulmateCtrl.soulmateMHShop'],
  [[eShopId.buildingStarShop], 'buildingNewStarCtrl.throttleShop'],
];

export const newsReaders: Record<string, Reader> = {
  [CmdCode.RedPointList]: onServerBadges,
  [CmdCode.RedPointChangeBc]: onServerBadges,

  [CmdCode.PlayerGetTempData](body: { dataName: string }) {
    if (body.dataName === TEMP_DATA_KEY.COLOURED_GLAZE_NEW) run('colouredGlazeCtrl.setColouredGlazeNewState', body);
    if (body.dataName === TEMP_DATA_KEY.INVEST_GIFT) run('investCtrlFn.checkGift');
  },

  [CmdCode.PlayerAppendInfoSave](key: string) {
    if (key.includes('ZeroBuy')) run('zeroBuyCtrl.checkTabState');
    const [name, id] = key.split('#');
    const operation = savedKeys.get(name);
    if (operation) runAll([operation], id);
  },

  [NotifyName.ActivityRemove](body?: { activityId?: string; activityType?: CmdEnumActivityType }) {
    const { activityId, activityType } = body ?? {};
    const operation = activityId && activityType && removedActivities[activityType];
    if (operation) run(operation, activityId);
  },

  [CmdCode.ShopInfo](shops: readonly eShopId[]) {
    for (const [watched, operation] of refreshedShops) if (shops.some((id) => watched.includes(id))) run(operation);
  },

  [CmdCode.TalentLevelUp]: onTalentLevel,
  [CmdCode.TalentAureoleLevelUp]: onTalentLevel,
  [CmdCode.TalentBookLevelUp]: onTalentBook,
  [CmdCode.TalentStarUp]: onTalentBook,
  [CmdCode.TalentActiveBc]: onTalentBook,

  [NotifyName.CheckRPToggle]: (show: boolean, path?: string) => run('RPCommonCtrl.checkRPToggle', show, path),
};

function onServerBadges({ redPoints }: { redPoints: readonly CmdRedPointVO[] }) {
  for (const record of redPoints) {
    const operation = serverBadges[record.type];
    if (operation) run(operation, record);
  }
}

function onTalentLevel([, order]: [talentId: number, order?: number]) {
  if (order && callByName('TalentAureoleRefMgr', 'inAureoleOrder', order)) run('talentCtrlFn.checkTalentAureole');
}

function onTalentBook(talentId: number) {
  run('talentCtrlFn.checkBookRedPoint', talentId);
}
