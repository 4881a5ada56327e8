/** Screen with the basic attributes of a kind of pet. Players who have owned such a pet can claim a reward here. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdPetInfoVO } from '../../../gen/proto/pet_pb';
import { PetPreviewViewUI } from '../../../gen/ui/ui/pet/PetPreviewViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { PetRef } from '../../../model/pet/config/PetRefMgr';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { PetNormalAttrItem } from './item/PetNormalAttrItem';
import { showPetHeader } from './petHeader';

declare global {
  interface ScreenArgs {
    /**
     * The pet is optional, as the screen can also show a kind of pet without a particular one. The
     * level then reads 0 and the power is worked out from the row's id alone.
     */
    PetPreviewView: readonly [type: number, row: PetRef, pet?: CmdPetInfoVO];
  }
}

/**
 * draw builds the whole screen from the arguments and the current state of PetProxy. It runs on
 * opening, on reopening and after the notifications below, so takeGift merely sends its request
 * and leaves the display to the next draw.
 */
export class PetPreviewView extends BaseMediator<PetPreviewViewUI> {
  static override readonly NAME = 'PetPreviewView';
  static override readonly fnId = eFnId.pet;
  override readonly layout = PetPreviewViewUI;

  override onInitUI() {
    this.view.btnActiveGift.on(NodeEvent.Tap, this, this.takeGift);
    this.draw();
  }

  /**
   * Redraws the content without binding the button again; a second listener would send the request
   * twice.
   */
  override onReopen() {
    this.draw();
  }

  /**
   * PetGift is what turns the button into the taken mark after a claim. ItemBc covers changes in
   * the player's items.
   */
  protected override readonly reactions = drawsAt([CmdCode.ItemBc, CmdCode.PetGift], () => this.draw());

  private draw() {
    const { view } = this;
    const [, row, pet] = this.getArgs<'PetPreviewView'>();
    showPetHeader(view, row, pet);
    view.titleName.text = Lang.t42;
    view.txtPower.text = MathUtil.brief(PetUtil.getPetPower(row.refId, pet));
    view.txtLevel.text = `LV.${pet?.level ?? 0}`;
    // Pairs each attribute type with the pet's id for the list entry. An attrId of 1,2,5 with
    // refId 301 gives [1, 301], [2, 301] and [5, 301].
    const rows = row.attrId.split(',').map((type) => [Number(type), row.refId] as const);
    GameUtil.setList(view.listNormalAttr, rows, PetNormalAttrItem);
    this.showGift(row);
    this.showSkill(row);
  }

  /**
   * The reward has three states. For a pet not yet owned, the button is grey with its own label;
   * once owned, it is active; after the claim, it gives way to the taken mark.
   */
  private showGift({ refId, activeReward }: PetRef) {
    const { btnActiveGift, imgActiveTaken, itemActiveGift, lblReward } = this.view;
    const { re } = PetProxy;
    const isKnown = re.getPetIsActive(refId);
    const isTaken = re.getPetIsGetActiveGift(refId);
    // Only the first item of the reward is shown. If the list is empty, gift is undefined and the
    // name is left blank.
    const [gift] = ItemUtils.design2itemList(activeReward);
    btnActiveGift.gray = !isKnown;
    btnActiveGift.label = isKnown ? Lang.p200 : Lang.t47;
    btnActiveGift.visible = !isTaken;
    imgActiveTaken.visible = isTaken;
    RPMgr.setIcon(re.isPetCanActive(refId), btnActiveGift);
    itemActiveGift.setData(gift);
    lblReward.text = gift?.itemName ?? '';
  }

  private showSkill({ refId }: PetRef) {
    const { boxSkill, lblNoSkill, imgSkill, lbSkill, lbSkillLevel, htmlSkill } = this.view;
    const skill = PetUtil.getPetSkill(refId);
    boxSkill.visible = !!skill;
    lblNoSkill.visible = !skill;
    // The box and the label for a missing skill exclude each other. Without a skill, the method
    // must stop here, as the lines below read its fields.
    if (!skill) return;
    imgSkill.skin = PathUtil.petSkillIcon(skill.icon);
    lbSkill.text = skill.name;
    lbSkillLevel.text = `LV${skill.level}`;
    htmlSkill.html = skill.desc;
  }

  /**
   * Repeats the checks behind the button's look, because the state may have changed since the last
   * draw. A reward already taken is ignored silently, while a pet not yet owned brings up a tip,
   * which also explains the grey button.
   */
  private takeGift() {
    const [, row] = this.getArgs<'PetPreviewView'>();
    if (PetProxy.re.getPetIsGetActiveGift(row.refId)) return;
    if (!PetProxy.re.getPetIsActive(row.refId)) return UIHelper.showTips(Lang.languagePet.petNotGet);
    PetProxy.re.requestPetGift(row.refId);
  }
}
