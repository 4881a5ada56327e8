/** What a shop earns and why, over its room: the player's own shops and others' alike. The lower half folds away. */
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
  /** Of whom it belongs to. */
  playerLevel: number;
  decoration: number;
}

const CLOSED = 152;
const FOLD = 300;

export class ShopInfoPanel {
  constructor(
    private readonly view: Controls,
    /** How high it is when all of it shows. */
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

  /** Numbers that change run to their new value. */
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

  /** In hundredths of a percent. */
  showFlowers(effect: number) {
    this.view.lblEffect.text = `+${MathUtil.toFixed(effect / 100, 2)}%`;
  }

  /** The next numbers belong to another shop: they don't run. */
  forget() {
    for (const label of [this.view.lbMoneySpeed, this.view.labNumber]) {
      label.getComponent(CommonLabelEffectScript)?.forget();
    }
  }
}
