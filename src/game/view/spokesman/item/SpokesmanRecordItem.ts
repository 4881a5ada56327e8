/** List entry for a friend who has got red packets (gifts) from the spokesman (代言人). Shows how many. */
import { Lang } from '../../../../core/text/Lang';
import { TextFormatUtil } from '../../../../core/util/TextFormatUtil';
import { SpokesmanFriendItem } from './SpokesmanFriendItem';

export class SpokesmanRecordItem extends SpokesmanFriendItem {
  override $varName = 'SpokesmanRecordItem';

  protected override describe() {
    return `已赠 ${TextFormatUtil.format(Lang.l80, this.friend.rpRecord)}`;
  }
}
