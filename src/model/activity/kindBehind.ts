/** Which kind of activity a function's icon in the main city stands for. */
import { eFnId } from '../../core/defs/eFnId';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';

/**
 * Both ends are included, hence the `+ 1`: `through(5, 8)` makes a list of length 4 and adds the
 * indexes 0 to 3 to 5, which gives 5, 6, 7, 8. If `to` is less than `from`, the list is empty and
 * no error is thrown. Ids between the ends are counted, not looked up in `eFnId`, so a function
 * whose id lies inside a range joins that table even if nobody names it here. In `kindBehind` the
 * range comes last and would replace an earlier entry with the same id. This constant must stay
 * above the tables, which call it while the module loads.
 */
const through = (from: number, to: number): number[] =>
  Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** One activity at a time runs for these. */
export const kindBehind: ReadonlyMap<number, CmdEnumActivityType> = new Map([
  [eFnId.CLOTHING_ACTIVITY1, CmdEnumActivityType.ClothingActivity],
  [eFnId.Questionnaire, CmdEnumActivityType.Question],
  [eFnId.rechargeEgg, CmdEnumActivityType.rechargeEgg],
  [eFnId.DyCumulativeCharge, CmdEnumActivityType.DyCumulativeCharge],
  [eFnId.CyclicityActivity, CmdEnumActivityType.CyclicityActivity],
  [eFnId.guildBargain, CmdEnumActivityType.guildBargain],
  [eFnId.DiamondConsume, CmdEnumActivityType.DiamondConsume],
  [eFnId.LimitBene, CmdEnumActivityType.LimitBenefits],
  [eFnId.ForwardRank, CmdEnumActivityType.ForwardRank],
  [eFnId.DynamicTreasure, CmdEnumActivityType.Treasure],
  [eFnId.limitActivity, CmdEnumActivityType.DyLimitRewardActivity],
  [eFnId.BuildingStar, CmdEnumActivityType.buildingStar],
  [eFnId.Feast, CmdEnumActivityType.reception],
  [eFnId.DressSale, CmdEnumActivityType.GarmentShop],
  [eFnId.PayPuzzle, CmdEnumActivityType.PayPuzzle],
  [eFnId.guildMass, CmdEnumActivityType.DyGuildName],
  [eFnId.CollectWord, CmdEnumActivityType.CollectWord],
  [eFnId.EncoreActivity, CmdEnumActivityType.EncoreActivity],
  [eFnId.NormalClothing, CmdEnumActivityType.normalClothing],
  ...through(eFnId.CurrentClothing1, eFnId.CurrentClothing8).map(
    (id) => [id, CmdEnumActivityType.normalClothing] as const,
  ),
]);

/** Several run at once for these: the icon tells which it means. */
export const sharedFunctions: ReadonlySet<number> = new Set([
  eFnId.kfLimitRank1,
  eFnId.kfLimitRank2,
  eFnId.kfLimitQingBao,
  eFnId.kfLimitShihui,
  eFnId.kfLimitHeSuan,
  ...through(eFnId.limitTimeConsume1, eFnId.limitTimeConsume4),
  eFnId.limitTimeConsume5,
  eFnId.dyLimitBuyGift,
  ...through(eFnId.dyLimitBuyGift3680, eFnId.dyLimitBuyGift3689),
  eFnId.dyOneYuanBuy,
  eFnId.Shzf,
  eFnId.LuckyTurn,
  eFnId.LuckyTurn159,
  eFnId.FurnitureLottery,
  eFnId.ZhouTian,
  eFnId.LuckyDraw,
  eFnId.SkyGift,
  eFnId.BigGift,
  ...through(eFnId.BigGift1, eFnId.BigGift158),
]);

/** Their own settings name the function. */
export const observatories: ReadonlySet<number> = new Set([
  eFnId.Observatory1,
  ...through(eFnId.Observatory2, eFnId.Observatory12),
]);
