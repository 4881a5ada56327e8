/** Which badges follow a change of items: by the item, by its kind, and by the tables in which it is a cost. */
import { ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import { eFUNCTION_TYPE } from '../../../../core/defs/eFUNCTION_TYPE';
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../../core/defs/eItem';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { callByName } from '../../../../framework/callByName';
import { EventCenter } from '../../../../framework/EventCenter';
import { badgeControllers } from '../../../../redpoint/badgeControllers';
import { CmdItemType } from '../../../../runtime/net/protocol/enums';
import { nameOf, type Operation, run, runAll } from './badgeOperations';

/** The part of an item's stack that matters here. */
interface Stack {
  itemRefId: number;
  itemType: CmdItemType;
  functionType: eFUNCTION_TYPE;
}

/** What the points of the zodiac board cost. */
const ZODIAC_ITEMS = [200125, 200126];
const byItem: [items: eItem[], operations: Operation[]][] = [
  [[eItem.PetInjectCost], ['RPTalentPetCtrl.throttleInject']],
  [[eItem.PetExp], ['RPTalentPetCtrl.throttleUpgrade']],
  [[eItem.BargainNum], ['RPBargainCtrl.throttle']],
  [[eItem.HOUSE_CONTRACT], ['arenaCtrl.throttle']],
  [[eItem.OLD_CITY_ITEM2], ['buildingCtrl.checkBuildExtensionRP']],
  [[eItem.ZhaoMuQuan, eItem.FriendNum], ['talentRecruitCtrl.throttle']],
  [[eItem.GUILD_CONTRIBUTION], ['guildCtrlFn.showTechnology']],
  [[eItem.RefitItem], ['RPVehicleCtrl.throttleRefit']],
  [[eItem.EPIGRAPH], ['RPVehicleCtrl.throttleEpigraph', 'RPVehicleCtrl.throttleEcho']],
  [[eItem.ALUMINIUM], ['RPVehicleCtrl.throttleEnhance']],
  [
    [eItem.DOLLAR],
    ['buildingCtrl.checkBuildPeopleEnough', 'RPVehicleCtrl.throttleProduce', 'normalClothingCtrl.throttle'],
  ],
  [
    [eItem.WISH_CARD, eItem.WISH_TREE_COIN, eItem.WISH_DIAMOND_COIN],
    ['RPWishTreeCtrl.throttleWishTree', 'RPWishTreeCtrl.throttleWishChange'],
  ],
  [[eItem.POSTCARD], ['globalTalentCtrl.throttle']],
  [[eItem.SILK_ROAD_COIN2], ['SilkRoadCtrl.throttle']],
  [[eItem.ObservatoryTicket], ['RPObservatoryCtrl.throttleSeekAll']],
  [[eItem.DressSaleCost], ['RPDressSaleCtrl.throttle']],
  [[eItem.BiTong, eItem.ZhangPu, eItem.Miji, eItem.BaoDian], ['talentCtrlFn.checkSkillRedPoint']],
  [ZODIAC_ITEMS, ['talentCtrlFn.checkZodiacRedPoint']],
  [[eItem.THE_KEY_OF_MIND], ['soulmateCtrl.soulmateMeetRedPoint']],
  [[eItem.MemoryHourglass], ['soulmateCtrl.soulmateMeetRedPoint', 'soulmateCtrl.soulmateMeetShop']],
  [[eItem.PHYSICAL], ['soulmateCtrl.soulmateSamsungChallenge']],
  [[eItem.AUDITION_NUM], ['buildingNewStarCtrl.throttleAuditionPk']],
  [[eItem.ZI_MING], ['buildingNewStarCtrl.throttleCoffeetable']],
  [[eItem.FlopCost], ['flopCtrl.throttle']],
  [
    [eItem.FurnitureLotteryItem1, eItem.FurnitureLotteryItem2, eItem.FurnitureLotteryItem3],
    ['furnitureLotteryCtrl.checkRedPoint'],
  ],
  [[eItem.EDGE], ['soulmateCtrl.soulmateYyDd']],
  [[eItem.CLOTH_LEVEL_ITEM1, eItem.CLOTH_LEVEL_ITEM2], ['dressCtrl.throttle']],
  [[eItem.PET_TICKET], ['petCtrl.updatePetTicket']],
  [[eItem.INJECTION_NUM], ['investmentRPCtr.getCheckInvestCount']],
  [[eItem.BigFour1, eItem.BigFour2], ['bigFourCtrl.throttle']],
  [[eItem.DAILY_POINT, eItem.ACHIEVEMENT_POINT], ['taskCtrlFn.throttle']],
  [[eItem.DIAMONDS], ['vipCtrl.throttle']],
  [[eItem.GUILD_TRIAL_CHALLENGE], ['guildCtrlFn.checkTrial']],
  [[eItem.STALL_STRENGTH], ['RPStallCtrl.throttle']],
];
/** What the talents' fixed shop takes. */
const SHOP_ITEMS = [eItem.item200003, eItem.item200004, eItem.item200005];

const byKind: Partial<Record<CmdItemType, Operation[]>> = {
  [CmdItemType.pet]: ['RPTalentPetCtrl.throttleBattle', 'RPTalentPetCtrl.throttleBreak'],
  [CmdItemType.talentReward]: ['buildingCtrl.checkBuildAppointment'],
  [CmdItemType.vehicle]: ['RPVehicleCtrl.throttleBattle'],
  [CmdItemType.clothing]: ['soulmateCtrl.soulmateMHShop', 'buildingNewStarCtrl.throttleShop'],
  [CmdItemType.bell]: ['buildingCtrl.checkLuckyCat'],
  [CmdItemType.observatoryStar]: ['RPObservatoryCtrl.throttleEasyPassAll'],
  [CmdItemType.soulmateClothing]: ['soulmateCtrl.soulmateClothing'],
  [CmdItemType.soulmateCard]: ['soulmateCtrl.soulmateMeetRedPoint'],
  [CmdItemType.workshopDrawing]: ['RPDesignWorkshopCtrl.throttle'],
  [CmdItemType.dyActivityItem]: ['RPCollectWordCtrl.throttleExchangeAll'],
};

const byFunction: Partial<Record<eFUNCTION_TYPE, Operation[]>> = {
  [eFUNCTION_TYPE.DesignWorkshop]: ['RPDesignWorkshopCtrl.throttle'],
  [eFUNCTION_TYPE.GuildInvestBuild]: ['investCtrlFn.checkBuilding'],
  [eFUNCTION_TYPE.Feast]: ['RPGuildFeastCtrl.redGuildFeastDonate'],
};

/** A table of a feature in which items are named: who gives its rows, the columns, and the badges that follow. */
type Watch = [accessor: string, rows: string, columns: string[], operation: Operation];

const costsOfOne: Watch[] = [
  ['TempleRefMgr', 'getRefs', ['consumeResources'], 'RPTempleCtrl.checkTemple'],
  ['ManorRefMgr', 'getFormulaRefs', ['unlockCost'], 'manorCtrl.chechMake'],
];
const soulmateCosts: Watch[] = [
  ['SoulmateRefMgr', 'getAllRefs', ['skillBaseCost'], 'soulmateCtrl.soulmateSkill'],
  ['SoulmateGiftRefMgr', 'getAllRefs', ['refId'], 'soulmateCtrl.soulmateGift'],
];
const recipes: Watch[] = [
  ['ItemComposeRefMgr', 'getItemComposeRefByShow', ['targetGoods', 'consumeGoods'], 'RPBagCtrl.throttle'],
];

const PROFICIENCY: Operation = 'talentCtrlFn.checkTalentProficiencyRP';
/** What gives the items that matter for a badge of the talents, and what checks it. */
const talentItems: [items: Operation, check: Operation][] = [
  ['talentCtrlFn.getLevelUpItemRefIds', 'talentCtrlFn.checkTalentLevelUpRP'],
  ['talentCtrlFn.getStarItemRefIds', 'talentCtrlFn.checkTalentStarRP'],
  ['talentCtrlFn.recruitItemRefIds', 'talentCtrlFn.checkTalentRecruitRP'],
  ['talentCtrlFn.getTrainingItemRefIds', 'talentCtrlFn.checkAllTraining'],
  ['talentCtrlFn.getAureoleItemRefIds', 'talentCtrlFn.checkTalentAureole'],
  ['talentCtrlFn.getProficiencyItemRefIds', PROFICIENCY],
];

export class ItemBadges {
  /** The items of each watched table, read when the first change comes. */
  private readonly watched = new Map<Watch, ReadonlySet<number>>();

  /** The stack of one item changed. */
  onItem({ itemRefId, itemType, functionType }: Stack) {
    for (const [items, operations] of byItem) if (items.includes(itemRefId)) runAll(operations);
    if (SHOP_ITEMS.includes(itemRefId)) run('shopCtrl.checkCanBuy', true);
    this.checkTables(costsOfOne, [itemRefId]);
    runAll(byKind[itemType]);
    runAll(byFunction[functionType]);
  }

  /** These items changed together. */
  onItems(ids: readonly number[]) {
    const types = ids.map((id) => ItemRefMgr.it.getItemRef(id)?.type);
    if (types.includes(eITEM_TYPE.soulmateCard)) EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.checkTables(soulmateCosts, ids);
    this.checkTalents(ids, types.includes(eITEM_TYPE.talentFragment));
    run('RPForwardRankCtrl.throttle');
    this.checkTables(recipes, ids);
  }

  private checkTalents(ids: readonly number[], hasFragment: boolean) {
    for (const [items, check] of talentItems) {
      const watched: readonly number[] = run(items) ?? [];
      if ((hasFragment && check === PROFICIENCY) || ids.some((id) => watched.includes(id))) run(check);
    }
  }

  private checkTables(watches: readonly Watch[], ids: readonly number[]) {
    for (const watch of watches) {
      const operation = watch[3];
      if (badgeControllers.has(nameOf(operation)) && ids.some((id) => this.itemsOf(watch).has(id))) run(operation);
    }
  }

  private itemsOf(watch: Watch) {
    const known = this.watched.get(watch);
    if (known) return known;
    const [accessor, rows, columns] = watch;
    const all = (callByName(accessor, rows) as Record<string, unknown>[] | undefined) ?? [];
    const items = new Set(all.flatMap((row) => columns.flatMap((column) => itemsIn(row[column]))));
    this.watched.set(watch, items);
    return items;
  }
}

/** An id, a list of ids, or the first entry of an item string. */
function itemsIn(value: unknown): number[] {
  if (typeof value !== 'string') return [value].flat().map(Number);
  return [Number(value.split(',')[0].split('_')[1])];
}
