/** Closes dialogs of the guild war (商会争锋) that send a team to a free location, if another player comes first. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { escapeMarkup } from '../../../engine';
import type { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { GlobalData } from '../../../model/player/GlobalData';

/** If another player holds the location, closes the dialog and offers to attack them. */
export function leaveIfTaken(dialog: BaseMediator, pointRefId: number) {
  const point = InvestProxy.re.getPointInfoVO(pointRefId);
  if (!point?.playerInfo || point.playerInfo.playerId === GlobalData.player.playerId) return;
  dialog.destroy();
  const names = [point.getCityPointName(), escapeMarkup(point.playerInfo.playerName)];
  UIHelper.showGameTipsDialog({
    content: StringUtil.format(Lang.m148, ...names),
    btnConfirmTitle: Lang.m149,
    hideClose: true,
    confirmCallback: () => ViewMgr.it.pushByName('InvestRepel', point),
  });
}
