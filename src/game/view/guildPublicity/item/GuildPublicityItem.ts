/** Panel for one of the two ways to advertise the guild in a street: alone, or with a partner. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { GuildPublicityItemUI } from '../../../../gen/ui/ui/guildPublicity/item/GuildPublicityItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildPublicityConfigRefMgr } from '../../../../model/guild/config/GuildPublicityConfigRefMgr';
import { GuildPublicityProxy } from '../../../../model/guild/GuildPublicityProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { CmdPlayerGuildPublicityType } from '../../../../runtime/net/protocol/enums';

/**
 * Fills the panel from the guild publicity config, the logged-in player and the partner known to
 * the proxy, and answers taps on the choice button and the partner slot. The chosen type is stored
 * when the panel is filled, because a later tap needs it to tell the two ways apart. Advertising
 * alone needs a confirmation before it is sent.
 */
const { GuildPublicityType_Single, GuildPublicityType_Coop } = CmdPlayerGuildPublicityType;

export class GuildPublicityItem extends GuildPublicityItemUI {
  override $varName = 'GuildPublicityItem';
  private type = GuildPublicityType_Single;

  constructor() {
    super();
    this.btnChoose.on(NodeEvent.Tap, this, this.choose);
    this.player2.on(NodeEvent.Tap, this, this.findPartner);
  }

  setGuildPublicityItem(type: CmdPlayerGuildPublicityType) {
    this.type = type;
    const { re } = GuildPublicityProxy;
    const config = GuildPublicityConfigRefMgr.it.getGuildPublicityConfig();
    const isCoop = type === GuildPublicityType_Coop;
    this.imgBg.skin = `ui/guildPublicity/shxc_img_0${isCoop ? 4 : 5}.png`;
    this.imgKind.skin = `ui/guildPublicity/shxc_img_${isCoop ? 'coop' : 'ind'}.png`;
    this.lbDesc.text = (isCoop ? config?.coopDesc : config?.singleDesc) ?? '';
    this.lbDesc.color = isCoop ? '#fff3d6' : '#5a3a22';
    this.btnChoose.label = isCoop ? '合作宣传' : '单独宣传';
    // The button is gray when the type doesn't fit the current partner. The coop panel without a
    // partner gives true !== false, so gray; the single panel with a partner gives false !== true,
    // also gray.
    this.btnChoose.gray = isCoop !== re.hasCoopPlayer();
    this.player1.setPlayerItem(GlobalData.player.playerId);
    this.player2.visible = isCoop;
    // A partner is drawn from the given data and the id is ignored. The id 0 matters when there is
    // no partner: it doesn't match the logged-in player, so the slot stays empty.
    if (isCoop) this.player2.setPlayerItem(0, re.playerGuildPublicityInfo?.coopPlayer);
  }

  /** Opens the list of possible partners. */
  private findPartner({ target }: PointerEvent) {
    ViewMgr.it.pushFrom(target, 'GuildPublicityCooView');
  }

  private choose() {
    const { re } = GuildPublicityProxy;
    if (this.type === GuildPublicityType_Coop) return this.btnChoose.gray && UIHelper.showTips(Lang.z35);
    if (re.hasCoopPlayer()) return UIHelper.showTips(Lang.z39);
    UIHelper.showConfirmView('是否要进行独立宣传?', () => re.sendGuildPublicityTypeChoose(GuildPublicityType_Single));
  }
}
