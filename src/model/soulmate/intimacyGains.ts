/**
 * Tells players that the intimacy with a soulmate has risen. Outside the soulmate's screens, a dialog lists all gains.
 */
import { REQ } from '../../core/defs/classes';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import type { CmdSoulmateIntimacyInfoBC } from '../../gen/proto/soulmate_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';

interface Floating {
  setData(soulmateRefId: number, gain: number): void;
}

/**
 * Screens where players give presents. While one of them is on top, the dialog that lists all intimacy gains doesn't
 * open.
 */
const GIFT_SCREENS = ['SoulmatePlayerMainDialog', 'SoulmateGiftgivingDialog', 'SoulmateUseItemDialog'];

const LIST = 'SoulmateIntimateGetTipDialog';

/** Content of the dialog that lists all intimacy gains: each soulmate, and by how much the intimacy has risen. */
export const intimacyGains: [soulmateRefId: number, gain: number][] = [];

/** Shows by how much the intimacy with a soulmate has risen. Returns false if there is nothing to show. */
export function showCloser(news: CmdSoulmateIntimacyInfoBC, known: { level: number; intimacy: number }) {
  const { soulmateRefId, intimacy, operationId } = news;
  const gain = Number(intimacy?.intimacy ?? 0) - known.intimacy;
  const bind = (name: string) => operationId && BeMgr.it.bindView(name, BeTransVO.createById(operationId));
  if (!GIFT_SCREENS.includes(ViewMgr.it.getTop()?.getMediatorName() ?? '')) {
    intimacyGains.push([soulmateRefId, gain]);
    EventCenter.event(NotifyName.SOULMATE_INTIMATE_LIST);
    bind(LIST);
    // The queue waits for the end of a story scene before it opens the dialog.
    if (!DialogViewManager.ins().isDialogInWaiting([LIST])) DialogViewManager.ins().push(LIST);
  } else if (intimacy?.level !== known.level) {
    bind('SoulmateIntimacyUpDialog');
    ViewMgr.it.pushByName('SoulmateIntimacyUpDialog', news);
  } else if (gain) {
    const Item = REQ('SoulmateIntimatePzItem') as (new () => Floating) | undefined;
    if (Item) new Item().setData(soulmateRefId, gain);
  } else {
    return false;
  }
  return true;
}
