/** Screen of the guild promotion (长街宣传): members advertise their guild in a street, alone or in pairs. */
import { eFnId } from '../../../core/defs/eFnId';
import { GuildPublicityState } from '../../../core/defs/GuildPublicityState';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { GuildPublicityMainViewUI } from '../../../gen/ui/ui/guildPublicity/GuildPublicityMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { GuildPublicityProxy } from '../../../model/guild/GuildPublicityProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPlayerGuildPublicityType } from '../../../runtime/net/protocol/enums';

/**
 * Draws the guild's current street with its progress, and below it either the choice between
 * promoting alone or in pairs, or the panel for the running promotion. Everything comes from the
 * proxy, so the messages that change its data simply trigger a full redraw. Opening draws the
 * known data first and then requests fresh data.
 */
const { GuildPublicityType_Single, GuildPublicityType_Coop } = CmdPlayerGuildPublicityType;

export class GuildPublicityMainView extends BaseMediator<GuildPublicityMainViewUI> {
  static override readonly NAME = 'GuildPublicityMainView';
  static override readonly fnId = eFnId.guildPublicity;
  override readonly layout = GuildPublicityMainViewUI;

  override onInitUI() {
    opens(this.view.btnPartners, 'GuildPublicityCooView');
    this.show();
    GuildPublicityProxy.re.sendGuildPublicityInfo();
  }

  protected override readonly reactions: Reactions = {
    ...drawsAt(
      [
        CmdCode.GuildPublicityInfo,
        CmdCode.GuildPublicityTypeChoose,
        CmdCode.GuildPublicityStart,
        CmdCode.GuildPublicityCoChoose,
        CmdCode.GuildPublicityInfoChangeBc,
        CmdCode.PlayerGuildPublicityInfoBc,
      ],
      () => this.show(),
    ),
    // Without a guild there is no promotion to show, so the screen closes instead of redrawing.
    [CmdCode.GuildExit]: () => this.destroy(),
  };

  private show() {
    const { view } = this;
    // The row can be undefined. The street and progress texts are then empty, and the panel stays
    // hidden.
    const { row, guildPublicityInfo, guildPublicityState: state } = GuildPublicityProxy.re;
    const progress = guildPublicityInfo?.progress ?? 0;
    const count = row?.count ?? 0;
    view.lbStreet.text = row?.name ?? '';
    view.lbProgress.text = row ? `${progress}/${count}` : '';
    // A count of 0 gives 0 here and avoids dividing by zero. Otherwise the bar gets a fraction: 3
    // of 12 gives 0.25.
    view.bar.value = count && progress / count;
    view.boxChoice.visible = state === GuildPublicityState.NO_START;
    // The panel also stays visible after the finish, because it contains the picture that marks
    // the promotion as finished.
    view.doing.visible = !!row && (state === GuildPublicityState.DOING || state === GuildPublicityState.FINISH);
    if (view.boxChoice.visible) {
      view.single.setGuildPublicityItem(GuildPublicityType_Single);
      view.coop.setGuildPublicityItem(GuildPublicityType_Coop);
    }
    if (row && view.doing.visible) view.doing.setGuildPublicityDoing(row);
  }
}
