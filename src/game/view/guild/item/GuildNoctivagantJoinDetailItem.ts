/**
 * List entry with a guild member's rank and the best score of their outfits on the night tour (夜游). Leaders can remind
 * members to join.
 */
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { presence } from '../../../../core/util/presence';
import { NodeEvent } from '../../../../engine';
import type { CmdGuildNoctivagantPlayerVO } from '../../../../gen/proto/guildNoctivagant_pb';
import { GuildNoctivagantJoinDetailItemUI } from '../../../../gen/ui/ui/guild/item/GuildNoctivagantJoinDetailItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildNoctivagantProxy } from '../../../../model/guild/GuildNoctivagantProxy';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { hasMedal, showRank } from '../../common/showRank';
import { leadToCard } from './personRow';

/**
 * Fills a row with a member's rank, score and presence, and decides whether a reminder can be sent
 * to them. setData stores the player first, because showReminder and the tap handlers read that
 * field. The number of reminders and the rights only shape the button, while the opening of the
 * event is checked on the tap.
 */
export class GuildNoctivagantJoinDetailItem extends GuildNoctivagantJoinDetailItemUI {
  override $varName = 'GuildNoctivagantJoinDetailItem';
  private player!: CmdGuildNoctivagantPlayerVO;

  constructor() {
    super();
    leadToCard(this.head, () => this.player.playerId);
    this.btnTip.on(NodeEvent.Tap, this, this.remind);
  }

  setData({ player, rank }: { player: CmdGuildNoctivagantPlayerVO; rank: number }) {
    this.player = player;
    this.lbName.text = player.playerName;
    this.lbScore.text = String(player.maxScore);
    this.head.setData(player.playerPersonality);
    Object.assign(this.lbOnline, presence(player.online, longToNumber(player.offlineTime)));
    this.setRank(rank);
    this.showReminder();
  }

  /**
   * Also works on its own, since it needs only the rank and not the stored player.
   */
  setRank(rank: number) {
    showRank(this.imgRank, this.lbRank, rank, { guildMedals: true });
    // With a medal, rank 2 gives ui/guild/sh_8_2.png. Other ranks clear the skin, so a row that is
    // filled again doesn't keep an old medallion.
    this.imgMedallion.skin = hasMedal(rank) ? `ui/guild/sh_8_${rank}.png` : '';
  }

  private showReminder() {
    const { playerId, tipsCount, sort } = this.player;
    const own = GlobalData.player.playerId;
    // A negative count means that no reminder is left. With a maximum of 3, counts 0 to 2 pass and
    // 3 doesn't.
    const isLeft = tipsCount >= 0 && tipsCount < GuildNoctivagantProxy.re.tipMaxCount;
    // Players never get the button on their own row, even if they have the right to remind others.
    const mayRemind = GuildProxy.re.getCanTip(own) && playerId !== own;
    this.btnTip.visible = mayRemind;
    this.btnTip.label = isLeft ? Lang.kk35 : Lang.kk34;
    // A sort above 0 disables the button even if reminders are left. The label follows isLeft
    // alone, so it doesn't change in that case.
    this.btnTip.disabled = this.btnTip.gray = !isLeft || sort > 0;
  }

  private remind() {
    const { re } = GuildNoctivagantProxy;
    if (!re.isOpening()) return UIHelper.showTips(Lang.p765);
    re.sendGuildNoctivagantTips(this.player.playerId, GlobalData.player.guildId);
  }
}
