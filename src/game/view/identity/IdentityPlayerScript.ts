/** Tab page of the player profile with the player's name, level, guild and motto. */
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { IdentityPlayerScriptUI } from '../../../gen/ui/ui/identity/IdentityPlayerScriptUI';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemVO } from '../../../model/item/ItemVO';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { GameMgr } from '../../../model/session/GameMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { friendCtrl } from '../friend/friendCtrl';
import { sharedPrefix } from './sharedPrefix';

/**
 * Fills the profile page from GlobalData and the item, guild and level data, and wires its taps
 * once in the constructor. The owner calls flush for a full redraw, or showHead and showCounts
 * alone when only the portrait or the item counts have changed. The guild name is the one value
 * kept between calls, because a tap needs it later.
 */
export class IdentityPlayerScript extends IdentityPlayerScriptUI {
  static readonly NAME = 'IdentityPlayerScript';
  override $varName = IdentityPlayerScript.NAME;

  /**
   * Empty when the player has no guild. The label can't stand in for it, since it shows a
   * placeholder in that case.
   */
  private guildName = '';

  constructor() {
    super();
    // Shortens the wiring of taps below, with this page as the caller. The handler gets the event,
    // which some of them need for the tapped node.
    const on = (node: Node, run: (event: PointerEvent) => unknown) => node.on(NodeEvent.Tap, this, run);
    opens(this.boxCharm, 'FriendFlowerView');
    opens(this.btnInteract, 'IdentityInteractInfoDialog');
    opens(this.boxSetUp, 'SetUpView');
    opens(this.btnExchange, 'UserCDKeyDialog');
    opens(this.btnLevel, 'IdentitySeeDialog');
    opens(this.boxDeclaration, 'IdentityDeclarationDialog');
    on(this.boxRename, rename);
    on(this.btnRenown, () => UIHelper.showItemGetWay(new ItemVO(eItem.RENOWN, ItemProxy.re.getCount(eItem.RENOWN))));
    on(this.lblName, () => GameMgr.it.copyText2Clipboard(this.lblName.text));
    on(this.lblId, () => GameMgr.it.copyText2Clipboard(this.lblId.text));
    // Does nothing without a guild, so the placeholder text is never copied.
    on(this.lblGuild, () => this.guildName && GameMgr.it.copyText2Clipboard(this.guildName));
    // Only sets the choice. The check mark follows when showHead reads it back, which
    // IdentityInfoView triggers on GlobalAppendInfoSave.
    on(this.boxVip, () => CommonProxy.re.setVipCustomerHeadPlayerId(GlobalData.player.playerId));
    on(this.btnChange, (event) => GetWayMgr.it.pushMediatorOfId(eGetWay.Change, undefined, event));
    RPMgr.setNode(this.boxCharm, friendCtrl.getFlowerPath(), null, { right: 40, top: 0 });
    RPMgr.setNode(this.btnChange, RPPathMgr.prePath(eFnId.change));
  }

  flush() {
    const { nickname, playerId, guildId, declaration } = GlobalData.player;
    this.showHead();
    this.lblName.text = nickname;
    this.lblId.text = String(playerId);
    // A guild id of 0 or below means no guild, and the proxy is not asked for a name. The
    // underline below marks a name that can be copied.
    this.guildName = guildId > 0 ? GuildProxy.re.getGuildName() : '';
    this.lblGuild.text = this.guildName || Lang.p422;
    this.lblGuild.underline = !!this.guildName;
    // An empty motto shows the same default text that IdentityDeclarationDialog puts in its field.
    this.lblDeclaration.text = declaration || GameUtil.getConstantRefValue('DEFAULT_AUTOGRAPH');
    this.showCounts();
  }

  showHead() {
    const { playerId, personality } = GlobalData.player;
    this.viewHead.setData(personality);
    this.viewHead.setVip();
    this.checkVip.selected = CommonProxy.re.getVipCustomerHeadPlayerId(playerId);
  }

  showCounts() {
    const { level } = GlobalData.player;
    const count = ItemProxy.re.getCount(eItem.RENOWN);
    const rowOf = (rank: number) => PlayerLevelRefMgr.it.getPlayerLevelRefById(rank);
    // The goal is taken from the row of the current level, but only if a next level exists. At
    // level 10 with a goal of 500 and a count of 200, the bar stands at 0.4 and the label reads
    // 200/500. If there is no row for level 11, the goal is 0.
    const target = rowOf(level + 1) ? (rowOf(level)?.targetRenown ?? 0) : 0;
    this.lblLevel.text = String(level);
    // A goal of 0 gives a full bar, which also avoids a division by zero.
    this.barRenown.value = target ? count / target : 1;
    this.lblRenown.text = target ? `${count}/${target}` : Lang.p804;
    this.lblCharm.text = MathUtil.brief(ItemProxy.re.getCount(eItem.Charming));
  }
}

/**
 * Opens the dialog where the player changes their name. If their guild has a shared prefix for names (商会同名), first asks
 * whether they want to add that instead.
 */
function rename({ target }: PointerEvent) {
  // Both routes to the name dialog use this one function: the direct one without a shared prefix,
  // and the second choice in the confirm dialog.
  const open = () => ViewMgr.it.pushFrom(target, 'ChangeNameView');
  if (!sharedPrefix()) return open();
  const join = () => ViewMgr.it.pushByName('GuildNameView');
  UIHelper.showConfirmView(Lang.zz103, join, open, null, null, Lang.zz110, Lang.zz111);
}
