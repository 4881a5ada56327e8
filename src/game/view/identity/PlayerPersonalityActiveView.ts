/**
 * Dialog for a title (称号) that the player has received once or several times. Lists each copy of the title. Only one
 * copy can be active at a time.
 */
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny } from '../../../framework/Mediator';
import { PlayerPersonalityActiveViewUI } from '../../../gen/ui/ui/identity/PlayerPersonalityActiveViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import type { DesignationRef } from '../../../model/player/DesignationRefMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { CopyState, PlayerPersonalityItem } from './item/PlayerPersonalityItem';
import { tellTitle } from './titleTexts';

/**
 * Turns one title and the number of its copies into a list with a state for each row. The
 * arguments carry the kind and the title's config row, and are read again whenever something is
 * drawn. `showCopies` builds the list from the player's current data, both at the start and after
 * each of the commands in `reactions`. Selecting a row leads to `tell`, which fills in the
 * details.
 */
declare global {
  interface ScreenArgs {
    PlayerPersonalityActiveView: readonly [kind: CmdPlayerPersonalityType, row: DesignationRef];
  }
}

export class PlayerPersonalityActiveView extends BaseMediator<PlayerPersonalityActiveViewUI> {
  static override readonly NAME = 'PlayerPersonalityActiveView';
  override readonly layout = PlayerPersonalityActiveViewUI;

  override onInitUI() {
    const { imgDesignation, imgOther, imgPicture } = this.view;
    const [kind, row] = this.getArgs<'PlayerPersonalityActiveView'>();
    imgDesignation.visible = kind === CmdPlayerPersonalityType.designation;
    imgOther.visible = !imgDesignation.visible;
    imgPicture.skin = PathUtil.getTitleUrl(row.designationRefId);
    this.showCopies();
  }

  /**
   * Activating, wearing or losing a title changes the number of rows or their states, so the whole
   * list is built again.
   */
  protected override readonly reactions = onAny(
    [
      CmdCode.ActiveDesignation,
      CmdCode.DesignationOverBc,
      CmdCode.DesignationChangeBc,
      CmdCode.ChangePlayerPersonality,
    ],
    () => this.showCopies(),
  );

  private showCopies() {
    const { list } = this.view;
    const [, row] = this.getArgs<'PlayerPersonalityActiveView'>();
    const title = PlayerProxy.re.getDesignationInfo(row.designationRefId);
    // `count` leaves out the active copy, so it is added here. An active title with a count of 1
    // gives 1 + 1 = 2 rows, an inactive one with a count of 2 also gives 2, and an unknown title
    // gives 0.
    const copies = title ? title.count + Number(title.active) : 0;
    // Row 0 stands for the active copy if there is one, and the rows after it wait. If none is
    // active, every row is inactive.
    const stateOf = (index: number) => {
      if (!title) return CopyState.Waiting;
      if (!title.active) return CopyState.Inactive;
      if (index) return CopyState.Waiting;
      return row.designationRefId === GlobalData.player.titleId ? CopyState.Worn : CopyState.Active;
    };
    GameUtil.setSelectableList(
      list,
      Array.from({ length: copies }, () => row),
      PlayerPersonalityItem,
      (index: number) => this.tell(index),
      null,
      (item: PlayerPersonalityItem, index: number) => {
        item.updateState(stateOf(index));
        // Copies behind the active one keep the waiting state but get the label of an inactive
        // copy. This has to follow `updateState`, which is given the waiting state.
        if (title?.active && index) item.updateStateLabel(CopyState.Inactive);
      },
    );
    EmptyTip.checkTip(!copies, '还没有得到过这个称号', list);
    // Needs no copy, as the details come from the config row, so they are filled in even if the
    // list is empty.
    this.tell(0);
    list.selectedIndex = 0;
  }

  /**
   * Shows the title's details. If the player has received the title several times, only the first copy can be active
   * and have an end time.
   */
  private tell(index: number) {
    const [, row] = this.getArgs<'PlayerPersonalityActiveView'>();
    tellTitle(this.view, row);
    if (index) this.view.lblLimit.text = '';
  }
}
