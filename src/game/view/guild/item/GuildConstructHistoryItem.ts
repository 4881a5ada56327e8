/** List entry with a guild member's donations of today and of the last seven days. */
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { presence } from '../../../../core/util/presence';
import { NodeEvent } from '../../../../engine';
import type { CmdGuildConstructHistoryVO } from '../../../../gen/proto/guild_pb';
import { GuildConstructHistoryItemUI } from '../../../../gen/ui/ui/guild/item/GuildConstructHistoryItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildConst } from '../../../../model/guild/GuildConst';
import { GuildMainShowVO } from '../../../../model/guild/GuildMainShowVO';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { GuildUtil } from '../../../../model/guild/GuildUtil';
import { GlobalData } from '../../../../model/player/GlobalData';
import { leadToCard } from './personRow';

/**
 * Shows what a member has donated and lets others remind those who gave nothing today. `setData`
 * keeps the entry, which both the link to the player's card and `remind` read later, at the time
 * of the tap. The reminder limit is applied twice: as a grey button when drawing, and as a check
 * when tapping.
 */
export class GuildConstructHistoryItem extends GuildConstructHistoryItemUI {
  override $varName = 'GuildConstructHistoryItem';
  private entry!: CmdGuildConstructHistoryVO;

  constructor() {
    super();
    leadToCard(this.head, () => this.entry.playerId);
    this.btnTip.on(NodeEvent.Tap, this, this.remind);
  }

  setData(entry: CmdGuildConstructHistoryVO) {
    this.entry = entry;
    const { playerId, type, daily, constructTips } = entry;
    const post = GuildUtil.createBehavior(type);
    this.head.setData(entry.playerPersonality);
    this.lbName.text = entry.name;
    // Names the job only for posts above the ordinary member's level; other rows leave the label
    // blank.
    this.lbJob.text = post.getPowerLevel() > GuildConst.MEMBER_POWER_MEMBER_LEVEL ? post.getJob() : '';
    this.lbDaily.text = MathUtil.brief(longToNumber(daily));
    this.lbSeven.text = MathUtil.brief(longToNumber(entry.sevenDays));
    // `presence` returns label properties, which are copied onto the label together.
    Object.assign(this.lbOnline, presence(entry.online, longToNumber(entry.offlineTime)));
    const isOther = playerId !== GlobalData.player.playerId;
    // The button needs three things: the row is another player, that player gave nothing today,
    // and the player's own post allows it.
    this.btnTip.visible = isOther && daily <= 0 && GuildMainShowVO.current().getOpenFunction();
    this.btnTip.gray = constructTips >= GuildConst.GUILD_TIPS_COUNT;
  }

  private async remind() {
    // A grey button is still visible, so a tap at the limit gets an explanation. With a limit of
    // 3, a count of 2 sends a reminder and a count of 3 shows the tip.
    if (this.entry.constructTips >= GuildConst.GUILD_TIPS_COUNT) return UIHelper.showTips(Lang.y120);
    const { guildInfoData } = GuildProxy.re;
    // Waits for the request, so a failed one doesn't show the closing message.
    await GuildProxy.re.sendGuildConstructTips(this.entry.playerId, guildInfoData?.baseInfo?.guildId ?? 0);
    UIHelper.showTips(Lang.y149);
  }
}
