/** Screen with the guild's buildings in the guild war (商会争锋). Donated items upgrade them and earn score. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearTaps } from '../../../core/util/listBinding';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Label, NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { InvestBuildingViewUI } from '../../../gen/ui/ui/invest/InvestBuildingViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { badgeSkin } from '../../../model/guild/badgeSkin';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { giftsFor } from '../../../model/invest/donations';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRankMgr } from '../../../model/invest/InvestRankMgr';
import type { InvestRankVO } from '../../../model/invest/InvestRankVO';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { placeName } from '../common/showRank';
import { InvestBuildingItem } from './item/InvestBuildingItem';

/**
 * Shows the scores and ranks of the guild and the player above a list of buildings, and can donate
 * to all of them at once. On opening, it draws what the client already has, then asks the server
 * for newer data. The replies arrive through `reactions`, which redraw the labels and the list
 * rows. Tapping a building opens its own dialog, and that dialog asks for the scores again when it
 * closes.
 */
const { InvestRankInfo, InvestGuildRankInfo, InvestGuildInfo, InvestGuildPointBc } = CmdCode;
const { InvestDonate, InvestDonateAll, ItemBc, InvestStateBc } = CmdCode;

export class InvestBuildingView extends BaseMediator<InvestBuildingViewUI> {
  static override readonly NAME = 'InvestBuildingView';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestBuildingViewUI;

  override onInitUI() {
    const { list, btnDonate, btnRank } = this.view;
    const buildings = InvestRefMgr.it.getGuildPointRefs();
    GameUtil.setList(list, buildings, InvestBuildingItem);
    // The row's index is used on the same array that filled the list, so the two must keep the
    // same order.
    hearTaps(list, (index, event) => ViewMgr.it.pushFrom(event.target, 'InvestBuildingMsgView', buildings[index]));
    btnDonate.on(NodeEvent.Tap, this, this.donate);
    opens(btnRank, 'InvestRankDialog');
    // Drawing before the requests fills the labels at once. Ranks that haven't arrived are null,
    // which `showPlace` accepts.
    this.draw();
    this.ask();
    void InvestProxy.re.sendInvestGuildInfo();
  }

  private ask() {
    void InvestProxy.re.sendInvestRankInfo();
    void InvestProxy.re.sendInvestGuildRankInfo();
  }

  /**
   * True as soon as one building can take a gift. It is worked out again at each use, so it
   * follows changes in the bag and the buildings.
   */
  private get canDonate() {
    return InvestRefMgr.it.getGuildPointRefs().some(({ pointId }) => giftsFor(pointId) > 0);
  }

  private draw() {
    const { view } = this;
    const guild = GuildProxy.re.guildInfoData?.baseInfo;
    // Without guild data the badge and the name are cleared rather than left from an earlier draw.
    view.imgBadge.skin = guild ? badgeSkin(guild.badgeRefId) : '';
    view.lblGuild.text = guild?.name ?? '';
    const { guildInfo, myInfo } = InvestRankMgr.it;
    showPlace(view.lblGuildScore, view.lblGuildRank, guildInfo);
    showPlace(view.lblScore, view.lblRank, myInfo);
    view.imgDot.visible = this.canDonate;
    view.btnDonate.gray = !this.canDonate;
  }

  private donate() {
    // Tested again at the tap, so a player with nothing to give gets a tip and no request is sent.
    if (!this.canDonate) return UIHelper.showTips(Lang.zz117);
    // Sends the player's score from before the donation, or 0 if there is no ranking entry yet.
    return InvestProxy.re.sendInvestDonateAll(InvestRankMgr.it.myInfo?.score ?? 0);
  }

  /**
   * The replies to `ask` must only refresh. If they called `ask` too, each reply would cause the
   * next request without end. Donating to all buildings is the one message that asks for the ranks
   * again, as it changes the scores while this screen stays open.
   */
  protected override readonly reactions: Reactions = {
    ...onAny(
      [InvestRankInfo, InvestGuildRankInfo, InvestGuildInfo, InvestGuildPointBc, InvestDonate, ItemBc, InvestStateBc],
      () => this.refresh(),
    ),
    [InvestDonateAll]: () => {
      this.ask();
      this.refresh();
    },
  };

  /**
   * Redraws the existing rows without setting the array again, since the buildings come from the
   * config and stay the same.
   */
  private refresh() {
    this.draw();
    this.view.list.refresh();
  }
}

/**
 * Without an entry the score shows as 0, and `placeName` gets undefined and chooses the text for
 * the missing rank.
 */
function showPlace(score: Label, rank: Label, place: InvestRankVO | null) {
  score.text = MathUtil.brief(place?.score ?? 0);
  rank.text = placeName(place?.rank);
}
