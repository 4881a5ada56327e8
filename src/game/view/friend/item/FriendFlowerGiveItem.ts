/** List entry for flowers that the player got from a friend, or sent to one. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { FriendFlowerGiveItemUI } from '../../../../gen/ui/ui/friend/item/FriendFlowerGiveItemUI';
import type { FriendFlowerLogVO } from '../../../../model/friend/FriendFlowerLogVO';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { ItemVO } from '../../../../model/item/ItemVO';
import { flowerWorth } from '../../item/flowerGains';
import { giveFlowersTo } from '../sendFlowers';

/**
 * Shows one flower log and lets the player give flowers in return. setData stores the log, and the
 * button reads the other player from it at the time of the tap. The log may lack that player, so
 * the code falls back to 0, empty text or an empty list.
 */
export class FriendFlowerGiveItem extends FriendFlowerGiveItemUI {
  private log!: FriendFlowerLogVO;

  constructor() {
    super();
    this.btnBack.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      const { playerId = 0, nickname = '' } = this.log.friendFlowerLogVO.otherPlayerInfo ?? {};
      giveFlowersTo([playerId, nickname], target);
    });
  }

  /** `isGot` is true if the player got the flowers, and false if they sent them. */
  setData(log: FriendFlowerLogVO, isGot = true) {
    this.log = log;
    const { otherPlayerInfo: other, flowerRefId, count, sendTime } = log.friendFlowerLogVO;
    // The gains are for the whole gift and not for one flower, so the count goes into the
    // calculation. It is turned into a number first, while the label further down shows it as it
    // came.
    const { closer, charm } = flowerWorth(flowerRefId, Number(count));
    this.head.setData(other?.playerPersonality ?? []);
    this.head.setVip(other?.vipLevel ?? 0, other?.playerId ?? 0);
    this.lbName.text = other?.nickname ?? '';
    // The closeness isn't in the log. It comes from the current friends list, so it shows today's
    // value and not the one at the time of the gift, and 0 for someone who isn't in that list.
    this.lbValue.text = StringUtil.format(
      Lang.kk4,
      FriendProxy.re.getFriendInfo(other?.playerId ?? 0)?.friendValue ?? 0,
    );
    this.lbCaption.text = isGot ? Lang.xf82 : Lang.xf81;
    this.lbCharmCaption.text = isGot ? Lang.xf86 : Lang.xf85;
    this.imgFlower.skin = new ItemVO(flowerRefId).getItemIcon();
    this.lbCount.text = `×${count}`;
    this.lbCloser.text = `+${closer}`;
    this.lbCharm.text = `+${charm}`;
    this.lbTime.text = TimerUtils.timeFormat(Number(sendTime), 'yyyy年MM月dd日 hh:mm:ss');
    // Giving in return makes sense just for flowers received, so entries for sent flowers hide the
    // button.
    this.btnBack.visible = isGot;
    this.imgNew.visible = log.isNew;
  }
}
