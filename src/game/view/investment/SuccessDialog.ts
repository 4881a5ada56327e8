/** Dialog after two products were sold together: shows the products, the partner, and the player's rewards. */
import { InvestmentItemColor } from '../../../core/defs/Colors';
import { eFnId } from '../../../core/defs/eFnId';
import { type Image, type Label, type Node, NodeEvent } from '../../../engine';
import type { CmdInvestmentListingTogetherRspMsg } from '../../../gen/proto/investment_pb';
import { SuccessDialogUI } from '../../../gen/ui/ui/investment/SuccessDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { InvestmentBaseInfoVO } from '../../../model/investment/InvestmentBaseInfoVO';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemBox } from '../item/item/ItemBox';
import { picturesOf } from './item/ProductCard';
import { isMate } from './item/showPartner';

/**
 * The dialog takes all its data from this argument, which `InvestmentHost` passes on from the
 * server's reply, and sends no request itself. `onInitUI` draws both products with `show`, and the
 * partner's details only if there is a `targetInfo`. `showRewards` then joins the four lists of
 * rewards in one row, where only those from `extReward` can carry a tag. A tap on the view closes
 * the dialog.
 */
export type Sale = Pick<
  CmdInvestmentListingTogetherRspMsg,
  'myInvestment' | 'targetInfo' | 'reward' | 'specialReward' | 'targetReward' | 'extReward' | 'operationId'
>;

declare global {
  interface ScreenArgs {
    SuccessDialog: Sale;
  }
}

/**
 * Greatest width of the row of rewards, in layout pixels. A wider row is scaled down.
 */
const WIDEST = 690;
/**
 * Gives `yf_29.png`, `yf_29_1.png` and `yf_29_2.png`, so the order of the endings has to match the
 * order of the names.
 */
const [BY_PRIVILEGE, BY_FRIEND, BY_MATE] = ['', '_1', '_2'].map((kind) => `ui/investment/yf_29${kind}.png`);

export class SuccessDialog extends BaseMediator<SuccessDialogUI> {
  static override readonly NAME = 'SuccessDialog';
  static override readonly fnId = eFnId.investor;
  override readonly layout = SuccessDialogUI;

  override onInitUI() {
    const { imgQuality, imgQuality1, boxPartner, lblName, btnSee, lbTimes } = this.view;
    const { myInvestment, targetInfo } = this.getArgs<'SuccessDialog'>();
    this.view.on(NodeEvent.Tap, this, () => this.destroy());
    this.show(imgQuality, targetInfo?.baseInfo);
    this.show(imgQuality1, myInvestment);
    lbTimes.visible = boxPartner.visible = !!targetInfo;
    if (targetInfo) {
      lblName.text = targetInfo.nickname;
      btnSee.visible = !targetInfo.robotRefId;
      btnSee.on(NodeEvent.Tap, this, () => FriendUtil.showPlayerDetailView(targetInfo.playerId));
    }
    this.showRewards();
  }

  /**
   * Hides the box if there is no record, as for the partner's product when `targetInfo` is
   * missing. Both boxes need children with the names looked up below.
   */
  private show(box: Node, record: Sale['myInvestment']) {
    box.visible = !!record;
    if (!record) return;
    const product = new InvestmentBaseInfoVO().setInvestmentBaseInfoVO(record);
    const { background, grade, icon } = picturesOf(product);
    const picture = (name: string) => box.findByName(name) as Image;
    picture('imgBg').skin = background;
    picture('imgIcon').skin = icon;
    picture('imgTxt').skin = grade;
    const name = box.findByName('lblName') as Label;
    name.text = product.ref?.name ?? '';
    name.color = InvestmentItemColor[product.investmentOrder];
  }

  private showRewards() {
    const { listReward } = this.view;
    const { reward, specialReward, targetReward, extReward } = this.getArgs<'SuccessDialog'>();
    const items = [reward, specialReward, targetReward, extReward].flatMap((list) => ItemUtils.server2itemList(list));
    // The additional rewards have to come last in `items` for this to work. With five items and
    // one in `extReward`, it is 4, so only the last item can get a tag.
    const firstExtra = items.length - extReward.length;
    listReward.itemRender = ItemBox;
    listReward.renderHandler = (cell: ItemBox, index: number) => {
      cell.setData(items[index]);
      cell.showTag(index < firstExtra ? '' : this.tagOf(items[index].privilege));
    };
    listReward.array = items;
    // Read after `array` is set, so that there is a cell to measure.
    const cell = listReward.cells[0]?.width ?? 0;
    // The last cell has no gap after it. Seven cells of width 100 with gaps of 10 need 7 × 110 −
    // 10 = 760 pixels and are scaled to about 0.91. Five need 540 and keep their size.
    listReward.width = items.length * (cell + listReward.spaceX) - listReward.spaceX;
    // Shrinks the list if it is too wide, for example because of the additional reward for selling with a friend.
    listReward.scaleX = listReward.scaleY = Math.min(1, WIDEST / listReward.width);
  }

  /**
   * The first matching reason wins: a privilege hides the other two, and a friend for whom
   * `isMate` is also true gets the tag for friends.
   */
  private tagOf(isPrivilege: boolean) {
    const { targetInfo } = this.getArgs<'SuccessDialog'>();
    if (isPrivilege) return BY_PRIVILEGE;
    if (targetInfo?.friend) return BY_FRIEND;
    return targetInfo && isMate(targetInfo.guildId) ? BY_MATE : '';
  }
}
