/** Shows a button to invite a player as partner for a product, or the time until the sent invitation expires. */
import { elistType } from '../../../../core/defs/elistType';
import { Lang } from '../../../../core/text/Lang';
import type { Label, Node } from '../../../../engine';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { countDown, stopCountDown } from '../../common/countDown';

interface InvitationControls {
  btnInvitation: Node;
  btnCancel: Node;
  lblTime: Label;
  /** Visible only while the invitation is valid. */
  box?: Node;
}

export function showInvitation(view: InvitationControls, projectId: number, playerId: number) {
  const invited = InvestmentProxy.re
    .getInvestmentInfoVO(projectId)
    ?.endingInfo.Infos.find((one) => one.playerId === playerId);
  const show = (stands: boolean) => {
    view.btnCancel.visible = stands;
    view.btnInvitation.visible = !stands;
    if (view.box) view.box.visible = stands;
  };
  const free = () => {
    view.lblTime.text = '';
    show(false);
  };
  stopCountDown(view.lblTime);
  show(true);
  if (invited) countDown(view.lblTime, invited.nextSendToPlayerTime, free);
  else free();
}

/** Invites a player as partner for a product, and shows a message when the server has sent the invitation. */
export async function sendInvitation(projectId: number, playerId: number) {
  await InvestmentProxy.re.send1658(elistType.Friend, projectId, playerId);
  UIHelper.showTips(Lang.p17);
}
