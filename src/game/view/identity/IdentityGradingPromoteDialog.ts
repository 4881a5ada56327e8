/**
 * Dialog that appears when the player reaches a new merchant rank (身份), a step of their career. Shows the old and the
 * new bonuses, and the reward.
 */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Label, type Node, NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { IdentityGradingPromoteDialogUI } from '../../../gen/ui/ui/identity/IdentityGradingPromoteDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { IdentityUtil } from '../../../model/identity/IdentityUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { IdentityRankRewardItem } from './item/IdentityRankRewardItem';

/**
 * Compares two merchant ranks, given as the arguments from and to, and lists what changes between
 * them. The changes come ready-made from IdentityUtil, one row each, and the reward is read from
 * the rank config. A tap on the view destroys the dialog, and its closing is announced to the rest
 * of the game.
 */
declare global {
  interface ScreenArgs {
    IdentityGradingPromoteDialog: readonly [from: number, to: number];
  }
}

type Row = Node & { lblTitle: Label; lblCurrent: Label; lblNext: Label };

export class IdentityGradingPromoteDialog extends BaseMediator<IdentityGradingPromoteDialogUI> {
  static override readonly NAME = 'IdentityGradingPromoteDialog';
  static override readonly fnId = eFnId.player;
  override readonly layout = IdentityGradingPromoteDialogUI;

  override onInitUI() {
    const { view } = this;
    const [from, to] = this.getArgs<'IdentityGradingPromoteDialog'>();
    const ranks = PlayerIdentityRefMgr.it;
    // The title names the rank just reached. An unknown id gives an empty name instead of an
    // error.
    view.lblName.text = ranks.getPlayerIdentityRefById(to)?.name ?? '';
    const changes = IdentityUtil.getIdentityGradingPromoteCount(from, to);
    // Rows are matched to the changes by index, so the handler and the list must use the same
    // array.
    view.list.renderHandler = ({ lblTitle, lblCurrent, lblNext }: Row, index: number) => {
      lblTitle.text = changes[index].name;
      lblCurrent.text = changes[index].countOne;
      lblNext.text = changes[index].countTwo;
    };
    view.list.array = changes;
    // The reward belongs to the rank left behind: a rise from 3 to 4 shows the reward of rank 3.
    // IdentityPreView follows the same rule and marks a reward as received once the player is
    // above its rank.
    const rewards = ItemUtils.design2itemList(ranks.getPlayerIdentityRefById(from)?.reward ?? '');
    GameUtil.setListItemMiddle(view.listReward, rewards.length);
    GameUtil.setList(view.listReward, rewards, IdentityRankRewardItem);
    view.on(NodeEvent.Tap, this, this.destroy);
    UIHelper.topTobottom(view);
  }

  /**
   * Listeners get the dialog's name with the event, so they can tell which dialog has closed.
   */
  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, IdentityGradingPromoteDialog.NAME);
  }
}
