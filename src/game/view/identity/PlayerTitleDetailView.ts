/** Dialog with one title (称号): its bonuses, how to get it, and a button to put it on. */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Label, type Node, NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { PlayerTitleDetailViewUI } from '../../../gen/ui/ui/identity/PlayerTitleDetailViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { DesignationRef } from '../../../model/player/DesignationRefMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { FightUtil } from '../../../model/talent/FightUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';

/**
 * Shows a title passed in as the dialog's argument and lets the player activate it, wear it or
 * take it off. `onInitUI` fills in what stays the same, the bonuses and the source, while `show`
 * draws what depends on the player's data and runs again after the commands in `reactions`. `show`
 * and `use` test in the same order, first new and then worn, so a tap does what the label says.
 */
declare global {
  interface ScreenArgs {
    PlayerTitleDetailView: DesignationRef;
  }
}

type Row = Node & { lblName: Label; lblValue: Label };

export class PlayerTitleDetailView extends BaseMediator<PlayerTitleDetailViewUI> {
  static override readonly NAME = 'PlayerTitleDetailView';
  override readonly layout = PlayerTitleDetailViewUI;

  override onInitUI() {
    const { list, lblSource, btnUse } = this.view;
    const row = this.getArgs<'PlayerTitleDetailView'>();
    const attributes = FightUtil.parseAttr(row);
    // Each attribute is a pair of name and value, assigned to the two labels in that order.
    list.renderHandler = ({ lblName, lblValue }: Row, index: number) => {
      [lblName.text, lblValue.text] = attributes[index];
    };
    list.array = attributes;
    lblSource.text = row.desc;
    btnUse.on(NodeEvent.Tap, this, this.use);
    this.show();
  }

  protected override readonly reactions = drawsAt([CmdCode.ChangePlayerPersonality, CmdCode.ActiveDesignation], () =>
    this.show(),
  );

  private show() {
    const { lblTime, viewTitle, btnUse } = this.view;
    const row = this.getArgs<'PlayerTitleDetailView'>();
    lblTime.text = PlayerProxy.re.getTitleTimeLimitStr(row.designationRefId);
    viewTitle.setData(row);
    // Comes after `setData` so that the title is in full colour here, whether or not the player
    // has it.
    viewTitle.viewTitle.gray = false;
    const isNew = PlayerProxy.re.isNewTitleById(row.designationRefId);
    // A new title has to be activated before it can be worn, so this test comes first.
    btnUse.label = isNew ? Lang.p625 : this.isWorn ? Lang.p626 : Lang.p627;
  }

  private get isWorn() {
    return this.getArgs<'PlayerTitleDetailView'>().designationRefId === GlobalData.player.titleId;
  }

  private use() {
    const { designationRefId: refId } = this.getArgs<'PlayerTitleDetailView'>();
    const titles = PlayerProxy.re;
    if (titles.isNewTitleById(refId)) {
      titles.requestActiveDesignation(refId);
      return;
    }
    // Taking a title off needs no check. Only putting one on can be refused.
    const problem = this.isWorn ? '' : whyNot(refId);
    if (problem) return UIHelper.showTips(problem);
    const { designation } = CmdPlayerPersonalityType;
    // Id 0 means no title and takes off the worn one.
    titles.requestChangePlayerPersonality(designation, this.isWorn ? 0 : refId);
  }
}

/**
 * Returns the text that tells why a title can't be worn, or an empty string if it can. The order
 * matters: the later checks need the title's data to exist.
 */
function whyNot(refId: number) {
  const title = PlayerProxy.re.getDesignationInfo(refId);
  if (!title) return Lang.p628;
  if (!title.active) return Lang.p629;
  // An `overTime` of 0 means no end. With an `overTime` of 1000, the title can still be worn at a
  // server time of 1000, but not at 1001.
  return title.overTime > 0 && TimerUtils.serverTime > title.overTime ? Lang.p630 : '';
}
