/** Runs a method of a badge controller by its name, such as "shopCtrl.checkCanBuy". */
import { attempt } from '../../../../framework/attempt';
import { perform } from '../../../../framework/callByName';
import { badgeControllers } from '../../../../redpoint/badgeControllers';

/** Name of a badge controller and one of its methods, such as "shopCtrl.checkCanBuy". */
export type Operation = `${string}.${string}`;

/** Controllers that handle several activities. Their methods get the id of the activity that has changed. */
const PER_ACTIVITY = [
  'dyRechargeActivityCtrl',
  'dyLimitBuyGiftCtrl',
  'dyOneYuanBuyCtrl',
  'kfLimitRankCtrl',
  'RPObservatoryCtrl',
  'RPCollectWordCtrl',
];
/**
 * The clothing rerun (旧梦重裳) offers earlier activities again. Its badge is checked after these controllers have run,
 * because it depends on their badges.
 */
const SUMMED_UP = ['dressCtrl', 'RPObservatoryCtrl', 'normalClothingCtrl', 'RPCollectWordCtrl'];
const SUM: Operation = 'clothingReturnCtrl.showRPMain';

export function runAll(operations: readonly Operation[] = [], activity?: unknown) {
  const names = operations.map(nameOf);
  for (const [index, operation] of operations.entries()) {
    if (PER_ACTIVITY.includes(names[index])) run(operation, activity);
    else run(operation);
  }
  if (names.some((name) => SUMMED_UP.includes(name))) run(SUM);
}

export function run(operation: Operation, ...args: unknown[]): any {
  const name = nameOf(operation);
  const controller = badgeControllers.get(name);
  return controller && attempt(() => perform(controller, name, operation.slice(name.length + 1), args));
}

export function nameOf(operation: Operation) {
  return operation.slice(0, operation.indexOf('.'));
}
