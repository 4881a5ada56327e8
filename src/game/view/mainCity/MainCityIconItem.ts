/** Large icon on the city screen. Opens a feature or a timed activity. */
import type { FunctionOpenRef } from '../../../core/config/FunctionOpenRefMgr';
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type PointerEvent, timer } from '../../../engine';
import { MainCityIconItemUI } from '../../../gen/ui/ui/mainCity/MainCityIconItemUI';
import { DisplayUtils } from '../../../mg/effect/DisplayUtils';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { FeastProxy, windowOf } from '../../../model/feast/FeastProxy';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { ItemPoolSign } from '../common/item/ItemPoolSign';
import { ItemPoolUtils } from '../common/item/ItemPoolUtils';
import { jumpFromCity } from './cityJump';
import { iconFace } from './iconFace';
import { MainCityIconShowItem } from './MainCityIconShowItem';
import { MainCityIconTimeItem } from './MainCityIconTimeItem';
import { putRing, removeRing } from './ringEffect';

/** Fields of a timed activity that the icon uses. */
interface IconActivity {
  activityId: string;
  activityType: CmdEnumActivityType;
  activityName: string;
  mainIcon: string;
  endTime: number;
}

/** Names of the child nodes for the word in the icon's corner and for the countdown. */
const WORD = 'showItem';
const TIME = 'timeItem';
/** Animations around the icon, by the number in `aniPlay` of the data row. */
const RINGS = { 1: 'firstRecharge1', 2: 'firstRecharge' } as const;
const FUNNEL = 'funnel';

export class MainCityIconItem extends MainCityIconItemUI {
  private row: FunctionOpenRef | null = null;
  private activityId: string | undefined;

  constructor() {
    super();
    ClickEffect.onTap(this, this, this.onClickThis);
  }

  setData(row: FunctionOpenRef, activityId?: string) {
    this.row = row;
    this.activityId = activityId;
    this.$varName = `MainCityIconItem${row.refId}`;
    const { activity, skin, name } = iconFace(row, activityId);
    this.setWord(row.isKf ? Lang.zz47 : '');
    this.setTime(activity?.mainIcon && row.showLeftTime ? activity : null);
    this.imgIcon.skin = skin;
    this.lbName.text = name;
    this.markChosen(activity?.activityId);
    this.setEffects(row);
    timer.clear(this, this.checkFeast);
    if (activity?.activityType === CmdEnumActivityType.reception) timer.loop(Second, this, this.checkFeast);
  }

  getData() {
    return this.row;
  }

  private onClickThis(event: PointerEvent) {
    if (this.row) jumpFromCity(this.row.getWayRefId, event, this.activityId);
  }

  // ---- label, countdown and effects

  private setWord(text: string) {
    if (!text) return ItemPoolUtils.recoverItem(ItemPoolSign.mainCityIconShowItem, WORD, this);
    const word = ItemPoolUtils.createItemByParent(ItemPoolSign.mainCityIconShowItem, WORD, this, MainCityIconShowItem);
    word.setTxt(text);
    word.pos(-10.5, 0);
  }

  private setTime(activity: IconActivity | null) {
    if (!activity) return ItemPoolUtils.recoverItem(ItemPoolSign.mainCityIconTimeItem, TIME, this);
    const time = ItemPoolUtils.createItemByParent(ItemPoolSign.mainCityIconTimeItem, TIME, this, MainCityIconTimeItem);
    time.pos(-1, 88);
    time.showTime(activity);
  }

  /** Shows the label "宠物" (pets) on the icon if the platform's settings list this activity. */
  private markChosen(activityId: string | undefined) {
    const chosen = String(GameConfig.gameConfig().channelJsonConfigs?.showSx ?? '').split('#');
    const isChosen = !!activityId && chosen.includes(activityId);
    this.imgS.visible = this.imgR.visible = this.lbText.visible = isChosen;
    if (isChosen) this.lbText.text = '宠物';
  }

  private setEffects({ aniPlay, refId }: FunctionOpenRef) {
    removeRing(this.boxEffect);
    const ring = RINGS[aniPlay as keyof typeof RINGS];
    if (ring) putRing(this.boxEffect, this.boxEffect, ring);
    this.getChildByName(FUNNEL)?.destroy();
    if (refId !== eFnId.DyCumulativeCharge) return;
    const funnel = DisplayUtils.playAni('ani/mainHall/funnel.ani', 'res/atlas/ani/funnel.atlas', this, true);
    funnel.name = FUNNEL;
    funnel.pos(70, 36);
  }

  /** Marks the icon of the welcome feast while players can bargain with the feast's merchant, a few minutes a day. */
  private checkFeast() {
    if (this.row?.isKf) return;
    this.setWord(isFeastBossHere() ? Lang.zz93 : '');
  }
}

function isFeastBossHere() {
  const boss = FeastProxy.re.getCurBossRefbyAll();
  if (!boss || FeastProxy.re.getTime() <= 0) return false;
  const [from, to] = windowOf(boss);
  const now = TimerUtils.serverTime;
  return from <= now && now <= to;
}
