/**
 * Dialog for guild donations (营造司): members donate, open the day's chests, and use hammers to increase the guild's
 * experience.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { GuildBuildDialogUI } from '../../../gen/ui/ui/guild/GuildBuildDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { GuildLevelRefMgr } from '../../../model/guild/config/GuildLevelRefMgr';
import { GuildBuildBoxShowVO } from '../../../model/guild/GuildBuildBoxShowVO';
import { GuildBuildMoneyShowVO } from '../../../model/guild/GuildBuildMoneyShowVO';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildBuildMoneyItem } from './item/GuildBuildMoneyItem';
import { GuildBuildUseMoneyItem, type Hammer } from './item/GuildBuildUseMoneyItem';

/**
 * Each entry holds a number, a label and an image path, in the order that the Hammer tuple
 * expects. The array order is also the row order in listItemUse.
 */
const hammers: Hammer[] = [
  [200110, Lang.p938, 'ui/guildBuild/commerce_title_05.png'],
  [200111, Lang.p939, 'ui/guildBuild/commerce_title_06.png'],
];

/**
 * Keeps no state of its own. Everything on screen is read from GuildProxy in updateBox, which runs
 * once when the dialog opens and again after each command listed in reactions.
 */
export class GuildBuildDialog extends BaseMediator<GuildBuildDialogUI> {
  static override readonly NAME = 'GuildBuildDialog';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildBuildDialogUI;

  override onInitUI() {
    opens(this.view.lbHistory, 'GuildConstructHistoryDialog');
    this.updateBox();
  }

  /**
   * The handlers ignore the message and redraw everything from the proxy, so a new command that
   * affects this dialog only has to be added to the list. Leaving the guild closes the dialog
   * instead.
   */
  protected override readonly reactions: Reactions = {
    ...onAny(
      [
        CmdCode.GuildChangeBaseInfoBc,
        CmdCode.GuildConstructInfo,
        CmdCode.GuildConstruct,
        CmdCode.GuildConstructBoxReward,
        CmdCode.ItemUse,
        CmdCode.ItemBc,
        CmdCode.MonthlyCardBc,
      ],
      () => this.updateBox(),
    ),
    [CmdCode.GuildExit]: () => this.destroy(),
  };

  /**
   * Rebuilds the chests, the donor count and both lists in one pass. Missing guild data counts as
   * 0 throughout, so the method can run before the guild info is there.
   */
  private updateBox() {
    const { guildInfoData, guildBoxReceiveRefIds } = GuildProxy.re;
    const { viewBoxItem, lbProgress, lbTotal, listBuild, listItemUse } = this.view;
    const boxes = new GuildBuildBoxShowVO();
    boxes.setCurrentProgress(guildInfoData?.dailyGuildExp ?? 0);
    boxes.setReceiveBoxId(guildBoxReceiveRefIds);
    viewBoxItem.setData(boxes);
    // The daily limit of donors depends on the guild's level. With 12 donors and a limit of 30,
    // the two labels read "12" and "/30". Without a matching level entry, the second one reads
    // "/0".
    const level = GuildLevelRefMgr.it.getGuildLevelRefById(guildInfoData?.baseInfo?.level ?? 0);
    lbProgress.text = String(guildInfoData?.constructPeopleNum ?? 0);
    lbTotal.text = `/${level?.dailyGuildPeopleLimit ?? 0}`;
    GameUtil.setList(listBuild, GuildBuildMoneyShowVO.all(), GuildBuildMoneyItem);
    GameUtil.setList(listItemUse, hammers, GuildBuildUseMoneyItem);
  }
}
