/**
 * Screen of the factories (百味坊), where the player's talents (staff members) make items. The player can also tap rivals
 * who walk past, and rob their factories.
 */
import { FunctionOpenRefMgr } from '../../../../core/config/FunctionOpenRefMgr';
import { CGuideUid } from '../../../../core/defs/CGuideUid';
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { hearTaps } from '../../../../core/util/listBinding';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { SuperFactoryNewViewUI } from '../../../../gen/ui/ui/superFactory/SuperFactoryNewViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import type { ScreenFor } from '../../../../mg/view/common/screenArgs';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemVO } from '../../../../model/item/ItemVO';
import { GlobalData } from '../../../../model/player/GlobalData';
import { wholeYield } from '../../../../model/superFactory/factoryYield';
import type { SuperFactoryInfoVO } from '../../../../model/superFactory/SuperFactoryInfoVO';
import { SuperFactoryProxy } from '../../../../model/superFactory/SuperFactoryProxy';
import { SuperFactoryRefMgr } from '../../../../model/superFactory/SuperFactoryRefMgr';
import { SuperFactoryUtil } from '../../../../model/superFactory/SuperFactoryUtil';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { countDown, stopCountDown } from '../../common/countDown';
import { drawTeam } from '../../common/team/TeamSlots';
import { SuperFactoryNewItem } from './item/SuperFactoryNewItem';
import type { SuperFactoryPlayerItem } from './item/SuperFactoryPlayerItem';
import { RivalStreet } from './RivalStreet';

export class SuperFactoryNewView extends BaseMediator<SuperFactoryNewViewUI> {
  static override readonly NAME = 'SuperFactoryNewView';
  static override readonly fnId = eFnId.supper;
  override readonly layout = SuperFactoryNewViewUI;

  /**
   * Position in getAllRefs(), not a factory id. Code that needs the id goes through `row`.
   */
  private selected = 0;
  /** Id of the factory that the player can rob when they tap a rival on the street. */
  private factoryRefId = 1;
  /**
   * Assigned in onInitUI() because it needs the panel from the view, hence the `!`. Nothing may
   * use it before then.
   */
  private street!: RivalStreet;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid72, this.view.btnPurchase);
  }

  override onInitUI() {
    const { view } = this;
    this.setTitle(FunctionOpenRefMgr.it.getFunctionOpenRefById(eFnId.supper)?.name ?? '');
    view.viewRes2.dataSource = eItem.DIAMONDS;
    // The imglueDuo panel starts hidden, and each tap on boxLuDuo below flips it.
    view.btnPurSearch.visible = view.imglueDuo.visible = false;
    this.opens(view.btnPurchase, 'SuperFactoryProductionDialog');
    this.opens(view.btnTermination, 'SuperFactoryAlertDialog');
    this.opens(view.btnPurSearch, 'SuperFactoryPlunderInfoDialog');
    view.imgReward.on(NodeEvent.Tap, this, this.collect);
    view.boxLuDuo.on(NodeEvent.Tap, this, () => {
      view.imglueDuo.visible = !view.imglueDuo.visible;
    });
    this.street = new RivalStreet(
      view.panelPlayer,
      (rival) => this.meet(rival),
      () => this.askRivals(),
    );
    // Draws first from what the proxy already holds, so the screen has content before the server
    // answers. The replies to the two requests below arrive through `reactions`, which draw
    // everything again.
    this.showFactories();
    this.showPlunders();
    void SuperFactoryProxy.re.sendSuperFactoryInfo();
    this.askRivals();
  }

  override onClose() {
    super.onClose();
    // Clears the walkers along with the screen. A walker that reaches the end of the street calls
    // sendNext(), which may call askRivals(), and that must not go on for a closed screen.
    this.street.clear();
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.SuperFactoryInfo, CmdCode.SuperFactoryStart, CmdCode.SuperFactoryComplete], () => {
      // Starting, stopping or collecting sends only a request. The view changes here, once the
      // reply has come in, so the methods that send don't touch the labels themselves.
      this.showFactories();
      this.showPlunders();
    }),
    ...onAny([CmdCode.SuperFactoryPlunderList, CmdCode.SuperFactoryPlunder], () => {
      // show() removes all current walkers and starts again from the head of the list, so each
      // reply replaces the whole street. It also stamps the walkers with factoryRefId, which
      // meet() later reads back.
      this.street.show(SuperFactoryProxy.re.getSuperFactoryPlunderInfos(), this.factoryRefId);
      this.showPlunders();
    }),
    [CmdCode.SuperFactoryPlunderRefreshBc]: () => {
      // Loads the player's factories again, too, because somebody may have robbed them.
      void SuperFactoryProxy.re.sendSuperFactoryInfo();
      return this.askRivals();
    },
  };

  /** Makes a button open a dialog for the selected factory. */
  private opens(button: Node, dialog: ScreenFor<readonly [SuperFactoryInfoVO]>) {
    // Reads the selected factory at the time of the tap, not when the button is set up, so one
    // listener per button serves whichever factory is selected. The tap does nothing if the proxy
    // has no record for that factory.
    button.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      const { factory } = this;
      if (!factory) return;
      ViewMgr.it.pushFrom(target, dialog, [factory]);
    });
  }

  // ---- factories

  private get row() {
    return SuperFactoryRefMgr.it.getAllRefs()[this.selected];
  }

  private get factory() {
    // Undefined if the proxy has no record for the selected row. Callers have to handle that,
    // since a row can be selected on player level alone.
    return this.row && SuperFactoryProxy.re.getSuperFactoryInfoVO(this.row.refId);
  }

  private showFactories() {
    const { view } = this;
    const { listPurchase } = view;
    const rows = SuperFactoryRefMgr.it.getAllRefs();
    // A factory is open if the proxy has a record of it or the player's level is high enough. With
    // a required level of 10, a player at level 8 can open it only if the record exists, while one
    // at level 10 needs no record.
    const isOpen = (index: number) =>
      !!SuperFactoryProxy.re.getSuperFactoryInfoVO(rows[index].refId) || GlobalData.player.level >= rows[index].level;
    listPurchase.itemRender = SuperFactoryNewItem;
    // Without a record, the cell gets the plain config row instead, so setData() has to accept
    // both types.
    listPurchase.renderHandler = (cell: SuperFactoryNewItem, index: number) =>
      cell.setData(
        SuperFactoryProxy.re.getSuperFactoryInfoVO(rows[index].refId) ?? rows[index],
        index === this.selected,
        isOpen(index),
      );
    hearTaps(listPurchase, (index) => {
      // A tap on a closed factory leaves the selection alone and shows the description from its
      // config row.
      if (isOpen(index)) this.select(index);
      else UIHelper.showTips(rows[index].desc);
    });
    // Assigned after the cell class and the handler, so that both are in place when the list draws
    // these rows.
    listPurchase.array = rows;
    // Arrow n belongs to row n, so exactly one shows for rows 0 to 2, and none for a later row.
    [view.imgArrow1, view.imgArrow2, view.imgArrow3].forEach((arrow, index) => {
      arrow.visible = index === this.selected;
    });
    this.showFactory();
  }

  private select(index: number) {
    // Has to come before the next line, because `row` looks up the factory through `selected`.
    this.selected = index;
    this.factoryRefId = this.row.refId;
    // The walkers still carry the id of the factory selected before, and a tap would pass that id
    // to the robbery dialog. They go at once, and the reply to askRivals() brings new ones.
    this.street.clear();
    this.askRivals();
    this.showFactories();
  }

  private showFactory() {
    const { view, row, factory } = this;
    // The label may still be counting for the factory shown before. Left running, that countdown
    // would overwrite the text and swap the buttons of the factory shown now.
    stopCountDown(view.labPurTime);
    // At most one of the two boxes shows: boxPur while the factory runs, boxStart otherwise, also
    // when the player has no record of it. Without a row, both stay hidden.
    view.boxStart.visible = !!row && !factory?.isRunning;
    view.boxPur.visible = !!factory?.isRunning;
    if (!row) return;
    view.labName.text = row.name;
    if (factory?.isRunning) this.showRun(factory);
  }

  private showRun({ reward, productId, plunderedCount, talentRefId, lastTime }: SuperFactoryInfoVO) {
    const { view } = this;
    const loss = GameUtil.getConstantRefNumber('plunderLossExt');
    view.imgItem.skin = new ItemVO(productId).getItemIcon();
    // wholeYield() takes the number of robberies and the loss constant into account, so the amount
    // is worked out again on each redraw. Without a reward the label is emptied, to remove the
    // number of an earlier factory.
    view.labPurNum.text = reward ? MathUtil.brief(wholeYield(reward, plunderedCount, loss)) : '';
    view.labPurPlunderNum.text = `${plunderedCount}/${SuperFactoryUtil.plunderLimit}`;
    drawTeam(view.listTalent, talentRefId);
    // Resets both buttons, because the countdown callback of an earlier run may have swapped them.
    view.btnTermination.visible = true;
    view.imgReward.visible = false;
    // When lastTime is reached, paying to stop early makes no sense any more, so the stop button
    // gives way to the reward picture, whose tap runs collect(). This happens locally, without a
    // message from the server.
    countDown(view.labPurTime, lastTime, () => {
      view.labPurTime.text = Lang.p181;
      view.btnTermination.visible = false;
      view.imgReward.visible = true;
    });
  }

  private collect() {
    if (!this.factory) return;
    // The false marks a normal collection. SuperFactoryAlertDialog sends true in the same place
    // for the paid early stop.
    void SuperFactoryProxy.re.sendSuperFactoryComplete(this.factory.refId, false);
  }

  // ---- rivals to rob

  private askRivals() {
    // Returns nothing to the caller. The answer arrives as SuperFactoryPlunderList, whose reaction
    // fills the street.
    void SuperFactoryProxy.re.sendSuperFactoryPlunderList(this.factoryRefId);
  }

  private showPlunders() {
    const { lablueDuoNum, lbLuDuoCount } = this.view;
    // Both numbers are read anew on each call and not stored here, so every reaction that may
    // change them has to call this method.
    const { plundersLeftToday, plundersToday } = SuperFactoryUtil;
    lablueDuoNum.text = StringUtil.format(Lang.x31, plundersLeftToday);
    lbLuDuoCount.text = `${plundersLeftToday}/${plundersToday}`;
  }

  /**
   * Uses the factory id held by the tapped walker, not the field of this view, so the dialog gets
   * the id that the walker was set up with.
   */
  private meet({ info, factoryRefId }: SuperFactoryPlayerItem) {
    // The tips are exclusive: tapping oneself gives this one, even when no robberies are left
    // today.
    if (info.playerId === GlobalData.player.playerId) return UIHelper.showTips(Lang.x30);
    if (!SuperFactoryUtil.plundersLeftToday) return UIHelper.showTips(Lang.x29);
    ViewMgr.it.pushByName('SuperFactoryPlunderDialog', [info, factoryRefId]);
  }
}
