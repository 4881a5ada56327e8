/** Dialog with another player's battle team: each talent (staff member) with its vehicle and pet. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdOtherPetVO, CmdOtherTalentVO, CmdOtherVehicleVO } from '../../../gen/proto/friend_pb';
import { OtherBattleTalentDialogUI } from '../../../gen/ui/ui/friend/OtherBattleTalentDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { ItemVO } from '../../../model/item/ItemVO';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { VehicleRefMgr } from '../../../model/vehicle/config/VehicleRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { drawStars } from '../common/item/drawStars';
import { OtherBattleTalentItem } from './item/OtherBattleTalentItem';
import { type PlayerFact, PlayerFactItem } from './item/PlayerFactItem';

/**
 * Requests another player's battle team on opening and keeps the detail boxes hidden until the
 * reply arrives. The reply is sorted by power and listed, and the strongest talent is shown first.
 * Each tap on a row then redraws the same detail area from the stored team, without a new request.
 * Vehicle and pet are optional, so their parts also draw an empty state.
 */
declare global {
  interface ScreenArgs {
    OtherBattleTalentDialog: readonly [playerId: number, serverId?: number];
  }
}

/** Maximum number of a pet's stars in one colour. The next star replaces them with one star of another colour. */
const STAR_TIER = 5;

export class OtherBattleTalentDialog extends BaseMediator<OtherBattleTalentDialogUI> {
  static override readonly NAME = 'OtherBattleTalentDialog';
  override readonly layout = OtherBattleTalentDialogUI;

  /**
   * The team, strongest first. Row indexes and the selected index refer to this order, not to that
   * of the reply.
   */
  private talents: CmdOtherTalentVO[] = [];
  private selected = 0;

  override onInitUI() {
    const { boxTalent, boxVehicle, boxPet } = this.view;
    for (const box of [boxTalent, boxVehicle, boxPet]) box.visible = false;
    const [playerId, serverId] = this.getArgs<'OtherBattleTalentDialog'>();
    // A missing server id is sent as 0.
    FriendProxy.re.sendOtherBattleTalent(playerId, serverId ?? 0);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.OtherBattleTalent]: (reply) => this.showTalents(reply),
  };

  private showTalents({ power, canBattleCount, talent }: NewsBodies[typeof CmdCode.OtherBattleTalent]) {
    const { lbPower, lbCount, listTalent } = this.view;
    // Sorts a copy, so the reply keeps its own order. The difference is converted because a sort
    // comparator must give a plain number, and a bigint would throw.
    this.talents = [...talent].sort((a, b) => Number(b.power - a.power));
    lbPower.text = Lang.Lang.l20 + MathUtil.brief(power);
    // Members in the team against the places available, such as 3/5.
    lbCount.text = `${talent.length}/${canBattleCount}`;
    // The first callback runs when a row is picked; the second tells the list which row to mark as
    // selected.
    GameUtil.setSelectableList(
      listTalent,
      this.talents,
      OtherBattleTalentItem,
      (index: number) => this.show(index),
      (index: number) => index === this.selected,
    );
    EmptyTip.checkTip(!talent.length, '尚无门客上阵', listTalent);
    // An empty team has no element 0 to take apart, so the boxes stay hidden and only the empty
    // tip appears.
    if (talent.length) this.show(0);
  }

  /**
   * Draws one talent with everything that belongs to it. The index must be within the team.
   * Optional parts are redrawn even if absent, or those of the previous talent would remain.
   */
  private show(index: number) {
    this.selected = index;
    const { talentRefId, star, level, power, ope, vehicle, pet } = this.talents[index];
    const { view } = this;
    const row = TalentRefMgr.it.getTalentRefById(talentRefId);
    const facts: PlayerFact[] = [
      ['等级', level + Lang.t43],
      ['势力', MathUtil.brief(power)],
      ['经营', MathUtil.brief(ope)],
    ];
    for (const box of [view.boxTalent, view.boxVehicle, view.boxPet]) box.visible = true;
    // A talent without a config row gets an empty name, but its level, power and stars are still
    // shown.
    view.lbName.text = row?.name ?? '';
    view.imgPainting.skin = PathUtil.getPaintingLargeBg(row && { imgTalentBg: row.imgTalentBg, sex: row.sex });
    view.imgPainting.hideOld();
    view.stars.setData(star);
    GameUtil.setList(view.listFacts, facts, PlayerFactItem);
    this.showVehicle(vehicle);
    this.showPet(pet);
  }

  private showVehicle(vehicle?: CmdOtherVehicleVO) {
    const { imgVehicleBg, imgVehicle, lbVehicle, boxVehicleStars } = this.view;
    // Without a vehicle there is no config row either, so the background falls back to the empty
    // one, the icon is blank and no stars are drawn.
    const row = vehicle && VehicleRefMgr.it.getVehicleRefById(vehicle.itemRefId);
    imgVehicleBg.skin = `ui/common/pj/wupin/djk_${row?.order ?? 'empty'}.png`;
    imgVehicle.skin = vehicle ? new ItemVO(vehicle.itemRefId).getItemIcon() : '';
    imgVehicle.hideOld();
    lbVehicle.text = vehicle ? `LV.${vehicle.level}` : '未配座驾';
    // The quality is the number of stars here, all in the first colour.
    drawStars(boxVehicleStars, row?.quality ?? 0, 1);
  }

  private showPet(pet?: CmdOtherPetVO) {
    const { cellPet, lbPet, lbPetStage, lbPetBreak, boxPetStars } = this.view;
    const item = pet ? new ItemVO(pet.itemRefId) : null;
    cellPet.setData(item);
    cellPet.mouseEnabled = false;
    // Without a pet, the cell would show a button for adding one.
    cellPet.visible = !!pet;
    lbPet.text = pet ? `Lv.${pet.level}` : '未携灵宠';
    lbPetStage.text = pet ? pet.injectionLevel + Lang.p908 : '';
    // Without a pet the level counts as 0, which leaves the star box empty.
    const { breakLevel = 0 } = pet ?? {};
    lbPetBreak.text = pet ? `突破${breakLevel}${Lang.t43}` : '';
    lbPetBreak.color = item?.orderColor ?? '';
    // Level 7 gives 7 % 5 = 2 stars of colour 2. At level 5 the remainder is 0, so the minimum
    // supplies 5 stars of colour 1 instead of none; level 10 likewise gives 5 stars of colour 2.
    // Level 0 gives 0 stars.
    drawStars(
      boxPetStars,
      breakLevel % STAR_TIER || Math.min(breakLevel, STAR_TIER),
      Math.ceil(breakLevel / STAR_TIER),
    );
  }
}
