/** Tests the screens around the login: the account form, the agreements and the server list. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { channelDocument, serverList } from '../../../../sandbox/backend/samples';
import { preTables } from '../../../../sandbox/tables';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { localStore } from '../../../core/util/localStore';
import type { List, TextInput } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { type } from '../../../engine/testing/typing';
import { EventCenter } from '../../../framework/EventCenter';
import { AccountManager } from '../../../login/account/AccountManager';
import { ServersVO } from '../../../login/account/ServersVO';
import { Localization } from '../../../login/localization/Localization';
import { openBackOffice } from '../../../login/testing/backOffice';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { GameProcedure } from '../../../model/session/GameProcedure';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays the screens around the login as a player would, by tapping and typing through `player`,
 * and checks tips, open screens, stored flags and calls to spies. Before each test a game starts
 * with the sample tables, and the channel document is parsed. Each group then prepares its own
 * data before a dialog opens: a back office for the account form, a cleared consent flag for the
 * agreements, and a loaded server list for the last group.
 */
let player: TestPlayer;

beforeEach(async () => {
  ({ player } = await game({ tables: preTables }));
  GameConfig.parseConfig(channelDocument('test'));
});
// The spies sit on objects that all tests share, such as `SdkPlatform.instance` and `localStore`,
// so they would otherwise stay in place for the next test.
afterEach(() => vi.restoreAllMocks());

describe('account form', () => {
  let back: ReturnType<typeof openBackOffice>;
  // Collects what the form hands to its caller. The array is created once for the group, so it has
  // to be emptied before each test.
  const answers: any[] = [];

  beforeEach(async () => {
    answers.length = 0;
    back = openBackOffice();
    await player.open('AccountDialog', (answer: unknown) => answers.push(answer));
  });

  const fill = (userName: string, password: string) => {
    // The form already contains the user name of the last login.
    player.find<TextInput>('inputUsername').text = '';
    type(player.find<TextInput>('inputUsername'), userName);
    type(player.find<TextInput>('inputPassword'), password);
  };

  it('creates an account, logs in, and stores the user name but not the password', async () => {
    // The spy is set before anything is typed, so that it sees each write of the registration and
    // the login.
    const keep = vi.spyOn(localStore, 'set');
    fill('ning', 'plum');
    await player.tap('labReg');
    expect(player.tip()).toBe(Lang.p512);
    await player.tap('btnLogin');
    // Matching a whole array also checks its length: the registration alone gives no answer, and
    // the login gives exactly one.
    expect(answers).toMatchObject([{ openId: 'ning', result: 2 }]);
    // Searching the calls as one text finds the password in a key or a value, and also inside a
    // stored object.
    expect(JSON.stringify(keep.mock.calls)).not.toContain('plum');
    await player.open('AccountDialog');
    expect(['inputUsername', 'inputPassword'].map((name) => player.text(name))).toEqual(['ning', '']);
  });

  it('keeps the form open and shows the reason if the login is refused', async () => {
    fill('nobody', '');
    await player.tap('labReg');
    // An empty password is refused by the form itself: the tip appears, but no `register` request
    // reaches the back office.
    expect([player.tip(), back.count('register')]).toEqual([Lang.p513, 0]);
    await player.tap('btnLogin');
    expect([player.tip(), player.screen, answers]).toEqual(['账号或密码错误', 'AccountDialog', []]);
  });

  it('lets the player try again if the server does not answer', async () => {
    // Registers directly in the back office, so that the login is the only request that the form
    // has to make.
    back.office.accounts.register('ning', 'plum');
    back.office.setMood('login', 'down');
    fill('ning', 'plum');
    await player.tap('btnLogin');
    expect(player.text('htmlContent')).toBe(Lang.p1);
    back.office.setMood('login', 'well');
    // Confirming the message sends the login again with the data already entered. The form isn't
    // filled a second time.
    await player.tap('btnConfirm');
    expect(answers).toHaveLength(1);
  });
});

describe('agreements', () => {
  const goOn = vi.fn();

  beforeEach(() => {
    goOn.mockClear();
    // Consent is kept in local storage, so an earlier acceptance has to be removed before the
    // dialog is tested.
    localStore.remove('0_AgreeStatementFlag');
  });

  it('stays open until the player accepts the agreements, and asks again before the game closes', async () => {
    const logout = vi.spyOn(SdkPlatform.instance, 'logout');
    await player.open('AgreeStatementDialog', goOn);
    await player.tap('btnCancel');
    // The first `btnCancel` only raises a question. Confirming it leads back to the agreements,
    // without a logout.
    await player.tap('btnConfirm');
    expect([player.screen, logout.mock.calls]).toEqual(['AgreeStatementDialog', []]);
    await player.tap('btnCancel');
    // The second tap answers the question, and only this closes the game. The logout must ask for
    // `exitGame`, and no consent may be stored.
    await player.tap('btnCancel');
    expect(logout.mock.calls).toEqual([[{ exitGame: true }]]);
    expect(UserLocalStore.getAgreeStatement()).toBe(false);
    await player.tap('btnOk');
    expect([goOn.mock.calls.length, UserLocalStore.getAgreeStatement()]).toEqual([1, true]);
  });

  it('skips the agreements in editions of the game that have none', async () => {
    vi.spyOn(Localization, 'getAgreeStatement0').mockReturnValue(1);
    // Replaces the start of the channel, so the test can count the call without running what
    // follows it.
    const startChannel = vi.spyOn(GameProcedure, 'sdkInit').mockReturnValue();
    UserLocalStore.setAgreeStatementCheck(false);
    Localization.showAgreeStatement();
    await player.wait(400);
    expect([startChannel.mock.calls.length, player.screen]).toEqual([1, '']);
    // Skipping the agreements must not be recorded as consent, so both flags stay false.
    expect([UserLocalStore.getAgreeStatement(), UserLocalStore.getAgreeStatementCheck()]).toEqual([false, false]);
  });

  it.each([
    ['btnConfirm', true],
    ['btnCancel', false],
    ['the background', true],
  ])('after a tap on %s, the checkbox of the login screen is %s', async (control, isTicked) => {
    // `btnConfirm` starts unticked and must tick the box, while `btnCancel` starts ticked and must
    // clear it. The background also starts ticked and must leave the box as it is.
    UserLocalStore.setAgreeStatementCheck(control !== 'btnConfirm');
    const told = vi.fn();
    // With `once`, a count of 1 shows that the login screen's notice was sent, whichever way the
    // dialog was closed.
    EventCenter.ED.once(NotifyName.PrivacyOk, told, told);
    await player.open('CommonPrivacyOkDialog');
    // Reading the privacy policy first checks that closing the text leads back to the dialog,
    // where the choice can still be made.
    await player.tap('lblAgree2');
    expect(player.text('lbTitle')).toBe('隐私政策');
    await player.tap('btnClose');
    // The point 5, 5 lies in the corner of the layer, outside the dialog's box.
    if (control === 'the background') tap(LayerMgr.it.uiLayer, 5, 5);
    else tap(player.find(control));
    await player.wait(400);
    expect([UserLocalStore.getAgreeStatementCheck(), told.mock.calls.length]).toEqual([isTicked, 1]);
  });
});

describe('server list', () => {
  // Reads the list's data and not its drawn cells, so the result doesn't depend on which entries
  // are in view.
  const names = () => player.find<List>('listServer').array.map(({ name }) => name);

  beforeEach(async () => {
    const accounts = AccountManager.ins();
    // An empty list of players is an answer too: it tells the client that the player has no role.
    // The roles and the servers are set before `transformationServerVO`, and the screen opens
    // last, when its data is ready.
    accounts.setPlayerNameUrlResult({ content: { players: [] } });
    accounts.setServerList(serverList('localhost', 1, Date.now()));
    accounts.transformationServerVO();
    await player.open('ServerListView');
  });

  it('shows the recommended servers first, and a message if the player has no role yet', async () => {
    expect([names(), player.sees('imageTips')]).toEqual([['临江城'], false]);
    // The recommended group is selected on opening although it isn't entry 0. Entry 0 has no
    // servers here, so the message takes the place of the list.
    await player.choose('listServerItem', 0);
    expect([names(), player.sees('imageTips'), player.text('lableTips')]).toEqual([[], true, Lang.xf65]);
  });

  it('lets the player choose a server only if it is open', async () => {
    await player.choose('listServerItem', 3);
    expect(names()).toEqual(['长风渡', '听雨楼']);
    await player.choose('listServer', 0);
    // A server under repair gives a tip with its name, and the list stays open for another choice.
    expect([player.tip(), player.screen]).toEqual(['长风渡正在维护，请稍后再来', 'ServerListView']);
    await player.choose('listServerItem', 2);
    await player.choose('listServer', 1);
    // The choice is held in two places, the account manager and `ServersVO`, and both must name
    // the same server.
    const chosen = [AccountManager.ins().getLoginServer(), ServersVO.curServer].map((server) => server?.name);
    expect([chosen, player.screen]).toEqual([['望月城', '望月城'], '']);
  });
});
