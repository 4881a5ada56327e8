/**
 * Panel with a shop's income, level and workers. Used for the player's own shops and for the shops of other players.
 */
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Label, type Node, NodeEvent, Tween } from '../../../engine';
import type { ShopInfoUI } from '../../../gen/ui/ui/building/ShopInfoUI';
import { BuildingRefMgr } from '../../../model/building/config/BuildingRefMgr';
import { IndustryLevelRefMgr } from '../../../model/building/config/IndustryLevelRefMgr';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { CommonLabelEffectScript } from '../common/script/CommonLabelEffectScript';

type Controls = Omit<ShopInfoUI, keyof Node> & { imgInfo: Node; labNameLevel: Label };

interface Shop {
  refId: number;
  level: number;
  income: number;
  workerNum: number;
  /** Level of the player who owns the shop. It limits the number of workers. */
  playerLevel: number;
  decoration: number;
}

/** Height of the panel while its lower half is hidden. */
const CLOSED = 152;
/** Milliseconds that it takes to show or hide the lower half of the panel. */
const FOLD = 300;

export class ShopInfoPanel {
  constructor(
    private readonly view: Controls,
    /** Height of the panel while all of it is visible. */
    private readonly height: number,
  ) {
    view.btnOpen.on(NodeEvent.Tap, this, () => this.fold(!IndustryProxy.re.isOpenInfo, FOLD));
    this.fold(IndustryProxy.re.isOpenInfo);
  }

  dispose() {
    Tween.clearAll(this.view.imgInfo);
  }

  private fold(isOpen: boolean, ms = 0) {
    const { imgInfo, btnOpen, boxMore } = this.view;
    IndustryProxy.re.isOpenInfo = isOpen;
    btnOpen.scaleY = isOpen ? 1 : -1;
    boxMore.visible = isOpen;
    Tween.clearAll(imgInfo);
    Tween.to(imgInfo, { height: isOpen ? this.height : CLOSED }, ms);
  }

  /** Shows a shop's data. Income and number of workers count up or down to their new values. */
  show({ refId, level, income, workerNum, playerLevel, decoration }: Shop) {
    const { view } = this;
    const most = PlayerLevelRefMgr.it.getPlayerLevelRefById(playerLevel)?.maxWorkerNum ?? 0;
    view.labNameLevel.text = view.lblName.text = BuildingRefMgr.it.getBuildingRefById(refId)?.name ?? '';
    view.lbLevel.text = `Lv.${level}`;
    view.lbMoneySpeed.text = `${MathUtil.brief(income)}/${Lang.p159}`;
    view.lbMoneySpeed.getComponent(CommonLabelEffectScript)?.updateNumber(income);
    view.labNumber.text = `${workerNum}/${most}`;
    view.labNumber.getComponent(CommonLabelEffectScript)?.updateNumber(workerNum);
    view.lblScore.text = MathUtil.brief(decoration);
    view.lblMultiple.text = `${IndustryLevelRefMgr.it.getIndustryLevelRefById(level)?.buffMultiple ?? 1}${Lang.p82}`;
  }

  /**
   * Shows how much the flower baskets in front of the shop add to its income. `effect` is in hundredths of a percent.
   */
  showFlowers(effect: number) {
    this.view.lblEffect.text = `+${MathUtil.toFixed(effect / 100, 2)}%`;
  }

  /** Call this before `show` if the panel changes to another shop, so that the numbers don't count up or down. */
  forget() {
    for (const label of [this.view.lbMoneySpeed, this.view.labNumber]) {
      label.getComponent(CommonLabelEffectScript)?.forget();
    }
  }
}
