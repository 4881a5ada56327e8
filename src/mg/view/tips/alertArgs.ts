/**
 * Arguments of the dialog that shows a message or a question. Callers use named fields, the dialog gets them as a list.
 */
import type { Callback } from '../../../engine';
import type { ELayerType } from '../common/ELayerType';

export interface AlertFields {
  /** Message as markup. */
  content?: string;
  confirmCallback?: Callback | null;
  cancelCallback?: Callback | null;
  title?: string;
  btnConfirmTitle?: string;
  /** True to show only the confirm button. */
  isSingleBtn?: boolean;
  /**
   * Decides where the price from `ext` appears: `DIAMOND_BUY` shows it in place of the message, `COST_ITEM` below the
   * message.
   */
  from?: string | null;
  /**
   * Price that the dialog shows: a text, the path of an icon, and up to two more texts. The field `from` decides where
   * the price appears.
   */
  ext?: readonly string[] | null;
  hideClose?: boolean;
  confirmTitle?: string;
  cancelTitle?: string;
  layerType?: ELayerType;
  /** False if a tap beside the dialog must not close it. */
  isCloseOnSide?: boolean | null;
  lbConfirm?: string;
}

/**
 * Order in which the dialog gets these fields as arguments. Some features pass the arguments themselves, so the order
 * must not change.
 */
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
