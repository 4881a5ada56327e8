/** Dialog of the guild workshop (百工坊), where members learn skills with their guild contribution. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { GuildTechnologyDialogUI } from '../../../gen/ui/ui/guild/GuildTechnologyDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GuildTechnologyShowVO } from '../../../model/guild/GuildTechnologyShowVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildTechnologyItem } from './item/GuildTechnologyItem';

/**
 * Rebuilds the whole skill list from GuildProxy at opening and after each notification that can
 * affect it, and keeps no state between draws. Each skill is combined with the guild's level
 * before it reaches its row.
 */
export class GuildTechnologyDialog extends BaseMediator<GuildTechnologyDialogUI> {
  static override readonly NAME = 'GuildTechnologyDialog';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildTechnologyDialogUI;

  override onInitUI() {
    // Set once, since the source is an item ID that stays the same while the dialog is open.
    this.view.viewRes.dataSource = eItem.GUILD_CONTRIBUTION;
    this.show();
  }

  /**
   * Item changes count too, because learning a skill is paid for with an item and the rows must
   * follow what the player owns.
   */
  protected override readonly reactions: Reactions = {
    [CmdCode.GuildExit]: () => this.destroy(),
    ...drawsAt([CmdCode.GuildChangeBaseInfoBc, CmdCode.GuildSkillList, CmdCode.GuildSkillLevelUp, CmdCode.ItemBc], () =>
      this.show(),
    ),
  };

  private show() {
    const { guildInfoData, guildTechnologyInfoData } = GuildProxy.re;
    // Falls back to 0 while the guild's data hasn't arrived. A later notification then draws the
    // real level.
    const guildLevel = guildInfoData?.baseInfo?.level ?? 0;
    this.view.lbLevel.text = String(guildLevel);
    const skills = guildTechnologyInfoData.map(({ refId, level }) =>
      GuildTechnologyShowVO.create(refId, level, guildLevel),
    );
    GameUtil.setList(this.view.listSkill, skills, GuildTechnologyItem);
  }
}
