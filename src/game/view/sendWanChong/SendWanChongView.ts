/** Screen where the player claims pet eggs (万宠相送) at certain levels. It also shows how many eggs are left to claim. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { SendWanChongViewUI } from '../../../gen/ui/ui/sendWanChong/SendWanChongViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GlobalData } from '../../../model/player/GlobalData';
import { SendWanChongProxy } from '../../../model/sendWanChong/SendWanChongProxy';
import { type SendWanChongRef, SendWanChongRefMgr } from '../../../model/sendWanChong/SendWanChongRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SendWanChongItem } from './item/SendWanChongItem';

export class SendWanChongView extends BaseMediator<SendWanChongViewUI> {
  static override readonly NAME = 'SendWanChongView';
  static override readonly fnId = eFnId.SendWanChong;
  override readonly layout = SendWanChongViewUI;

  protected override _isEventSwitch = true;

  override onInitUI() {
    this.refresh();
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.SendWanChongReward], () => this.refresh());

  private refresh() {
    const { lbLevel, lbLeft, list } = this.view;
    const { it } = SendWanChongRefMgr;
    const left = it.getTotalRewardNum() - SendWanChongProxy.re.getCurTotalRewardNum();
    lbLevel.text = String(GlobalData.player.level);
    lbLeft.text = StringUtil.format(Lang.x205, left);
    const rows = [...it.getSendWanChongRefs()].sort((a, b) => groupOf(a) - groupOf(b));
    GameUtil.setList(list, rows, SendWanChongItem);
  }
}

/** Returns the sort key of a gift: gifts that can be claimed come first, claimed ones last. */
function groupOf(row: SendWanChongRef) {
  const { re } = SendWanChongProxy;
  if (re.isClaimed(row)) return 3;
  return re.canClaim(row) ? 1 : 2;
}
