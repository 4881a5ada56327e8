/**
 * Dialog with the saved layouts of a room. The player saves the present layout, or uses, renames or deletes a saved
 * one.
 */
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { escapeMarkup, type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import type { CmdHomeContentVO } from '../../../../gen/proto/home_pb';
import { ManorPlanViewUI } from '../../../../gen/ui/ui/manor/ManorPlanViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import type { Init } from '../../../../runtime/net/protocol/protocol';
import { ManorPlanItem, type PlanSlot } from './item/ManorPlanItem';
import { ManorFurnitureManager } from './ManorFurnitureManager';

declare global {
  interface ScreenArgs {
    /** If `type` is 0, the player saves the layout in `plan`. If it is 1, they choose a saved one. */
    ManorPlanView: readonly [type: number, plan?: string];
  }
}

/**
 * A saved layout as the dialog handles it. `name` and `content` can be missing, so code that reads
 * them falls back to an empty string.
 */
type Plan = Init<CmdHomeContentVO>;

/**
 * The list has this many rows, saved or not. Row indexes run from 0 to 9 and stand for `contentId`
 * 1 to 10.
 */
const SLOTS = 10;
const [NEW, RENAME] = [0, 1];

export class ManorPlanView extends BaseMediator<ManorPlanViewUI> {
  static override readonly NAME = 'ManorPlanView';
  static override readonly fnId = eFnId.manor;
  static readonly TypeSet = 0;
  static readonly TypeUse = 1;
  override readonly layout = ManorPlanViewUI;

  readonly useHeight = 836;
  readonly setHeight = 695;
  private type = ManorPlanView.TypeUse;
  private plan = '';
  private curPlans: PlanSlot[] = [];
  /**
   * Index of the chosen row in `curPlans`, or -1 if no saved layout is chosen.
   */
  private chosen = -1;
  /** True while a layout is being saved or deleted. */
  private isBusy = false;

  override onInitUI() {
    const { btnUse, btnRename, btnDelete } = this.view;
    btnUse.on(NodeEvent.Tap, this, this.onUse);
    btnRename.on(NodeEvent.Tap, this, this.onRename);
    btnDelete.on(NodeEvent.Tap, this, this.onDelete);
    // The first opening takes the same path as a later one, so mode, height and title are set in
    // one place.
    this.onReopen();
  }

  /**
   * Reads the arguments again, because the mode can differ from the last time. The rows are drawn
   * only when the reply to the request reaches `reactions`.
   */
  override onReopen() {
    const [type, plan = ''] = this.getArgs<'ManorPlanView'>();
    const isUse = type === ManorPlanView.TypeUse;
    [this.type, this.plan] = [type, plan];
    this.view.boxUse.visible = isUse;
    this.view.height = isUse ? this.useHeight : this.setHeight;
    this.setTitle(isUse ? Lang.t28 : Lang.t27 + Lang.t28);
    void ManorProxy.re.requestHomePlan();
  }

  protected override readonly reactions: Reactions = { [CmdCode.HomeContentInfo]: (reply) => this.showPlans(reply) };

  private showPlans(list: readonly CmdHomeContentVO[]) {
    // Puts each layout in the row that matches its `contentId`, and null in the other rows. If the
    // server sends ids 1 and 3, rows 0 and 2 are filled and the remaining eight are empty.
    this.curPlans = Array.from({ length: SLOTS }, (_, slot) => [
      this.type,
      list.find(({ contentId }) => contentId === slot + 1) ?? null,
    ]);
    this.draw();
  }

  private draw() {
    const { list } = this.view;
    // Each redraw drops the choice, so after renaming or deleting the player has to choose again
    // before using a button.
    this.chosen = -1;
    if (this.type === ManorPlanView.TypeSet) {
      GameUtil.setMouseHandlerList(list, this.curPlans, ManorPlanItem, (index: number) => this.onSlot(index));
      return;
    }
    // Choosing an empty row also sets -1, which makes the buttons show the tip instead of acting
    // on nothing.
    const choose = (index: number) => {
      this.chosen = this.curPlans[index][1] ? index : -1;
    };
    GameUtil.setSelectableList(list, this.curPlans, ManorPlanItem, choose, (index: number) => index === this.chosen);
  }

  // ---- saving the present layout

  private onSlot(index: number) {
    const [, plan] = this.curPlans[index];
    if (!plan) {
      // An empty row needs a name first. For the third row, `index` is 2, the suggested name ends
      // in 3 and the layout is saved with `contentId` 3.
      this.askName(this.view.list, NEW, `${Lang.t28}${index + 1}`, (name) =>
        this.keep({ contentId: index + 1, name, content: this.plan }),
      );
      return;
    }
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(this.view.list));
    // Saving over an existing layout keeps its id and name and replaces only the content, once the
    // player has confirmed.
    UIHelper.showConfirmView(this.ask(Lang.t31, plan), () => this.keep({ ...plan, content: this.plan }));
  }

  /**
   * The name is text that a player typed, so it is escaped before it goes into the question.
   * Otherwise markup characters in it would be read as formatting.
   */
  private ask(question: string, { name = '' }: Plan) {
    return StringUtil.format(question, escapeMarkup(name));
  }

  /** Saves the layout, and closes the dialog when the server has accepted it. */
  private async keep({ contentId, name, content }: Plan) {
    // If saving fails, the dialog stays open with its rows unchanged, and the player can try
    // again.
    if (!(await this.send(() => ManorProxy.re.requestSetHomePlan({ contentId, name, content })))) return;
    UIHelper.showTips(Lang.t33);
    this.destroy();
  }

  /**
   * Sends a request. Returns false if it fails, if another one is still running, or if the dialog has closed meanwhile.
   */
  private async send(request: () => Promise<unknown>) {
    if (this.isBusy) return false;
    this.isBusy = true;
    // A rejected request becomes false here, so the line that clears `isBusy` still runs and later
    // requests aren't blocked.
    const isDone = await request().then(
      () => true,
      () => false,
    );
    this.isBusy = false;
    return isDone && !this._isClose;
  }

  private askName(from: Node, mode: number, name: string, named: (name: string) => unknown) {
    ViewMgr.it.pushFrom(from, 'ManorPlanRenameView', [mode, name, named]);
  }

  // ---- using, renaming and deleting layouts

  /** Returns the chosen layout. If there is none, a tip asks the player to choose one. */
  private planOrTip() {
    // With `chosen` at -1 the lookup gives undefined, and an empty row holds null. Both count as
    // no choice.
    const plan = this.curPlans[this.chosen]?.[1];
    if (!plan) UIHelper.showTips(Lang.t32);
    return plan;
  }

  private onUse({ target }: PointerEvent) {
    const plan = this.planOrTip();
    if (!plan) return;
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
    UIHelper.showConfirmView(this.ask(Lang.t29, plan), () => {
      ManorFurnitureManager.ins().setCustomDecoration(plan.content ?? '');
      this.destroy();
    });
  }

  private onRename() {
    // The index is kept now, because a redraw can set `chosen` back to -1 before the player has
    // entered a name.
    const [plan, index] = [this.planOrTip(), this.chosen];
    if (!plan) return;
    this.askName(this.view.btnRename, RENAME, plan.name ?? '', async (name) => {
      const { contentId, content } = plan;
      // Renaming uses the same request as saving, so the old content is sent along with the new
      // name.
      const renamed = { contentId, content, name };
      if (await this.send(() => ManorProxy.re.requestSetHomePlan(renamed))) this.change(index, renamed);
    });
  }

  private onDelete({ target }: PointerEvent) {
    const [plan, index] = [this.planOrTip(), this.chosen];
    if (!plan) return;
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
    UIHelper.showConfirmView(this.ask(Lang.t30, plan), async () => {
      const { contentId } = plan;
      if (await this.send(() => ManorProxy.re.requestDeleteHomePlan({ contentId }))) this.change(index, null);
    });
  }

  /**
   * Updates one row from what was just sent, without asking the server for the whole list again.
   * Null empties the row.
   */
  private change(index: number, plan: Plan | null) {
    this.curPlans[index] = [this.type, plan];
    this.draw();
  }
}
