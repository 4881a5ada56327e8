/** Tests notifications, events, maps, timers, badges and records. */
import { create } from '@bufbuild/protobuf';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { clock, List, Node, stage, timer } from '../engine';
import { collectReports } from '../engine/testing/reports';
import { CmdItemVOSchema } from '../gen/proto/item_pb';
import { AppFacade } from './AppFacade';
import { attempt } from './attempt';
import { BaseMsgVO } from './BaseMsgVO';
import { BaseProxy } from './BaseProxy';
import { BaseVO } from './BaseVO';
import { Dictionary } from './Dictionary';
import { EventCenter } from './EventCenter';
import { ExpireTimerProxy } from './ExpireTimerProxy';
import { Mediator } from './Mediator';
import type { Notification } from './Notification';
import { PromiseRich } from './PromiseRich';
import { eRpSkinType } from './RPFactory';
import { RPMgr } from './RPMgr';
import { registered } from './registered';
import { forgetSingles, single } from './single';
import { TimerManager } from './TimerManager';

// Instances made by `single` would otherwise carry state into the next test, such as the offset to
// the server's time in TimerManager.
beforeEach(() => {
  forgetSingles();
  clock.hold();
});
afterEach(() => clock.release());

it('creates one instance of each class, and finds a proxy once it is registered', () => {
  class Base {
    /**
     * `this` is the class on which the getter is read. Derived only inherits the getter, but
     * `single` still files its instance under Derived.
     */
    static get it() {
      return single(this);
    }
  }
  class Derived extends Base {}
  class SomeProxy extends BaseProxy {
    static override readonly NAME = 'SomeProxy';
    static get re() {
      return registered(this);
    }
  }
  const first = Base.it;
  // `registered` looks a proxy up by its NAME and never creates one, so `re` is null here, whereas
  // `it` creates the instance on first use.
  expect([Base.it === first, Derived.it === first, SomeProxy.re]).toEqual([true, false, null]);
  const proxy = new SomeProxy();
  AppFacade.it.registerProxy(proxy);
  expect(SomeProxy.re).toBe(proxy);
});

it('passes an array to listeners as separate arguments, to mediators unchanged, and never to a removed mediator', () => {
  const heard: unknown[] = [];
  class Screen extends Mediator {
    override listNotificationInterests() {
      return ['news'];
    }
    override handleNotification(notification: Notification) {
      heard.push([this.mediatorName, notification.getBody()]);
      // Removes the second mediator while the notification is still being delivered. It has no
      // entry in the expected list, so a removal must take effect at once and not only for the
      // next notification.
      AppFacade.it.removeMediator('second');
    }
  }
  AppFacade.it.registerMediator(new Screen('first'));
  AppFacade.it.registerMediator(new Screen('second'));
  const owner = {};
  // The rest parameter shows how the data arrives: two arguments are recorded as [1, 2], while an
  // array passed in one piece would be recorded as [[1, 2]].
  EventCenter.ED.on('news', owner, (...values) => heard.push(values));
  EventCenter.eventAll('news', [1, 2]);
  EventCenter.ED.offAllCaller(owner);
  expect(heard).toEqual([
    [1, 2],
    ['first', [1, 2]],
  ]);
});

it('keeps keys in the order in which they were added, and treats 5 and "5" as the same key', () => {
  const map = new Dictionary<string>();
  // A plain object would list the number-like keys first, as 5, 10, b. Setting "10" after 10
  // replaces the value and leaves the key in its old place.
  map.set('b', 'x').set(10, 'ten').set(5, 'five').set('10', 'TEN');
  expect([map.keys(), map.get(5), map.get('5'), map.get('missing')]).toEqual([['b', '10', '5'], 'five', 'five', null]);
});

describe('events at a server time', () => {
  // Moves the clock first and then runs one step of the stage, so that the step already sees the
  // new time.
  const wait = (ms: number) => {
    clock.move(ms);
    stage.step();
  };

  it('sends an event once at its time, unless the event is removed before', () => {
    const proxy = new ExpireTimerProxy();
    const raised: unknown[] = [];
    for (const name of ['a', 'b', 'past']) EventCenter.ED.on(name, raised, (body) => raised.push([name, body]));
    TimerManager.instance.syncTime(1_000_000);
    // Due five seconds after the synchronised time. The same event is added twice but may be sent
    // only once. The one with id 2n counts as a different event, because its body differs.
    proxy.add(1_005_000, { name: 'a', body: { id: 1n } });
    proxy.add(1_005_000, { name: 'a', body: { id: 1n } });
    proxy.add(1_005_000, { name: 'a', body: { id: 2n } });
    proxy.add(1_003_000, { name: 'b' });
    proxy.add(900_000, { name: 'past' });
    // The name and body are a new object, so the event must be found by its content and not by
    // identity.
    proxy.remove(1_005_000, { name: 'a', body: { id: 2n } });
    // Even the event whose time has already passed isn't sent from within `add`. It arrives with
    // the first step.
    expect(raised).toEqual([]);
    // The server's time becomes 1,001,000, then 1,003,000, 1,005,000 and 1,010,000. The last wait
    // would reveal an event that is sent twice, and afterwards the proxy must have no timer left.
    wait(1000);
    wait(2000);
    wait(2000);
    wait(5000);
    EventCenter.ED.offAllCaller(raised);
    expect([raised, timer.has(proxy, (proxy as any).expire)]).toEqual([
      [
        ['past', undefined],
        ['b', undefined],
        ['a', { id: 1n }],
      ],
      false,
    ]);
  });

  it('sends an event at most a few seconds late if the phone was in standby during the wait', () => {
    const proxy = new ExpireTimerProxy();
    const raised: number[] = [];
    EventCenter.ED.on('refresh', raised, () => raised.push(TimerManager.getServerNowTime()));
    TimerManager.instance.syncTime(0);
    proxy.add(3_600_000, { name: 'refresh' });
    // Almost an hour passes on the server. The phone is in standby, so its timers count only one second.
    wait(1000);
    // The event is now one second away, although a timer set for the full hour would still have
    // 3599 seconds to run. The proxy must therefore compare with the server's time again during a
    // long wait.
    TimerManager.instance.syncTime(3_599_000);
    // All ten seconds pass in a single step, so the event due at 3,600,000 is sent at 3,609,000.
    wait(10_000);
    EventCenter.ED.offAllCaller(raised);
    expect(raised).toEqual([3_609_000]);
  });
});

describe('badges', () => {
  // The tests share the path RP_1, and some of them leave it or a path below it switched on.
  beforeEach(() => RPMgr.clear());

  it('shows a badge on a control while its badge path, or a path below it, is switched on', () => {
    const button = new Node().size(100, 100);
    RPMgr.setNode(button, 'RP_1.RP_2');
    const states = [RPMgr.isShowByNode(button)];
    RPMgr.show('RP_1.RP_2.RP_3');
    RPMgr.show('RP_1.RP_2.RP_4');
    // RP_4 is still on, so the button keeps its badge. Once that is hidden too, RP_1 is off as
    // well, without a call of its own.
    RPMgr.hide('RP_1.RP_2.RP_3');
    states.push(RPMgr.isShowByNode(button));
    RPMgr.hide('RP_1.RP_2.RP_4');
    states.push(RPMgr.isShowByNode(button), RPMgr.isShow('RP_1'));
    expect(states).toEqual([false, true, false, false]);
  });

  it('shows optional badges inside a screen, but not on the button that leads there', () => {
    const [way, inside] = [new Node().size(100, 100), new Node().size(100, 100)];
    RPMgr.setNode(way, 'RP_1', null, { isWay: true });
    RPMgr.setNode(inside, 'RP_1.RP_2');
    const look = () => [way, inside].map((node) => RPMgr.isShowByNode(node));
    // This badge isn't marked as optional, yet the button stays dark: `upType` alone has the same
    // effect as `isOptional`.
    RPMgr.show('RP_1.RP_2.raise', { skinType: eRpSkinType.upType });
    RPMgr.show('RP_1.RP_2.trade', { isOptional: true });
    const states = [look()];
    // Showing the same path again replaces its earlier setting, and one badge that isn't optional
    // is enough to light the button.
    RPMgr.show('RP_1.RP_2.trade', { isOptional: false });
    states.push(look());
    RPMgr.hide('RP_1.RP_2.trade');
    RPMgr.hide('RP_1.RP_2.raise');
    expect([...states, look()]).toEqual([
      [false, true],
      [true, true],
      [false, false],
    ]);
  });

  it("removes the badge from a list's cell that is used again for another row", () => {
    const list = new List().size(100, 100);
    list.itemRender = () => new Node().size(100, 50);
    // Only the row for mail has a badge.
    list.renderHandler = (cell: Node, index: number) => {
      // Binds a badge for mail but unbinds nothing for other rows. The old binding has to be
      // dropped when the cell is used again, since RP_1.mail stays switched on throughout.
      if (list.array[index] === 'mail') RPMgr.setNode(cell, 'RP_1.mail');
    };
    RPMgr.show('RP_1.mail');
    const lit = ['mail', 'shop'].map((row) => {
      list.array = [row];
      return RPMgr.isShowByNode(list.getCell(0) as Node);
    });
    expect(lit).toEqual([true, false]);
  });

  it('leaves a badge where its callback placed it, and unbinds controls from a badge path and the paths below it', () => {
    const [button, inner] = [new Node().size(100, 100), new Node()];
    RPMgr.setNode(button, 'RP_1', null, { callback: (icon: Node) => icon.pos(30, 40) });
    RPMgr.setNode(inner, 'RP_1.RP_2');
    RPMgr.show('RP_1.RP_2');
    const icon = button.getChildByName('badge') as Node;
    // Changing the size of the button or the icon could trigger a new automatic placement. The
    // icon must stay at 30, 40 after both changes.
    button.size(200, 200);
    icon.size(20, 20);
    const lit = [button, inner].map(RPMgr.isShowByNode);
    // Without a node as argument, this unbinds every control of the path and of the paths below
    // it. RP_1.RP_2 is still switched on, so the controls are dark only because they are unbound.
    RPMgr.removeNode('RP_1');
    expect([icon.x, icon.y, lit, [button, inner].map(RPMgr.isShowByNode)]).toEqual([
      30,
      40,
      [true, true],
      [false, false],
    ]);
  });

  it('shows a badge that was switched on before its control existed, and ignores destroyed controls', () => {
    const gone = new Node();
    RPMgr.setNode(gone, 'RP_1');
    // The control is destroyed while it is still bound, so `show` comes across it in the next
    // line.
    gone.destroy();
    RPMgr.show('RP_1');
    const later = new Node();
    RPMgr.setNode(later, 'RP_1');
    RPMgr.setNode(later, 'RP_9');
    // Unbinds only this control from RP_9. Its binding to RP_1 must survive both the second
    // `setNode` and this removal.
    RPMgr.removeNode('RP_9', true, later);
    expect(RPMgr.isShowByNode(later)).toBe(true);
  });
});

it('attempt() reports an error, but not an error reply of the server', async () => {
  const reports = collectReports();
  for (const reason of [1003, new Error('broken')]) attempt(() => Promise.reject(reason));
  // `attempt` reports a rejected promise from a `catch` handler, which runs only after the current
  // code. This pause lets it run before the check.
  await Promise.resolve();
  vi.unstubAllGlobals();
  expect(reports).toEqual(['broken']);
});

describe('a record created from a message', () => {
  // `buyTime` is a bigint, as 64-bit fields of messages are, and the record must hold the number
  // 7. `$typeName` describes the message and must not reach the record.
  const packs = { activityId: 'a1', buyTime: 7n, infos: [{ refId: 3, buyCount: 2 }], $typeName: 'Packs' };

  class GiftVO extends BaseVO {
    activityId = '';
    /**
     * `declare` only states the type and creates no field, so the value can come only from the
     * message.
     */
    declare buyTime: number;
    readonly bought = new Map<number, number>();
    /**
     * Fills `bought`, so the message may be copied only after the initial values of the fields are
     * set. The entry with refId 3 and buyCount 2 becomes the pair 3, 2.
     */
    set infos(infos: { refId: number; buyCount: number }[]) {
      for (const { refId, buyCount } of infos) this.bought.set(refId, buyCount);
    }
  }

  class TaskVO extends BaseMsgVO {
    declare itemRefId: number;
    declare count: number;
    double = 0;
    /**
     * Needs `itemRefId`, so it must run after the message is copied: 1 gives 2, and 2 gives 4.
     */
    override init() {
      this.double = 2 * this.itemRefId;
    }
  }

  it('copies all fields of the message, runs their setters, and keeps the initial values of other fields', () => {
    const gift = GiftVO.create(packs);
    expect([gift.activityId, gift.buyTime, [...gift.bought], '$typeName' in gift]).toEqual(['a1', 7, [[3, 2]], false]);
    expect(GiftVO.create().activityId).toBe('');
    const messages = [1, 2].map((itemRefId) => create(CmdItemVOSchema, { itemRefId }));
    const tasks = BaseMsgVO.msgsToVOs(TaskVO, messages);
    // The messages were created without `count`. The record must get the default value 0 and not
    // undefined.
    expect(tasks.map(({ double, count }) => [double, count])).toEqual([2, 4].map((double) => [double, 0]));
  });
});

it('rejects a pending promise from outside', async () => {
  // The inner promise never settles, so the rejection can come only from `talk.reject`.
  const talk = new PromiseRich(new Promise<never>(() => {}));
  talk.reject('skipped');
  await expect(talk.promise).rejects.toBe('skipped');
  await expect(new PromiseRich(Promise.resolve(3)).promise).resolves.toBe(3);
});
