/** List entry for a donation to the guild's table: shows the player and the ingredient. */
import { ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { CmdReceptionDonation } from '../../../../gen/proto/reception_pb';
import { DonationItemUI } from '../../../../gen/ui/ui/feast/item/DonationItemUI';

export class DonationItem extends DonationItemUI {
  override $varName = 'DonationItem';

  setData({ playerName, itemRefId, count, score }: CmdReceptionDonation) {
    this.lbName.text = playerName;
    this.lbGift.text = StringUtil.format(Lang.w139, count, ItemRefMgr.it.getItemRef(itemRefId)?.name ?? '');
    this.lbScore.text = String(score);
  }
}
