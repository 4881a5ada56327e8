/** What the buttons of an item's dialog do: each kind of item is used in its own way. */
import { eEFFECT_TYPE } from '../../../core/defs/eEFFECT_TYPE';
import { eFnId } from '../../../core/defs/eFnId';
import { eITEM_SHOW_SALE_TYPE } from '../../../core/defs/eITEM_SHOW_SALE_TYPE';
import { eUSE_DECOMPOSE } from '../../../core/defs/eUSE_DECOMPOSE';
import { eUSE_TYPE } from '../../../core/defs/eUSE_TYPE';
import { Lang } from '../../../core/text/Lang';
import type { PointerEvent } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GuildLevelRefMgr } from '../../../model/guild/config/GuildLevelRefMgr';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import type { ItemVO } from '../../../model/item/ItemVO';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { GlobalData } from '../../../model/player/GlobalData';

/** True when nothing is left to do in the item's dialog. */
type Action = (item: ItemVO, count: number, click: PointerEvent) => boolean;

function use({ itemRefId }: ItemVO, count: number) {
  // A refusal has been told, and the item is still there.
  ItemProxy.re.sendItemUse(itemRefId, count);
  return false;
}

const actions: Partial<Record<eEFFECT_TYPE, Action>> = {
  [eEFFECT_TYPE.hourMake]: use,
  [eEFFECT_TYPE.treasure]: use,
  [eEFFECT_TYPE.IndustryRecruitment]: use,
  [eEFFECT_TYPE.PayCard]: use,
  [eEFFECT_TYPE.PayCard1]: use,
  [eEFFECT_TYPE.guildExp](item, count) {
    const refusal = guildRefusal();
    if (refusal) UIHelper.showTips(refusal);
    else use(item, count);
    return false;
  },
  [eEFFECT_TYPE.chuyouquan](item, _) {
    use(item, 1);
    return true;
  },
  [eEFFECT_TYPE.optionalTreasure]({ itemRefId }, _, click) {
    ViewMgr.it.pushFrom(click.target, 'ItemChooseGiftDialog', [itemRefId]);
    return true;
  },
  [eEFFECT_TYPE.training]({ itemRefId }) {
    ViewMgr.it.pushByName('TalentTrainingUseItemDialog', [itemRefId]);
    return false;
  },
};

/** All others are used where they belong. */
const jump: Action = (item, _, click) => {
  const way = item.getItemConfig()?.effect;
  if (way) GetWayMgr.it.pushMediatorOfId(way, 'ItemInfoDialog', click, item.itemRefId);
  else UIHelper.showTips(Lang.p498);
  return false;
};

export function useItem(item: ItemVO, count: number, click: PointerEvent): boolean {
  const row = item.getItemConfig();
  if (row?.useType !== eUSE_TYPE.directUse && row?.useType !== eUSE_TYPE.getItemUse) return false;
  return (actions[row.effectType as eEFFECT_TYPE] ?? jump)(item, count, click);
}

/** For money at once, or taken apart after a look at what that gives. */
export function sell(item: ItemVO, click: PointerEvent) {
  if (item.getItemConfig()?.saleType === eITEM_SHOW_SALE_TYPE.direct)
    ViewMgr.it.pushFrom(click.target, 'ItemUseDialog', [item, eUSE_DECOMPOSE.decompose]);
  else if (OpenMgr.checkTipsOpen(eFnId.bagFormationDecompose, click))
    ViewMgr.it.pushFrom(click.target, 'ItemCloseBranchDialog', [item, 0]);
}

/** Why nothing can be given to the guild now. */
function guildRefusal() {
  if (!(GlobalData.player.guildId > 0)) return Lang.p496;
  const guild = GuildProxy.re.guildInfoData;
  if (!guild || guild.isConstruct) return '';
  const level = GuildLevelRefMgr.it.getGuildLevelRefById(guild.baseInfo?.level ?? 0);
  return level && guild.constructPeopleNum >= level.dailyGuildPeopleLimit ? Lang.p497 : '';
}
