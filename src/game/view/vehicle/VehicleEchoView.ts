/**
 * Screen with the echoes (共鸣) of a vehicle. Each is a bonus that the player can activate when all inscriptions have a
 * certain grade.
 */
import { ColorConsts } from '../../../core/defs/Colors';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdVehicleInfoVO } from '../../../gen/proto/vehicle_pb';
import { VehicleEchoViewUI } from '../../../gen/ui/ui/vehicle/VehicleEchoViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { FightAttributionVO } from '../../../model/talent/FightAttributionVO';
import { VehicleInscriptionLevelRefMgr } from '../../../model/vehicle/config/VehicleInscriptionLevelRefMgr';
import {
  type VehicleInscriptionRef,
  VehicleInscriptionRefMgr,
} from '../../../model/vehicle/config/VehicleInscriptionRefMgr';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CommonTagBtn2 } from '../common/item/CommonTagBtn2';
import { echoRows, VehicleEchoAttrItem } from './item/VehicleEchoAttrItem';
import { VehicleEchoEffect } from './VehicleEchoEffect';

declare global {
  interface ScreenArgs {
    VehicleEchoView: { readonly vo: CmdVehicleInfoVO };
  }
}

/**
 * Colour of the counter once all parts have the required grade. Until then it is red.
 */
const GREEN = '#3c8a4a';

/**
 * The vehicle is read from the arguments each time, and the only state kept here is the selected
 * tab. Tapping a tab just redraws. Activating an echo sends a request, and the notification that
 * follows runs open, which selects a tab from the vehicle's level again.
 */
export class VehicleEchoView extends BaseMediator<VehicleEchoViewUI> {
  static override readonly NAME = 'VehicleEchoView';
  override readonly layout = VehicleEchoViewUI;

  private selected = 0;
  private effect!: VehicleEchoEffect;

  override onInitUI() {
    const { view } = this;
    this.effect = new VehicleEchoEffect(view.panelEff);
    view.btn.on(NodeEvent.Tap, this, this.activate);
    opens(view.btnTotalValue, 'VehicleEchoValueView', () => ({ vo: this.vehicle }));
    VehicleUtil.putContainer(this.vehicle.itemRefId, view.boxVehicle, 0.6, '', 0.8);
    // Comes after the effect is created, because drawing a stage already shows its effect.
    this.open();
  }

  /**
   * Calls open rather than draw, so that the selected tab moves on with the new level.
   */
  protected override readonly reactions: Reactions = { [CmdCode.VehicleInscriptionEffectLevelUp]: () => this.open() };

  private get vehicle() {
    return this.getArgs<'VehicleEchoView'>().vo;
  }

  private get stages() {
    return VehicleInscriptionRefMgr.it.getListByVehicleId(this.vehicle.itemRefId);
  }

  private open() {
    // Level 2 selects index 2, the third tab. With five stages, level 5 is held at index 4, the
    // last one. Without stages the result is -1, and draw then shows no details.
    this.selected = Math.min(this.vehicle.inscriptionEffectLevel, this.stages.length - 1);
    this.draw();
  }

  private draw() {
    const { stages } = this;
    const { listTab } = this.view;
    listTab.itemRender = CommonTagBtn2;
    listTab.renderHandler = (cell: CommonTagBtn2, index: number) => {
      const name = `${VehicleEchoView.NAME}_tab_${index}`;
      cell.setVarNameAndData(name, stages[index].name, index === this.selected);
      // The badge marks a stage that is ready to be activated: it isn't active yet, but all parts
      // have the required grade.
      RPMgr.setIcon(!this.isActive(stages[index]) && this.met(stages[index]) === this.parts, cell);
      // Draws all tabs again, because the highlight has to leave the old tab as well as reach the
      // new one.
      cell.clickHandler = () => {
        this.selected = index;
        this.draw();
      };
    };
    // The list gets a copy, so the array from the config manager isn't handed to the user
    // interface.
    listTab.array = [...stages];
    if (stages[this.selected]) this.showStage(stages[this.selected]);
  }

  private get parts() {
    return this.vehicle.inscriptions.length;
  }

  /**
   * A stage's order runs one ahead of the vehicle's level: at level 2, stages up to order 3 are
   * active and order 4 isn't.
   */
  private isActive({ order }: VehicleInscriptionRef) {
    return order <= this.vehicle.inscriptionEffectLevel + 1;
  }

  /** Returns how many parts of the vehicle have an inscription whose grade is high enough for this bonus (echo). */
  private met({ order }: VehicleInscriptionRef) {
    const { it } = VehicleInscriptionLevelRefMgr;
    // An inscription without a config row counts as grade 0. For a stage of order 3, the grades 3,
    // 3, 2 and 4 give a result of 3.
    const grades = this.vehicle.inscriptions.map(
      ({ refId }) => it.getVehicleInscriptionLevelRefById(refId)?.order ?? 0,
    );
    return grades.filter((grade) => grade >= order).length;
  }

  private showStage(stage: VehicleInscriptionRef) {
    const { lblName, lblDesc, list, btn, imgActive } = this.view;
    const met = this.met(stage);
    // All parts must have the grade. With three of four, the counter reads (3/4) in red and the
    // button is grey.
    const isMet = met >= this.parts;
    const isActive = this.isActive(stage);
    const paint = (text: string, color: string) => `<font color="${color}">${text}</font>`;
    const grade = VehicleInscriptionLevelRefMgr.it.getOrderName(stage.order);
    lblName.text = stage.name;
    lblDesc.html = StringUtil.format(
      Lang.c64,
      paint(grade, GameUtil.getEchoOrderColor(stage.order)),
      paint(`(${met}/${this.parts})`, isMet ? GREEN : ColorConsts.RED),
    );
    GameUtil.setList(list, echoRows(FightAttributionVO.parseByArr(stage.effect)), VehicleEchoAttrItem);
    btn.label = isMet ? Lang.p625 : Lang.p287;
    // activate reads this grey state to decide whether it may send the request, so it is more than
    // a matter of looks.
    btn.gray = !isMet;
    // Either the button or the mark for an active echo is visible, never both.
    btn.visible = !isActive;
    imgActive.visible = isActive;
    this.effect.show(stage.effName);
  }

  private activate() {
    if (this.view.btn.gray) return;
    // Names only the vehicle, not the stage that is selected on screen.
    VehicleProxy.re.requestVehicleInscriptionEffectLevelUp(this.vehicle.uniqueId);
  }
}
