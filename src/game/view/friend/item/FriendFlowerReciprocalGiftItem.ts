/** List entry with the total of all flowers that the player and one friend have sent each other. */
import { Lang } from '../../../../core/text/Lang';
import { HtmlTextUtil } from '../../../../core/util/HtmlTextUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdFriendFlowerRecordVO } from '../../../../gen/proto/friend_pb';
import { FriendFlowerReciprocalGiftItemUI } from '../../../../gen/ui/ui/friend/item/FriendFlowerReciprocalGiftItemUI';
import type { FriendFlowerInfoVO } from '../../../../model/friend/FriendFlowerInfoVO';
import { ItemVO } from '../../../../model/item/ItemVO';
import { giveFlowersTo } from '../sendFlowers';

/** Size of a flower's picture in the text, in layout pixels. */
const FLOWER = 34;

/**
 * Shows the flowers sent and received side by side, both turned into a line of pictures and counts
 * by flowers. setData keeps the totals, from which the button takes the receiver when tapped.
 * Unlike the entry for a single gift, this one also passes on the receiver's server.
 */
export class FriendFlowerReciprocalGiftItem extends FriendFlowerReciprocalGiftItemUI {
  private sum!: FriendFlowerInfoVO;

  constructor() {
    super();
    this.btnGive.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      const { playerId = 0, nickname = '', serverId = 0 } = this.sum.getPlayerInfo() ?? {};
      giveFlowersTo([playerId, nickname, serverId], target);
    });
  }

  setData(sum: FriendFlowerInfoVO) {
    this.sum = sum;
    const player = sum.getPlayerInfo();
    this.head.setData(player?.playerPersonality ?? []);
    this.head.setVip(player?.vipLevel ?? 0, player?.playerId ?? 0);
    this.lbName.text = player?.nickname ?? '';
    // The closeness comes with the totals here, so no search in the friends list is needed.
    this.lbValue.text = StringUtil.format(Lang.kk4, sum.friendValue);
    // The line contains picture markup, so it goes into html and not into text.
    this.lbSent.html = `我赠 ${flowers(sum.getSendCountInfo())}`;
    this.lbGot.html = `获赠 ${flowers(sum.getGetCountInfo())}`;
  }
}

/**
 * Builds one piece for each record, in the order of the records. Two records with counts 3 and 1
 * give a picture with ×3, a space that doesn't break the line, and a picture with ×1. Without
 * records the joined text is empty, which counts as false, so a dash appears instead.
 */
function flowers(records: readonly CmdFriendFlowerRecordVO[]) {
  const all = records.map(({ flowerRefId, count }) => {
    const picture = HtmlTextUtil.imageSize(new ItemVO(flowerRefId).getItemIcon(), FLOWER, FLOWER);
    return `${picture}×${count}`;
  });
  return all.join('&nbsp;') || '—';
}
