/**
 * Dialog for a stall of the cross-server market that has only one slot. Shows the character of the player who holds it.
 */
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { drawsAt } from '../../../../framework/Mediator';
import { KFStallSingleInfoViewUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallSingleInfoViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import type { KFStallPointVO } from '../../../../model/stall/KFStallPointVO';
import type { KFStallVO } from '../../../../model/stall/KFStallVO';
import { StallProxy } from '../../../../model/stall/StallProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { askBeforeGuildmate } from '../kfItem/askBeforeGuildmate';
import { countSeat, holderName, incomeText, seatsText, showKeeper } from '../kfItem/marketLook';

/**
 * The getters stallVo and seat fetch the present data each time, and show redraws everything from
 * them after a server message. The figure is the exception: showHolder remembers whose character
 * is on display and changes it only when the holder does. A slot without a player shows the keeper
 * and his furniture, a taken one the player's dressed model. The button for an attack leads on to
 * the challenge dialog, after a question if the holder is a guildmate.
 */
declare global {
  interface ScreenArgs {
    KFStallSingleInfoView: { stallVo: KFStallVO };
  }
}

/**
 * Index of the stall's only slot, as getInfo expects it.
 */
const SEAT = 1;
const STANDS = { x: 213, y: 352, scale: 0.95 };
const CHALLENGE = 'KFStallChallengeView';

export class KFStallSingleInfoView extends BaseMediator<KFStallSingleInfoViewUI> {
  static override readonly NAME = 'KFStallSingleInfoView';
  static override readonly fnId = eFnId.kfStall;
  override readonly layout = KFStallSingleInfoViewUI;
  override readonly opensAnew = true;

  /** ID of the player whose character is shown; 0 for the stall's keeper. */
  private holderId = -1;

  private get stallVo() {
    return KFStallMgr.it.present(this.getArgs<'KFStallSingleInfoView'>().stallVo);
  }

  private get seat() {
    return this.stallVo.getInfo(SEAT);
  }

  override onInitUI() {
    const { view, stallVo } = this;
    view.lbTitle.text = stallVo.ref.name;
    view.viewIcon.setData(stallVo);
    view.viewRes.dataSource = eItem.STALL_STRENGTH;
    view.btnAdd.on(NodeEvent.Tap, this, (event: PointerEvent) => StallProxy.re.buyStallStrength(event));
    view.btnGrab.on(NodeEvent.Tap, this, this.grab);
    // Only the first item of the configured cost is shown, and a missing one reads as 0.
    const [cost] = ItemUtils.design2itemList(GameUtil.getConstantRefValue('kfStallPowerConsume'));
    view.imgCost.skin = cost?.getItemIcon() ?? '';
    view.lbCost.text = `${cost?.count ?? 0} ${Lang.c99}`;
    this.show();
  }

  protected override readonly reactions = drawsAt([CmdCode.KfStallUpdateBc, CmdCode.KfStallInfo], () => this.show());

  private show() {
    const { view, stallVo, seat } = this;
    view.lbSeats.text = seatsText(stallVo);
    view.lbIncome.text = incomeText(stallVo);
    view.imgIncome.skin = stallVo.incomeIcon;
    view.lbName.text = holderName(seat);
    view.imgEnemy.visible = view.lbEnemy.visible = !!seat?.isMyEnemy;
    view.lbPower.text = MathUtil.brief(seat?.getPower() ?? 0);
    view.bar.value = seat?.health ?? 0;
    this.showHolder(seat);
    // The end of a countdown hides this box. It must be made visible again before the next one
    // starts, or the time of a new holder would stay hidden.
    view.boxTime.visible = true;
    countSeat(view.lbTime, seat?.endTime ?? 0, () => Object.assign(view.boxTime, { visible: false }));
  }

  /**
   * A missing slot falls back to the empty object, which gives player 0 and isPlayers false. It is
   * therefore drawn like a slot of the keeper.
   */
  private showHolder({ playerId = 0, isPlayers = false, clothingRefIds = [] }: Partial<KFStallPointVO> = {}) {
    // Redraws come with each server message, so the figure is left alone while the holder is the
    // same. The first call gets past this check even for the keeper, because holderId starts at -1
    // and his ID is 0.
    if (playerId === this.holderId) return;
    this.holderId = playerId;
    const { boxModel, boxKeeper, imgFurniture } = this.view;
    // The previous player's model is hidden first, so that it does not stand there under the new
    // name while the clothes load.
    boxModel.visible = false;
    showKeeper(boxKeeper, imgFurniture, !isPlayers, STANDS);
    if (!isPlayers) return;
    // The clothes can arrive after the dialog has closed, so the callback checks _isClose before
    // it touches the box.
    DressHelper.putModelWithClothes(boxModel, clothingRefIds, () => {
      if (!this._isClose) boxModel.visible = this.holderId === playerId;
    });
  }

  private grab({ target }: PointerEvent) {
    // Both values are read once at the tap. The question about a guildmate and the challenge
    // dialog then refer to the same slot, even if an update arrives in between.
    const { stallVo, seat: stallPointVO } = this;
    if (!stallPointVO) return;
    askBeforeGuildmate(stallPointVO, () => {
      ViewMgr.it.pushFrom(target, CHALLENGE, { stallVo, stallPointVO });
      this.destroy();
    });
  }
}
