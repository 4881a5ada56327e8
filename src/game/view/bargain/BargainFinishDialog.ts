/** Dialog at the end of a bargaining stage (带货): shows the player's grade, score and rewards. */
import { GameUtil } from '../../../core/util/GameUtil';
import type { CmdBargainFinishRspMsg, CmdBargainOneKeyPassRspMsg } from '../../../gen/proto/bargain_pb';
import { BargainFinishDialogUI } from '../../../gen/ui/ui/bargain/BargainFinishDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BargainProxy } from '../../../model/bargain/BargainProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { listGoods } from '../item/item/listGoods';

/**
 * The reply can come from a stage that was played or from one that was passed at once; both carry
 * the same fields used here. onInitUI sizes the dialog to the number of rewards before it fills
 * the list, and remembers whether a stage was unlocked, so that finalClose can open the screen for
 * it afterwards.
 */
declare global {
  interface ScreenArgs {
    BargainFinishDialog: readonly [reply: CmdBargainFinishRspMsg | CmdBargainOneKeyPassRspMsg];
  }
}

const A_ROW = 4;
const [ROW, CELL, GAP, BELOW] = [140, 128, 14, 20];

export class BargainFinishDialog extends BaseMediator<BargainFinishDialogUI> {
  static override readonly NAME = 'BargainFinishDialog';
  override readonly layout = BargainFinishDialogUI;
  override readonly linesUp = true;

  private unlocksStage = false;

  override onInitUI() {
    const { view } = this;
    const [{ star, score, reward, unlockStage }] = this.getArgs<'BargainFinishDialog'>();
    this.unlocksStage = unlockStage;
    view.imgStar.skin = BargainProxy.re.getStarSkin(star);
    view.lbScore.text = String(score);
    const items = ItemUtils.server2itemList(reward);
    // Five rewards need ceil(5 / 4) = 2 rows. The list is then 2 * 140 = 280 high, and the dialog
    // ends 2 * (128 + 14) + 20 = 304 below the top of the list.
    const rows = Math.ceil(items.length / A_ROW);
    view.listItem.height = ROW * rows;
    view.height = view.img.height = view.listItem.y + rows * (CELL + GAP) + BELOW;
    GameUtil.setListItemMiddle(view.listItem, items.length, A_ROW);
    listGoods(view.listItem, items);
  }

  /**
   * Announces the new stage after this dialog, so the two don't cover each other.
   */
  override finalClose() {
    if (this.unlocksStage) ViewMgr.it.pushByName('BargainUnlockStageView');
  }
}
