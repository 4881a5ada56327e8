/** Stall (摆摊) in a street. Shows who holds this stall, and how many items it earns. */
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { CmdStallEntry } from '../../../../gen/proto/stall_pb';
import { StallSpotItemUI } from '../../../../gen/ui/ui/stall/item/StallSpotItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GlobalData } from '../../../../model/player/GlobalData';
import type { StallRef } from '../../../../model/stall/StallRefMgr';
import { perMinute } from '../../../../model/stall/stallIncome';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Combines a stall's table row with the server's entry about its holder. setData draws what stays
 * fixed, keeps both objects and calls tick once, so income and time are there immediately. The
 * item starts no timer itself; tick relies on its caller and does nothing before the first
 * setData.
 */
const [PLAIN, GUILD, OWN] = ['ui/common/row.png', 'ui/stall/bt_01.png', 'ui/stall/bt_03.png'];
const [TAKEN, FREE] = ['#5a3a22', '#1f8a3c'];
const GAP = 8;

export class StallSpotItem extends StallSpotItemUI {
  private row: StallRef | undefined;
  private entry: CmdStallEntry | undefined;

  setData(row: StallRef, entry: CmdStallEntry) {
    this.row = row;
    this.entry = entry;
    const isHeld = !!entry.playerName;
    // Requires a holder first, so a free stall is not taken for the player's own.
    const isOwn = isHeld && entry.playerId === GlobalData.player.playerId;
    this.imgStall.skin = PathUtil.getStallImg(row.stallRefId);
    this.lbLevel.text = StringUtil.format(Lang.p37, row.stallLevel);
    this.boxHolder.visible = isHeld;
    this.lbFree.visible = !isHeld;
    // The player's own stall wins over a guild's, so a guild member's own stall still gets the OWN
    // card.
    this.imgCard.skin = isOwn ? OWN : entry.guildId > 0 ? GUILD : PLAIN;
    this.lbName.text = isOwn ? Lang.p725 : entry.playerName;
    this.lbGuild.text = `${Lang.p48}:${entry.guildName || Lang.p623}`;
    this.tick();
  }

  /** Updates the income and the time that the holder has left. Called every second. */
  tick() {
    const { row, entry, lbIncome, lbTime } = this;
    if (!row || !entry) return;
    // Income is based on the first reward of the row; an empty reward gives 0.
    const base = ItemUtils.design2itemList(row.reward)[0]?.count ?? 0;
    const isHeld = entry.playerId > 0;
    // A free stall has 0 left, and missing stall info gives a negative number; both hide the time
    // below.
    const left = isHeld ? longToNumber(entry.stallInfo?.endTime ?? 0) - TimerUtils.serverTime : 0;
    lbIncome.color = isHeld ? TAKEN : FREE;
    lbIncome.text = isHeld
      ? `${perMinute(base, entry.stallInfo?.addition)}/${Lang.p159}`
      : `${Math.floor(base)}/${Lang.p150}`;
    lbTime.visible = left > 0;
    if (!lbTime.visible) return;
    lbTime.text = TimerUtils.leftTime(left);
    // Must follow the new income text, whose width it uses. Example: x 20 and width 60 put the
    // time at 88.
    lbTime.x = lbIncome.x + lbIncome.textWidth + GAP;
  }
}
