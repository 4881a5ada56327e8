/** Hires workers for the shop on the screen: one or ten for each tap, and more while the button is held. */
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { ColorConsts } from '../../../core/defs/Colors';
import { eBUILDING_WORKER_NUM } from '../../../core/defs/eBUILDING_WORKER_NUM';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { HtmlTextUtil } from '../../../core/util/HtmlTextUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Node, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import type { IndustryMainUI } from '../../../gen/ui/ui/building/IndustryMainUI';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../mg/effect/EffectParams';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import { WorkerPriceRefMgr } from '../../../model/building/config/WorkerPriceRefMgr';
import type { IndustryInfoVO } from '../../../model/building/IndustryInfoVO';
import { GuildUtil } from '../../../model/guild/GuildUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';

const { one, tween } = eBUILDING_WORKER_NUM;
/** Code of the message that tells the player to reach a higher level before hiring more workers. */
const FULL_FOR_LEVEL = 1005;
/**
 * Milliseconds that must pass between two requests (`GUARD`), and between two attempts to hire while the player holds
 * the button (`REPEAT`).
 */
const GUARD = 100;
const REPEAT = 300;
/**
 * Original length of the trail of light, in layout pixels. `playTrail` stretches it from the hire button to the label
 * with the number of workers.
 */
const TRAIL = 684;
/** Milliseconds until the trail of light reaches the label with the number of workers, and bursts there. */
const ARRIVAL = 1000;

export class WorkerRecruiter {
  private isGuarded = false;
  /** True while the server hasn't replied to the last request. */
  private isWaiting = false;

  constructor(
    private readonly view: IndustryMainUI,
    private readonly shop: () => IndustryInfoVO,
  ) {
    const { btnExtension } = view;
    btnExtension.on(NodeEvent.Tap, this, this.recruit);
    btnExtension.on(NodeEvent.Down, this, () => timer.loop(REPEAT, this, this.repeat));
    for (const end of [NodeEvent.Up, NodeEvent.UpOutside, NodeEvent.Out]) btnExtension.on(end, this, this.letGo);
  }

  dispose() {
    timer.clearAll(this);
  }

  private letGo() {
    timer.clear(this, this.repeat);
  }

  private repeat() {
    if (this.view.destroyed || (!this.isWaiting && !this.recruit())) this.letGo();
  }

  private get batch() {
    return GlobalData.player.buildingTenCount ? tween : one;
  }

  /** Factor for the price of workers. A skill from the guild workshop lowers it. */
  private get factor() {
    return GuildUtil.getAdditionOfBuildingId(this.shop().industryRefId);
  }

  /** How many workers the player's level allows in one shop. */
  private get levelLimit() {
    return PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxWorkerNum ?? 0;
  }

  /**
   * Shows the price of the next workers: one or ten, or fewer if the shop has no space for ten.
   * If the shop is full, shows the price of the last worker.
   */
  showPrice() {
    const { industryRefId, workerNum } = this.shop();
    const most = Math.min(this.levelLimit, WorkerPriceRefMgr.it.getRef(industryRefId)?.maxNum ?? 0);
    const count = Math.max(one, Math.min(this.batch, most - workerNum));
    const costs = BuildingUtil.getRecruitNumCost(industryRefId, workerNum, count);
    const [cost] = costs.length ? costs : BuildingUtil.getRecruitNumCost(industryRefId, workerNum - 1, one);
    this.view.labWorketNum.text = cost ? MathUtil.brief(cost.count * this.factor) : '';
  }

  /** Hires workers. Returns false if no more can be hired: the caller then stops, even if the button is still held. */
  private recruit(event?: PointerEvent): boolean {
    event?.stopPropagation();
    const { refId, industryRefId, workerNum } = this.shop();
    const { levelLimit } = this;
    // Checks the shop's limit of workers first: if it is reached, a higher player level doesn't help.
    if (WorkerPriceRefMgr.it.workNumIsMax(industryRefId, workerNum)) {
      UIHelper.showTips(Lang.p272);
      return false;
    }
    if (workerNum >= levelLimit) {
      UIHelper.showTips(FULL_FOR_LEVEL);
      UIHelper.showItemGetWay(new ItemVO(eItem.RENOWN, 1));
      return false;
    }
    const count = Math.min(this.affordable(), levelLimit - workerNum);
    if (!count) {
      ItemUtils.moneyNotEnough();
      const [cost] = BuildingUtil.getRecruitNumCost(industryRefId, workerNum, one);
      AppFacade.it.sendNotification(NotifyName.ITEM_NOT_ENOUGH, cost?.itemRefId ?? eItem.DOLLAR);
      return false;
    }
    if (this.isGuarded) return true;
    this.isGuarded = true;
    timer.once(GUARD, this, () => {
      this.isGuarded = false;
    });
    BeMgr.it.bindCode(this.view.btnExtension, CmdCode.IndustryRecruitment);
    this.playTrail(count);
    const tip = `${Lang.x241}${workerNum}${HtmlTextUtil.color(`+${count}`, ColorConsts.QUALITY_GREEN)}`;
    this.isWaiting = true;
    BuildingProxy.re
      .sendIndustryRecruitment(refId, count)
      .then(
        () => UIHelper.showMoneyTips(tip),
        () => this.letGo(),
      )
      .finally(() => {
        this.isWaiting = false;
      });
    return true;
  }

  private affordable() {
    const { industryRefId, workerNum } = this.shop();
    for (let count = this.batch as number; count > 0; count--) {
      const [cost] = BuildingUtil.getRecruitNumCost(industryRefId, workerNum, count);
      if (cost && ItemUtils.getResItemNum(cost.itemRefId) >= cost.count * this.factor) return count;
    }
    return 0;
  }

  /** Plays a trail of light from the hire button to the label with the number of workers. */
  private playTrail(count: number) {
    const { topLayer } = LayerMgr.it;
    const at = (node: Node) => topLayer.toLocal({ x: node.width / 2, y: node.height / 2 }, node);
    const [from, to] = [at(this.view.btnExtension), at(this.view.playerNumTxtBox)];
    const params = EffectParams.create('tuowei/tuowei', from);
    params.setName(count > 1 ? 'tuowei_3' : 'tuowei_1');
    EffectHelper.playSpine(params, topLayer, null, (trail: Node) => {
      trail.rotation = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI + 90;
      trail.scaleY = Math.hypot(to.x - from.x, to.y - from.y) / TRAIL;
    });
    timer.once(
      ARRIVAL,
      this,
      () => EffectHelper.playSpine(EffectParams.create('tuowei/tuowei', to).setName('baodian'), topLayer),
      [],
      false,
    );
  }
}
