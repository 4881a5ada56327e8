/** Tests of `SMediator`, the base class of scripts that receive notifications. */
import { afterEach, expect, it } from 'vitest';
import { Node, stage } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import type { Notification } from '../../../framework/Notification';
import { forgetSingles } from '../../../framework/single';
import { ViewTipsHelper } from '../tips/ViewTipsHelper';
import { SMediator } from './SMediator';

/**
 * Both scripts write to this one list, so it also shows the order in which they run.
 */
const life: string[] = [];

class Counter extends SMediator {
  static override readonly NAME = 'Counter';
  override onRegister() {
    life.push(`ready ${this.view.name}`);
  }
  override flush() {
    life.push(`draws ${this.view.dataSource}`);
  }
  override listNotificationInterests() {
    return ['Counted'];
  }
  override handleNotification(notification: Notification) {
    life.push(`${this.view.name} hears ${notification.getBody()}`);
  }
  override onRemove() {
    life.push(`leaves ${this.view.name}`);
  }
}

afterEach(() => {
  forgetSingles();
  stage.destroyChildren();
});

// Both "draws" entries come from `a`: `regScriptFlush` runs twice for it, but the second call
// finds the script already attached, so there is no second "ready a" and 5 is heard once per node.
// `regScript` leaves `b` undrawn.
it('scripts of one class run `onRegister` first, and each receives notifications until its node is destroyed', () => {
  const [a, b] = ['a', 'b'].map((name) => Object.assign(new Node(), { name, dataSource: 1 }));
  const script = ViewTipsHelper.regScriptFlush(a, Counter);
  ViewTipsHelper.regScript(b, Counter);
  stage.addChild(a, b);
  ViewTipsHelper.regScriptFlush(a, Counter);
  AppFacade.it.sendNotification('Counted', 5);
  // `onRemove` can still read the node's name here, which gives "leaves a". Afterwards only `b`
  // hears 6, and the script that `regScriptFlush` returned says that it is destroyed.
  a.destroy();
  AppFacade.it.sendNotification('Counted', 6);
  expect([life, script?.destroyed]).toEqual([
    ['ready a', 'draws 1', 'ready b', 'draws 1', 'a hears 5', 'b hears 5', 'leaves a', 'b hears 6'],
    true,
  ]);
});
