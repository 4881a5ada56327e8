/**
 * Counter at the top of a screen that shows how many of an item, such as diamonds, the player has. Updates by itself.
 */
import { eItem } from '../../../../core/defs/eItem';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Timeline } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { TitleResInfoItemUI } from '../../../../gen/ui/ui/common/item/TitleResInfoItemUI';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CommonLabelEffectScript } from '../script/CommonLabelEffectScript';
import { CommonRestore } from './CommonRestore';
import { TitleResInfoLogic } from './TitleResInfoLogic';

const SHAKES = 5;
const SHAKE_WAY = 10;
const SHAKE_STEP = 20;

export class TitleResInfoItem extends TitleResInfoItemUI {
  override $varName = 'TitleResInfoItem';
  private readonly logic = new TitleResInfoLogic();
  private readonly restore = this.addChild(new CommonRestore()).pos(62, 46);
  private shaking: Timeline | null = null;

  constructor() {
    super();
    this.visible = false;
    EventCenter.ED.on(CmdCode.ItemBc, this, this.onItems);
    // Changes of coins have their own event, because the player's shops earn coins all the time.
    EventCenter.ED.on(NotifyName.ITEM_FREQUENTLY_CHANGED, this, () => this.onItems([eItem.DOLLAR]));
  }

  get refId(): number {
    return this.logic.refId;
  }

  override get dataSource(): number {
    return this.refId;
  }

  /** Item id. The counter is hidden if it is 0. */
  override set dataSource(refId: number) {
    this.visible = refId > 0;
    if (!this.visible) return;
    this.logic.setData(refId, this);
    this.restore.setData(refId);
  }

  private onItems(changed: readonly number[]) {
    if (this.visible && changed.includes(this.refId)) this.dataSource = this.refId;
  }

  setItemSkin(skin: string) {
    this.imgItem.skin = skin;
  }

  set labAdditionColor(color: string) {
    this.lbCount.color = color;
  }

  /** Shakes the icon to show that the player doesn't have enough of the item. */
  shake() {
    const { imgItem } = this;
    this.shaking?.stop();
    imgItem.x = 0;
    this.shaking = new Timeline();
    for (let count = 0; count < SHAKES; count++)
      for (const x of [SHAKE_WAY, 0, -SHAKE_WAY, 0]) this.shaking.to(imgItem, { x }, SHAKE_STEP);
    this.shaking.play();
  }

  /** Animates the number on the counter. Call this when a flying number has reached the counter. */
  blind() {
    this.lbCount.getComponent(CommonLabelEffectScript)?.numberAdd();
  }

  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    this.shaking?.stop();
    this.logic.clear();
  }
}
