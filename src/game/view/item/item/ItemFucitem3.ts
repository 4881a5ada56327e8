/** A way to grow stronger, as a lost battle lists it. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ItemFucitem3UI } from '../../../../gen/ui/ui/item/item/ItemFucitem3UI';
import { closeBehind, go, isShut, readSource, type Source } from './sourceRow';

export class ItemFucitem3 extends ItemFucitem3UI {
  override $varName = 'ItemFucitem3';
  fightType: unknown;
  private source: Source = 0;
  private target = '';

  constructor() {
    super();
    this.btnGO.on(NodeEvent.Tap, this, this.onGo);
  }

  setData(source: Source, target?: string | readonly unknown[], fightType?: unknown) {
    this.source = source;
    this.target = typeof target === 'string' ? target : '';
    this.fightType = fightType;
    const { row } = readSource(source);
    this.txtName.text = Lang.b42 + (row?.name ?? '');
    this.btnGO.visible = row?.showJump === 1;
    this.gray = isShut(row);
  }

  /** The battle's screen makes room wherever the player gets to, unless the way is shut. */
  private onGo(click: PointerEvent) {
    if (go(readSource(this.source).row, click) !== undefined) closeBehind(this.target);
  }
}
