/** Dialog with the daily rewards that the player missed (奖励找回), sorted by feature. One button claims all of them. */
import { eFnId } from '../../../core/defs/eFnId';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { RewardRecoveryDialogUI } from '../../../gen/ui/ui/rewardRecovery/RewardRecoveryDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { RewardRecoveryProxy } from '../../../model/rewardRecovery/RewardRecoveryProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { RewardRecoveryItem } from './RewardRecoveryItem';

/** Height of the dialog without its list, in layout pixels. */
const FRAME = 224;
/** Greatest height of the list, in layout pixels. */
const MOST_HEIGHT = 700;

/**
 * Opening the dialog requests the list of missed rewards, and nothing is drawn until the reply
 * comes in. Each RetrieveInfo message then rebuilds the rows from the proxy and resizes the
 * dialog, while RetrieveGet, which follows a claim, closes it. The dialog keeps no copy of the
 * data: the proxy holds it, and the methods here only read it or send requests.
 */
export class RewardRecoveryDialog extends BaseMediator<RewardRecoveryDialogUI> {
  static override readonly NAME = 'RewardRecoveryDialog';
  static override readonly fnId = eFnId.rewardRecovery;
  override readonly layout = RewardRecoveryDialogUI;

  override onInitUI() {
    const { btnHelp, btnGet } = this.view;
    btnHelp.on(NodeEvent.Tap, this, this.openHelp);
    btnGet.on(NodeEvent.Tap, this, this.recover);
    RewardRecoveryProxy.re.sendRewardRecoveryInfo();
  }

  override get awaitsContent() {
    return !this.view.panel.contentEnd;
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.RetrieveGet]: () => this.destroy(),
    [CmdCode.RetrieveInfo]: () => this.refresh(),
  };

  private refresh() {
    const { re } = RewardRecoveryProxy;
    const { panel, lbDays, btnGet } = this.view;
    RPMgr.setNode(btnGet, re.redPointPath);
    lbDays.text = StringUtil.format(Lang.z9, re.days);
    // The rows are built anew on every RetrieveInfo, so the old ones have to go first. Otherwise a
    // second message would put new rows on top of them.
    panel.destroyChildren();
    let y = 0;
    for (const record of re.listReward) {
      const row = panel.addChild(new RewardRecoveryItem());
      // The row sets its own height from its number of rewards, so this must run before the height
      // is added to y. With 9 rewards it needs 3 lines of 4 and grows by 2 * 136 = 272 pixels.
      row.setData(record);
      row.y = y;
      y += row.height;
    }
    // The dialog grows with its rows up to a limit. Rows of 500 pixels give 224 + 500 = 724, and
    // rows of 900 pixels are capped to 224 + 700 = 924.
    this.view.height = FRAME + Math.min(y, MOST_HEIGHT);
  }

  private openHelp({ target }: PointerEvent) {
    BeMgr.it.bindView('CommonHelpDialog', BeTransVO.create(target));
    UIHelper.showSysDescView(eSysType.rewardRecovery);
  }

  private recover() {
    RewardRecoveryProxy.re.sendRewardRecoveryGet();
  }
}
