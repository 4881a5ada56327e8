/**
 * Shared code of the screens where players visit famous people, called talents (君山会): visits left, intimacy levels and
 * portraits.
 */
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import type { CmdGlobalTalentVO } from '../../../gen/proto/globalTalent_pb';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GlobalTalentLevelRefMgr } from '../../../model/globalTalent/config/GlobalTalentLevelRefMgr';
import { GlobalTalentProxy } from '../../../model/globalTalent/GlobalTalentProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import type { TitleResInfoItem } from '../common/item/TitleResInfoItem';

export const levelOf = (talent: CmdGlobalTalentVO | null | undefined) => talent?.levelVO?.level ?? 1;

export const levelRowOf = (talentRefId: number, level: number) =>
  GlobalTalentLevelRefMgr.it.getGlobalTalentLevelRefById(level, talentRefId);

export const visitsLeft = (talent: CmdGlobalTalentVO | null | undefined) => talent?.giftVO?.giftCount ?? 0;

/** Returns a text with the visits left today and the daily limit. */
export function countText(talent: CmdGlobalTalentVO) {
  const limit = levelRowOf(talent.refId, levelOf(talent))?.strengthLimit ?? 0;
  return StringUtil.format(Lang.w3, visitsLeft(talent), limit);
}

/** Returns true if the player can claim the reward of an intimacy level that they have reached. */
export function hasReward(talent: CmdGlobalTalentVO) {
  const levels = GlobalTalentLevelRefMgr.it.getRefs().filter(({ talentRefId }) => talentRefId === talent.refId);
  const isLeft = (level: number) => level > 1 && level <= levelOf(talent) && !talent.rewardLevels.includes(level);
  return levels.some(({ refId }) => isLeft(refId));
}

export function showHost(cell: { imgPainting: Image; imgFrame: Image; lbName: Label }, talentRefId: number) {
  const row = TalentRefMgr.it.getTalentRefById(talentRefId);
  cell.imgPainting.skin = PathUtil.getPaintingLargeBg(row, false);
  cell.imgFrame.skin = PathUtil.getGlobalTalentBg(row?.order ?? 1);
  cell.lbName.text = row?.name ?? '';
}

/**
 * Visits a famous person. Each visit uses up a postcard. Calls `noneLeft` if no visits are left today, and offers
 * postcards if the player has none.
 */
export function visit(talentRefId: number, click: PointerEvent, noneLeft: () => void) {
  const proxy = GlobalTalentProxy.re;
  if (!visitsLeft(proxy.getTalent(talentRefId))) return noneLeft();
  if (!ItemProxy.re.getCount(eItem.POSTCARD)) return proxy.openPostcards(click);
  proxy.sendGlobalTalentGift(talentRefId);
}

export const tellNoneLeft = () => UIHelper.showTips(Lang.p431);

export function toggleFocus(talentRefId: number) {
  const focus = !GlobalTalentProxy.re.getTalent(talentRefId)?.focus;
  GlobalTalentProxy.re.sendGlobalTalentFocus(talentRefId, focus);
}

/** Shows how many postcards and diamonds the player has, and connects the buttons for buying postcards and for help. */
export function showMoney(view: {
  viewRes1: TitleResInfoItem;
  viewRes2: TitleResInfoItem;
  btnAdd?: Node;
  btnRemark?: Node;
}) {
  view.viewRes1.dataSource = eItem.POSTCARD;
  view.viewRes2.dataSource = eItem.DIAMONDS;
  view.btnAdd?.on(NodeEvent.Tap, view, (click: PointerEvent) => GlobalTalentProxy.re.btnBuyClickHandler(click));
  view.btnRemark?.on(NodeEvent.Tap, view, () => UIHelper.showSysDescView(eSysType.globalTalent));
}
