/**
 * Screen with earlier observatory activities (观星) that are open again. In each, players collect stars to win a suit.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { NodeEvent, type PointerEvent, Tween } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { ClothingReturnConstellationViewUI } from '../../../gen/ui/ui/clothingReturn/ClothingReturnConstellationViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { ClothingReturnProxy } from '../../../model/clothingReturn/ClothingReturnProxy';
import { DressHelper } from '../../../model/dress/DressHelper';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import { LwLog } from '../../../runtime/log/loggers';
import { CircularComponentBuilder } from '../common/component/CircularComponentBuilder';
import type { CircularSelector } from '../common/component/CircularSelector';
import { ClothingReturnConstellationItem } from './item/ClothingReturnConstellationItem';
import { showTimes } from './showTimes';

/**
 * Lets the player turn a wheel of reopened activities and shows the times, the suit and the badge
 * of the one in front. The list is read once on opening; after that, the selected index of the
 * wheel is the only state that decides what is shown. Each new selection runs through the select
 * handler, which redraws the details, while a red-point notice refreshes just the badge on the
 * button. The button opens the main observatory screen for the selected activity.
 */
const RADIUS = 623;
/** Vertical position of the centre of the wheel with the activities, in layout pixels: far above the screen. */
const WHEEL_Y = -400;

export class ClothingReturnConstellationView extends BaseMediator<ClothingReturnConstellationViewUI> {
  static override readonly NAME = 'ClothingReturnConstellationView';
  static override readonly fnId = eFnId.EncoreActivity;
  override readonly layout = ClothingReturnConstellationViewUI;

  /**
   * Filled before the wheel is built, because the wheel's cells and the selection both look up
   * their activity here by index.
   */
  private activities: readonly DynamicActivityVO[] = [];
  private wheel!: CircularSelector;

  /**
   * A negative index of the wheel counts as the first entry, so -1 gives activity 0. With an empty
   * list the result is undefined, which callers have to check.
   */
  private get chosen(): DynamicActivityVO | undefined {
    return this.activities[Math.max(0, this.wheel.selectedIndex)];
  }

  /**
   * The order matters: the wheel needs the list of activities, and the details need the wheel,
   * because the chosen activity is found through its selected index.
   */
  override onInitUI() {
    const { view } = this;
    this.activities = ClothingReturnProxy.re.getClothingReturnBO().getObservatoryVos();
    view.btnGo.on(NodeEvent.Tap, this, this.onGo);
    this.buildWheel();
    this.showChosen();
    Tween.to(view.btnGo, { scaleX: 1.1, scaleY: 1.1 }, 1000, { repeat: true, yoyo: true });
  }

  private buildWheel() {
    const { boxWheel, imgLine } = this.view;
    this.wheel = CircularComponentBuilder.build(boxWheel, RADIUS, new ClothingReturnConstellationItem());
    this.wheel.y = WHEEL_Y;
    // Both handlers are in place before the array and the index are assigned, so that a cell drawn
    // or selected by those assignments already finds them.
    this.wheel.renderHander = (cell: ClothingReturnConstellationItem, index: number) => {
      LwLog.info('circleRenderHandler');
      cell.setData(this.activities[index]);
      const path = ClothingReturnProxy.re.getObservatoryPath(this.activities[index]);
      RPMgr.rebind(cell, path, null, { right: 15, top: 15 });
    };
    this.wheel.selectHander = () => {
      LwLog.info('circleSelectHandler');
      this.showChosen();
    };
    this.wheel.array = this.activities;
    this.wheel.selectedIndex = 0;
    // With a single activity there is nothing to choose, so the wheel and its line are hidden. The
    // wheel still exists with index 0, and the details below work as usual.
    this.wheel.visible = imgLine.visible = this.activities.length > 1;
  }

  private showChosen() {
    const { view, chosen } = this;
    if (!chosen) return;
    showTimes(view, chosen);
    // If the activity has no settings, the suit id falls back to 0.
    DressHelper.putModelWithSuit(
      view.boxAvatar,
      ObservatoryProxy.re.getRefMgr(chosen.activityId)?.getConfigRef()?.suitRefId ?? 0,
    );
    this.showBadge();
  }

  /**
   * Looks up the chosen activity again on each call, so it fits both a new selection and a
   * red-point notice. With no activity, the badge is turned off.
   */
  private showBadge() {
    const { chosen } = this;
    const isOn = !!chosen && RPMgr.isShow(ClothingReturnProxy.re.getObservatoryPath(chosen));
    RPMgr.setIcon(isOn, this.view.btnGo);
  }

  private onGo({ target }: PointerEvent) {
    if (!this.chosen) return;
    ViewMgr.it.pushFrom(target, 'ObservatoryMain', this.chosen.activityId);
  }

  /**
   * Refreshes the button only. The entries in the wheel have their badges bound to their own
   * red-point paths when they are rendered.
   */
  protected override readonly reactions: Reactions = { [NotifyName.ClothingReturnRed]: () => this.showBadge() };
}
