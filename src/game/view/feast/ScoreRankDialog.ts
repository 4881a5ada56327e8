/** Dialog that ranks the members of the player's guild by their score at the welcome feast. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdReceptionRankInfo } from '../../../gen/proto/reception_pb';
import { ScoreRankDialogUI } from '../../../gen/ui/ui/feast/ScoreRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { PlaceItem } from './item/PlaceItem';

/**
 * Requests the ranking when the dialog opens and draws nothing from stored data. The list is
 * filled when the reply reaches `reactions`, which passes the members to `showMembers`. A later
 * reply of the same kind replaces the rows in the same way.
 */
export class ScoreRankDialog extends BaseMediator<ScoreRankDialogUI> {
  static override readonly NAME = 'ScoreRankDialog';
  override readonly layout = ScoreRankDialogUI;

  override onInitUI() {
    FeastProxy.re.sendReceptionFeastGuildPersonRank();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ReceptionFeastGuildPersonRank]: (reply) => this.showMembers(reply),
  };

  private showMembers(members: readonly CmdReceptionRankInfo[]) {
    // Ranks come from the order of the reply, so members must arrive already sorted by score. The
    // first gets rank 1, and equal scores still get different ranks.
    const places = members.map(({ playerName, score }, index) => ({ rank: index + 1, name: playerName, score }));
    GameUtil.setList(this.view.list, places, PlaceItem);
    EmptyTip.checkTip(!places.length, Lang.w153, this.view.list);
  }
}
