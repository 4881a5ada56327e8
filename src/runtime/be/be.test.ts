/** Tests that each request and each screen is logged with the tap that caused it. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Global } from '../../core/defs/Global';
import { MGNotifyName } from '../../core/defs/MGNotifyName';
import { NotifyName } from '../../core/defs/NotifyName';
import { clock, comesOfTap, Node, NodeEvent, tapNode } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import { Mediator } from '../../framework/Mediator';
import { forgetSingles } from '../../framework/single';
import { FlumeClient } from '../log/FlumeClient';
import { BeCmd } from './BeCmd';
import { BeMgr } from './BeMgr';
import { BeTransVO } from './BeTransVO';
import { openScreens } from './openScreens';

let records: any[];
let screens: string[];
const nothing = () => {};

/**
 * Gives the node a name and a tap listener, because `BeMgr` skips nodes that lack either when it
 * looks for the tapped control.
 */
function control(name: string, parent?: Node): Node {
  const node = new Node();
  node.$varName = name;
  node.on(NodeEvent.Tap, node, nothing);
  parent?.addChild(node);
  return node;
}

/**
 * Only reports the tap to `BeMgr`. It doesn't run the node's own handlers, as `tapNode` does.
 */
const tapped = (node: Node) => AppFacade.dsp.event(NotifyName.GlobalClick, [node]);
const notify = (name: string, body: object) => AppFacade.it.sendNotification(name, body);
/**
 * Sends the list of screens as it is at this moment, so it matters whether a test calls this
 * before or after it changes `screens`.
 */
const opened = (mediatorName: string, isOpen = 'open_view') =>
  notify(MGNotifyName.SEND_BE_OPEN_CMD, { isOpen, mediatorName, logGUId: 1, nameList: screens.join(), logStayTime: 5 });

/**
 * Returns undefined if no tap is known for the request, because `BeCmd` then adds nothing to
 * `req`.
 */
function request(cmdCode: string) {
  const req: { operationId?: string } = {};
  notify(MGNotifyName.SEND_BE_NET_ADD_CMD, { req, cmdCode });
  return req.operationId;
}

beforeEach(() => {
  forgetSingles();
  // With the clock stopped, repeated reports for one control count as the same tap until a test
  // moves the time.
  clock.hold();
  records = [];
  screens = ['MainCityView'];
  openScreens.stack = {
    getTop: () => (screens.length ? { getMediatorName: () => screens.at(-1)! } : undefined),
    getNameList: () => screens.join(),
  };
  vi.spyOn(FlumeClient, 'append').mockImplementation((record) => void records.push(record));
  for (const name of Object.values(MGNotifyName).filter((name) => String(name).startsWith('SEND_BE')))
    AppFacade.it.registerCommand(String(name), BeCmd);
  BeMgr.it.init();
});
afterEach(() => {
  AppFacade.dsp.offAllCaller(BeMgr.it);
  clock.release();
});

it('logs a request, and the dialog that it opens, with the taps that caused them', () => {
  const button = control('btnBuy');
  tapped(button);
  // No time has passed since the tap, so this links the existing record and logs nothing new. That
  // is why `btnElse` gets event number 2 below.
  BeMgr.it.bindCode(button, '1001');
  const first = records[0].transaction_id;
  // The link isn't used up by the first request: 1001 gets the same id twice, while 1002 was never
  // linked.
  expect([request('1001'), request('1001'), request('1002')]).toEqual([first, first, undefined]);
  notify(MGNotifyName.SEND_BE_NET_REMOVE_CMD, { messageId: '1001' });
  expect(request('1001')).toBe(undefined);

  // Makes another tap the latest one, so the dialog gets the right id only through its stored
  // origin, not through the fallback to the last tap.
  tapped(control('btnElse'));
  BeMgr.it.bindView('RewardDialog', BeTransVO.createById(first));
  // Called before the dialog is added to `screens`, because `sendBehaviorResult` itself appends
  // the name of an opening screen to the list.
  opened('RewardDialog');
  screens.push('RewardDialog');
  const close = control('btnClose');
  tapped(close);
  notify(MGNotifyName.SEND_BE_CLOSE_CMD, { target: close, mediatorName: 'RewardDialog' });
  screens.pop();
  opened('RewardDialog', 'close_view');
  const told = records.map(({ log_type, event_id, control_id, event_type }) =>
    [log_type, event_id, control_id ?? event_type].join(' '),
  );
  expect(told).toEqual([
    'behavior 1 btnBuy',
    'behavior 2 btnElse',
    'behavior_result 3 open_view',
    'behavior 4 btnClose',
    'behavior_result 5 close_view',
  ]);
  // The dialog opens with the id of `btnBuy`, though `btnElse` was tapped later, and closes with
  // the id of `btnClose`.
  expect(records.slice(2).map(({ transaction_id }) => transaction_id)).toEqual([
    first,
    records[3].transaction_id,
    records[3].transaction_id,
  ]);
  expect(records[2].view_list).toBe('MainCityView,RewardDialog');
  // Taps on a closed screen are forgotten.
  expect([BeMgr.it.getVO(close), BeMgr.it.getVO(button)]).toEqual([null, expect.anything()]);
});

describe('a request is logged with', () => {
  const [button, other] = ['btnBuy', 'btnOther'];
  const opening = () => {
    const sent: unknown[] = [];
    const screen = new Mediator('Shop');
    // Request 1002 isn't linked to any tap, so an id could come only from the running tap. None is
    // expected, so that tap must not count while a screen registers.
    screen.onRegister = () => void sent.push(request('1002'));
    AppFacade.it.registerMediator(screen);
    AppFacade.it.removeMediator('Shop');
    return sent[0];
  };

  // Each row holds the end of the title, what the tap handler does to send the request, and the
  // name of the control that the log must show.
  it.each<[string, (tapped: Node, other: Node) => unknown, string | undefined]>([
    ['the tap whose handlers are running', () => request('1001'), button],
    ['no tap if a screen sends it while it opens', opening, undefined],
    [
      'its tap even if the tapped screen has closed',
      (tapped) => {
        // Deletes the record of the tap. `BeMgr` still has a copy of the last tap, and the request
        // takes its id from there.
        BeMgr.it.removeView('MainCityView');
        tapped.destroy();
        return request('1001');
      },
      button,
    ],
    [
      'the control that the handler names',
      (_, other) => {
        // Links the request while the tap is being handled, so this link takes precedence over the
        // tapped control.
        BeMgr.it.bindCode(other, '1001');
        return request('1001');
      },
      other,
    ],
    [
      'the first tap if the player had to confirm it',
      (_, other) => {
        let sent: unknown;
        // Runs the callback as a consequence of a tap on `other`, although the handler of another
        // control is running. The request must name `other`, not the control tapped last.
        comesOfTap(other, () => {
          sent = request('1001');
        });
        return sent;
      },
      other,
    ],
  ])('%s', (_, send, control_id) => {
    const [tappedNode, otherNode] = [control(button), control(other)];
    // Links an earlier tap to request 1001. That tap never sends the request, so the log must not name it as the cause.
    BeMgr.it.bindCode(control('btnBefore'), '1001');
    let sent: unknown;
    tappedNode.on(NodeEvent.Tap, records, () => {
      sent = send(tappedNode, otherNode);
    });
    // The report comes before the handlers run, so `BeMgr` already knows the tap when a handler
    // sends its request.
    tapped(tappedNode);
    tapNode(tappedNode);
    expect(records.find(({ transaction_id }) => transaction_id === sent)?.control_id).toBe(control_id);
  });
});

describe('a tap', () => {
  it('is logged for the innermost control that has a name and handles taps', () => {
    const row = control('row');
    const inner = control('btnInner', row);
    const picture = inner.addChild(new Node());
    // The picture has no name and no listener, so the search moves up to `btnInner`. Once that is
    // marked to be ignored, the same tap counts for `row`.
    tapped(picture);
    BeMgr.addBeIgnoreFlag(inner);
    tapped(picture);
    tapped(new Node());
    expect(records.map(({ control_id }) => control_id)).toEqual(['btnInner', 'row']);
  });

  it('on the same control counts as a second tap only after ten milliseconds', () => {
    const button = control('btn');
    // The taps come at 0, 5 and 55 milliseconds. The second is within ten milliseconds of the
    // first and is dropped. The third is 55 after the last logged tap and counts.
    for (const pause of [0, 5, 50]) {
      clock.move(pause);
      tapped(button);
    }
    expect(new Set(records.map(({ transaction_id }) => transaction_id)).size).toBe(2);
  });

  it('is not logged if no screen is open', () => {
    screens = [];
    tapped(control('btn'));
    expect(records).toEqual([]);
  });
});

it('logs memory warnings only in the version for reviewers', () => {
  const warn = () => AppFacade.dsp.event(NotifyName.MemoryWarn, [10]);
  warn();
  Global.isAudit = true;
  warn();
  // Reset before the check, so that a failure can't leave the flag set for other tests.
  Global.isAudit = false;
  expect(records.map(({ log_type }) => log_type)).toEqual(['memory_warning']);
});
