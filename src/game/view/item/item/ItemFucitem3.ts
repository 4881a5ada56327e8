/** List entry for a way to get stronger, for players who have lost a battle. */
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

  /** Follows the link. Unless the linked feature is locked, also closes the screen that shows this entry. */
  private onGo(click: PointerEvent) {
    if (go(readSource(this.source).row, click) !== undefined) closeBehind(this.target);
  }
}
