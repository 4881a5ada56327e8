/** Functions that place, scale and build parts of screens, and open dialogs for messages, items and rewards. */
import { EMGFnId } from '../../../core/defs/EMGFnId';
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import type { Button, Component, Image, Node } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { EventCenter } from '../../../framework/EventCenter';
import type { ScreenName } from '../../../gen/screens';
import type { BaseMediator } from '../common/BaseMediator';
import { LayerMgr } from '../common/LayerMgr';
import { SMediator } from '../common/SMediator';
import { GameTipArgs } from './GameTipArgs';
import { GoodsTipVO } from './GoodsTipVO';
import { listItemToCenter } from './listSizes';
import * as parts from './parts';

export class ViewTipsHelper {
  /** Layout of tab buttons in a row. */
  static readonly tabItem = 'ui/common/TabItem';
  /** Layout of tab buttons at the side of a screen. */
  static readonly tabItem1 = 'ui/common/TabItem1';

  // ---- dialogs of the framework

  static showGameTips(source: Partial<GameTipArgs>) {
    ViewTipsHelper.showGameTipsByArgs(GameTipArgs.create(source));
  }

  static showGameTipsByArgs(args: GameTipArgs) {
    AppFacade.it.sendJumpByFnId(EMGFnId.GameTips, args);
  }

  static showGoodsTip(item: unknown, count: number) {
    AppFacade.it.sendJumpByFnId(EMGFnId.GoodsTip, GoodsTipVO.create(item, count));
  }

  static showGoodsSaleTip(item: unknown, count: number) {
    AppFacade.it.sendJumpByFnId(EMGFnId.GoodsSaleTip, GoodsTipVO.create(item, count).setDefaultChooseCount());
  }

  static showGoodsUseTip(item: unknown, count: number) {
    AppFacade.it.sendJumpByFnId(EMGFnId.GoodsUseTip, GoodsTipVO.create(item, count).setDefaultChooseCount());
  }

  static showRewardGetTip(args: unknown) {
    AppFacade.it.sendJumpByFnId(EMGFnId.RewardGet, args);
  }

  static goodsObtainTip(item: unknown, tip = true) {
    if (tip) ViewTipsHelper.showGoodsTip(item, 0);
  }

  static showTips() {}

  static showObtainTip() {}

  // ---- centring and scaling

  /** Moves a node to the middle of its parent. The node then scales and turns around its own middle. */
  static layoutCenter<T extends Node>(node: T): T {
    const { parent } = node;
    if (!parent) return node;
    node.pivotX = Math.floor(node.width / 2);
    node.pivotY = Math.floor(node.height / 2);
    node.pos(Math.floor(parent.width / 2), Math.floor(parent.height / 2));
    return node;
  }

  static center<T extends Node>(node: T): T {
    const { parent } = node;
    if (parent) node.pos(Math.floor((parent.width - node.width) / 2), Math.floor((parent.height - node.height) / 2));
    return node;
  }

  /**
   * Centres a picture, and scales it by `width` / screen width or `height` / screen height, whichever is larger.
   * Returns the scale.
   */
  static scaleBgImage(image: Image, width = 750, height = 1334): number {
    const page = LayerMgr.it.container;
    const scale = Math.max(width / page.width, height / page.height);
    image.anchorX = image.anchorY = 0.5;
    image.scale.set(scale);
    image.pos(page.width / 2, page.height / 2);
    return scale;
  }

  static readonly listItemToCenter = listItemToCenter;

  // ---- scripts that are attached to nodes

  /** Returns the node's script of class `type`. Adds one if the node has none. */
  static regScript<T extends Component>(node: Node, type?: new () => T): T | undefined {
    const script = type && (node.getComponent(type) ?? node.addComponent(type));
    if (script instanceof SMediator) script.awaken();
    return script;
  }

  /**
   * Returns the node's script of class `type`. Adds one if the node has none. Runs the script's `flush` at once, even
   * if the node isn't on the stage yet.
   */
  static regScriptFlush<T extends Component & { flush(): unknown }>(node: Node, type?: new () => T): T | undefined {
    const script = ViewTipsHelper.regScript(node, type);
    script?.awaken();
    script?.flush();
    return script;
  }

  static destroyAllComponent(node: Node) {
    node.removeComponents();
    freeEdges(node);
  }

  static destroyComponent(node: Node, type?: new (...args: any[]) => Component) {
    if (type) node.removeComponents(type);
    freeEdges(node);
  }

  // ---- building parts of screens from layouts

  static readonly getUIDataByName = parts.getUIDataByName;
  static readonly getUIByUIMap = parts.getUIByUIMap;
  static readonly dynamicCreateUI = parts.dynamicCreateUI;
  static readonly dealExtUI = parts.dealExtUI;
  static readonly dealExtImg = parts.dealExtImg;
  static readonly dealExtLabel = parts.dealExtLabel;
  static readonly dealExtDiv = parts.dealExtDiv;
  static readonly destroyUI = parts.destroyUI;

  static createTabItem(
    name: string,
    label: string,
    scene = ViewTipsHelper.tabItem,
    labelSize?: number,
    width?: number,
    height?: number,
  ): Button | null {
    const button = parts.getUIByUIMap<Button>(scene, 'btn');
    if (!button) return null;
    const sizes = { labelSize, width, height };
    for (const [key, value] of Object.entries(sizes)) if (value) Object.assign(button, { [key]: value });
    return Object.assign(button, { name, label });
  }

  /** Resolves when a screen has closed. */
  static awaitCloseUI(view: ScreenName | BaseMediator): Promise<unknown> {
    const name = typeof view === 'object' ? view.getMediatorName() : view;
    return EventCenter.wait<string>(MGNotifyName.EVENT_MEDIATOR_CLOSE, ViewTipsHelper, (closed) => closed === name);
  }
}

function freeEdges(node: Node) {
  node.left = node.right = node.top = node.bottom = node.centerX = node.centerY = undefined;
}
