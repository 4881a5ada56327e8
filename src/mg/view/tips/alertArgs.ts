/** What an alert is opened with: named fields for callers, one list for the dialog. */
import type { Callback } from '../../../engine';
import type { ELayerType } from '../common/ELayerType';

export interface AlertFields {
  /** The message, as markup. */
  content?: string;
  confirmCallback?: Callback | null;
  cancelCallback?: Callback | null;
  title?: string;
  btnConfirmTitle?: string;
  /** Leaves only the confirm button. */
  isSingleBtn?: boolean;
  /** `DIAMOND_BUY` asks for a currency, `COST_ITEM` adds a line with a cost. */
  from?: string | null;
  /** The texts and the icon of that variant. */
  ext?: readonly string[] | null;
  hideClose?: boolean;
  confirmTitle?: string;
  cancelTitle?: string;
  layerType?: ELayerType;
  /** False keeps an alert that must be answered open on a tap beside it. */
  isCloseOnSide?: boolean | null;
  lbConfirm?: string;
}

/** Features that open an alert by themselves hand over this order. */
const order = [
  'content',
  'confirmCallback',
  'cancelCallback',
  'title',
  'btnConfirmTitle',
  'isSingleBtn',
  'from',
  'ext',
  'hideClose',
  'confirmTitle',
  'cancelTitle',
  'layerType',
  'isCloseOnSide',
  'lbConfirm',
] as const satisfies readonly (keyof AlertFields)[];

export function toAlertArgs(fields: AlertFields): unknown[] {
  return order.map((name) => fields[name]);
}

export function readAlertArgs(args: readonly unknown[] | null): AlertFields {
  return Object.fromEntries(order.map((name, index) => [name, args?.[index]]));
}
