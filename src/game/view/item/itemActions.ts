/** Actions of the buttons in the dialog about an item. The effect of an item decides what happens when it is used. */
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

/** Uses an item. Returns true if the dialog about the item should close. */
type Action = (item: ItemVO, count: number, click: PointerEvent) => boolean;

function use({ itemRefId }: ItemVO, count: number) {
  // If the request fails, the player sees an error message, and keeps the item.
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

/** Opens the feature where the item is used. This is the default for effects that `actions` doesn't contain. */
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

/** Opens the dialog where the player sells the item or takes it apart. */
export function sell(item: ItemVO, click: PointerEvent) {
  if (item.getItemConfig()?.saleType === eITEM_SHOW_SALE_TYPE.direct)
    ViewMgr.it.pushFrom(click.target, 'ItemUseDialog', [item, eUSE_DECOMPOSE.decompose]);
  else if (OpenMgr.checkTipsOpen(eFnId.bagFormationDecompose, click))
    ViewMgr.it.pushFrom(click.target, 'ItemCloseBranchDialog', [item, 0]);
}

/** Returns a message if the player can't donate to the guild now, otherwise an empty text. */
function guildRefusal() {
  if (!(GlobalData.player.guildId > 0)) return Lang.p496;
  const guild = GuildProxy.re.guildInfoData;
  if (!guild || guild.isConstruct) return '';
  const level = GuildLevelRefMgr.it.getGuildLevelRefById(guild.baseInfo?.level ?? 0);
  return level && guild.constructPeopleNum >= level.dailyGuildPeopleLimit ? Lang.p497 : '';
}
