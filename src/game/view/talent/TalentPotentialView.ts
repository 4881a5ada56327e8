/**
 * Screen for the potential (潜能) of a talent (staff member). The player unlocks stars on star maps, which raise the
 * talent's attributes.
 */
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eTalentPotentialType } from '../../../core/defs/eTalentPotentialType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { TalentPotentialViewUI } from '../../../gen/ui/ui/talent/TalentPotentialViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import {
  type TalentProficiencyRef,
  TalentProficiencyRefMgr,
} from '../../../model/talent/config/TalentProficiencyRefMgr';
import { type TalentStarMapRef, TalentStarMapRefMgr } from '../../../model/talent/config/TalentStarMapRefMgr';
import { FightAttributionVO } from '../../../model/talent/FightAttributionVO';
import type { FightAttrVO } from '../../../model/talent/FightAttrVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { fragmentOf } from '../../../model/talent/TalentTables';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TalentPotentialCostItem } from './item/TalentPotentialCostItem';
import { TalentPotentialEffectItem } from './item/TalentPotentialEffectItem';
import { nextStar } from './item/TalentPotentialStarMapItem';
import { TalentPotentialStarTabItem } from './item/TalentPotentialStarTabItem';

/**
 * Presents everything from one number, the talent's `proficiencyLevel`. The getters read it from
 * the proxy each time and derive the next star and the maximum from it, so there is no local copy
 * to keep up to date. `select` is the central step: it sets the current map and redraws the tabs,
 * the map, the effects and the costs. Tapping `btnLight` only sends a request, and the screen
 * changes when the server's message reaches `onLit`, which selects a map again.
 */
declare global {
  interface ScreenArgs {
    TalentPotentialView: readonly [talentId: number, from?: string];
  }
}

const { minAtk, maxAtk, minHp, maxHp, crit, def, damageAdd, damageDel } = eAttributeType;
/**
 * The order here is the order of the rows in the effect list.
 */
const SHOWN = [minAtk, maxAtk, minHp, maxHp, crit, def, damageAdd, damageDel];
const { STAR, STAR_MAP } = eTalentPotentialType;
const TAB_GAP = 35;
const PREVIEW = 'TalentPotentialPreviewDialog';
const [LIGHT, BREAK] = ['ui/talent/fontui_partner_txt_02.png', 'ui/talent/fontui_partner_txt_04.png'];

/**
 * The cast hides a missing row, so callers must pass a level that exists in the table. That
 * includes level 0, which is used for a talent without data.
 */
const rowOf = (level: number) => TalentProficiencyRefMgr.it.getTalentProficiencyRefById(level) as TalentProficiencyRef;

export class TalentPotentialView extends BaseMediator<TalentPotentialViewUI> {
  static override readonly NAME = 'TalentPotentialView';
  override readonly layout = TalentPotentialViewUI;

  private talentId = 0;
  private maps: readonly TalentStarMapRef[] = [];
  private tabs: TalentPotentialStarTabItem[] = [];
  /**
   * Index in `maps`, not a map ID. `select` converts the ID into this index.
   */
  private selected = 0;
  private costs: ItemVO[] = [];

  override onInitUI() {
    const { btnLight, btnSearch } = this.view;
    [this.talentId] = this.getArgs<'TalentPotentialView'>();
    this.maps = TalentStarMapRefMgr.it.getAllRefs();
    ClickEffect.onTap(btnLight, this, this.light);
    opens(btnSearch, PREVIEW, () => [this.talentId, TalentPotentialView.NAME]);
    // The tabs must exist before `select`, which goes through them to set their state.
    this.addTabs();
    const next = rowOf(this.next);
    // Opens on the map of the next star. If that map is locked, it opens on the map of the current
    // level instead.
    this.select(this.isLocked(next.starMap) ? rowOf(this.level).starMap : next.starMap);
    // Waits until the end of the frame, because the panel can't scroll before it knows its width.
    timer.callLater(this, this.showTabs);
  }

  private get talent() {
    return TalentProxy.re.getTalentInfoVO(this.talentId);
  }

  private get level() {
    return this.talent?.proficiencyLevel ?? 0;
  }

  private get next() {
    return nextStar(this.level);
  }

  private get isMax() {
    // `nextStar` returns the same level when there is nothing left to unlock, and that equality
    // marks the maximum.
    return this.next === this.level;
  }

  private mapOf(mapId: number) {
    return TalentStarMapRefMgr.it.getTalentStarMapRefById(mapId) as TalentStarMapRef;
  }

  /** Returns true if this star map is locked, because the talent itself doesn't have enough stars. */
  private isLocked(mapId: number) {
    // With `unlockStar` 5, a talent with 4 stars is locked out and one with 5 stars gets in. A
    // talent without data counts as 0 stars.
    return this.mapOf(mapId).unlockStar > (this.talent?.star ?? 0);
  }

  private tellLocked(mapId: number) {
    const { unlockStar, name } = this.mapOf(mapId);
    UIHelper.showTips(StringUtil.format(Lang.y109, unlockStar, name));
  }

  // ---- tabs

  private addTabs() {
    const { boxTab, barTab } = this.view;
    this.tabs = this.maps.map((map, index) => {
      const tab = new TalentPotentialStarTabItem();
      const { width, height } = tab;
      Object.assign(tab, { anchorX: 0.5, anchorY: 0.5 });
      tab.setData(map);
      tab.on(NodeEvent.Tap, this, () => this.chooseTab(tab.getId));
      // The anchor is in the middle of the tab, so `x` is its centre. With a width of 100, the
      // centres are at 50, 185 and 320.
      return boxTab.addChild(tab.pos(0.5 * width + index * (width + TAB_GAP), 0.5 * height));
    });
    const [first, last] = [this.tabs[0], this.tabs[this.tabs.length - 1]];
    boxTab.width = last.x + last.width;
    // The bar runs from the centre of the first tab to the centre of the last one, so that its
    // value can point at tab centres. This needs at least one map.
    barTab.x = first.x;
    barTab.width = last.x - first.x;
    barTab.value = 0;
  }

  private chooseTab(mapId: number) {
    // The lock is checked first, so a locked map gets the message about stars even if earlier maps
    // are unfinished too. The next check compares IDs, so map IDs must rise in the order of play.
    if (this.isLocked(mapId)) this.tellLocked(mapId);
    else if (mapId > rowOf(this.next).starMap) UIHelper.showTips(Lang.t18);
    else this.select(mapId);
  }

  private select(mapId: number) {
    // The ID must belong to an entry of `maps`, because `showMap` reads the entry at this index
    // without a check.
    this.selected = this.maps.findIndex(({ refId }) => refId === mapId);
    this.showTabs();
    this.showMap();
  }

  private showTabs() {
    const { panelTab, barTab } = this.view;
    const nextMap = rowOf(this.next).starMap;
    const reached = this.isLocked(nextMap) ? rowOf(this.level).starMap : nextMap;
    for (const [index, tab] of this.tabs.entries()) {
      tab.setSelectIndex(nextMap, this.isMax);
      tab.alpha = index === this.selected ? 1 : 0.8;
    }
    panelTab.hScrollBar.value = TAB_GAP * this.selected;
    // Map IDs must count up from 1 for this to fit. With 5 maps and the third one reached, the
    // value is (3 - 1) / (5 - 1) = 0.5. A single map gives 1, which avoids a division by zero.
    barTab.value = this.maps.length > 1 ? (reached - 1) / (this.maps.length - 1) : 1;
  }

  // ---- star map, its effects and costs

  private showMap() {
    const { view, level } = this;
    // Must come before `showEffects`, which reads `selectRef` from this view.
    view.viewStarMap.setStar(this.maps[this.selected].refId, level);
    view.lbName.text = rowOf(level).name;
    view.boxBottom.visible = !this.isMax;
    view.imgCaption.skin = rowOf(this.next).type === STAR ? LIGHT : BREAK;
    this.showEffects();
    this.showCosts();
  }

  private showEffects() {
    const { listEffect, viewStarMap } = this.view;
    const now = TalentUtil.getPotentialAttr({ proficiencyLevel: this.level });
    const { selectRef } = viewStarMap;
    // The gain is shown only if the star selected on the map is the next one to unlock. Otherwise
    // the second half of each pair stays undefined.
    const isDrawn = !this.isMax && selectRef?.level === this.next;
    const next = isDrawn ? FightAttributionVO.parseByArr(selectRef.effect) : null;
    const pairs = SHOWN.map((type): [FightAttrVO, FightAttrVO | undefined] => [
      now.getAttrVOByType(type),
      next?.getAttrVOByType(type),
    ]);
    GameUtil.setList(listEffect, pairs, TalentPotentialEffectItem);
  }

  private showCosts() {
    const { cost, costFragment } = rowOf(this.next);
    const fragment = this.talent && fragmentOf(this.talent.ref);
    this.costs = ItemUtils.design2itemList(cost);
    // Fragments aren't part of `cost`, so they are added as an extra item if the row asks for them
    // and the talent has a fragment.
    if (costFragment > 0 && fragment) this.costs.push(new ItemVO(fragment.refId, costFragment));
    const { boxCost } = this.view;
    boxCost.destroyChildren();
    for (const item of this.costs) boxCost.addChild(new TalentPotentialCostItem()).setData(item);
  }

  private light(click: PointerEvent) {
    const { starMap } = rowOf(this.next);
    if (this.isLocked(starMap)) return this.tellLocked(starMap);
    // Checks the same list that `showCosts` drew, so the player is held to the costs on display.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(this.costs, click)) return;
    TalentProxy.re.sendTalentProficiencyLevelUp(this.talentId);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.TalentProficiencyLevelUp]: ({ proficiencyLevel }) => this.onLit(proficiencyLevel),
    [CmdCode.ItemBc]: () => this.showCosts(),
  };

  private onLit(level: number) {
    const { type } = rowOf(level);
    const next = rowOf(this.next).starMap;
    // Moves on if the new star completed a map step or the next star is on a later map, but not to
    // a locked map. With map 2 selected and the next star on map 3, it goes to 3, or stays on 2 if
    // 3 is locked.
    const goesOn = !this.isLocked(next) && (type === STAR_MAP || this.maps[this.selected].refId < next);
    // Selecting the same map again is not wasted: it redraws the screen with the new level.
    this.select(goesOn ? next : this.maps[this.selected].refId);
    UIHelper.showTips(type === STAR ? Lang.p774 : Lang.p775);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
  }
}
