/**
 * Sample data with which `npm run shot` draws the screens of the login, the server list and notices, and the dialog
 * about income that was earned while the player was away.
 */
import { eNOTICE_TYPE } from '../../src/core/defs/eNOTICE_TYPE';
import { NotifyName } from '../../src/core/defs/NotifyName';
import { sleep } from '../../src/core/util/sleep';
import { timer } from '../../src/engine';
import { AppFacade } from '../../src/framework/AppFacade';
import type { LoginView as Screen } from '../../src/game/view/login/LoginView';
import { GuideMgr } from '../../src/guide/GuideMgr';
import { AccountManager } from '../../src/login/account/AccountManager';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { NoticeVO } from '../../src/model/notice/NoticeVO';
import { GlobalData } from '../../src/model/player/GlobalData';
import { GameConfig } from '../../src/runtime/boot/GameConfig';
import { SdkPlatform } from '../../src/sdk/SdkPlatform';
import { channelDocument, noticeList, serverList } from '../backend/samples';
import { hideWelcome } from './support/hideWelcome';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // These screens need an answer or close by themselves, so they have no close button.
  AccountDialog: { stays: true },
  AgreeStatementDialog: { stays: true },
  LoginView: { stays: true },
  SocketReconnectDialog: { stays: true },
};

const HOUR = 3600;

/** Loads the server list, and shows the server with the index `chosen` on the login screen. */
function servers(chosen = 0) {
  SdkPlatform.instance ??= new SdkPlatform();
  Object.assign(GameConfig, { gameConfigInfo: null, isbnDict: {} });
  const accounts = AccountManager.ins();
  accounts.setPlayerNameUrlResult({ succeed: true, code: 200, content: { players: [{ serverId: 2, level: 36 }] } });
  accounts.setServerList(serverList('localhost', 1, Date.now()));
  for (const server of accounts.getServerList()) server.mainServer = server.id === 2;
  accounts.transformationServerVO();
  accounts.setLoginServer(accounts.getServerList()[chosen]);
}

/** Calls `tell` after a moment if the login screen is open then. */
function soon(tell: (screen: Screen) => void) {
  timer.once(50, ViewMgr.it, () => {
    const login = ViewMgr.it.getMediator<Screen>('LoginView');
    // `npm run shot` may have closed the login screen already, to draw the next screen.
    if (login) tell(login);
  });
}

function ready(chosen?: number) {
  servers(chosen);
  soon(() => {
    AppFacade.it.sendNotification(NotifyName.INIT_SERVER_ITEM);
    AppFacade.it.sendNotification(NotifyName.ON_REFRESH_CHAPTER);
  });
}

export const LoginView = () => ready();

/** Shows a server that the operator (the company that runs the game) highlights with an animated frame. */
export const LoginView$sponsored = () => ready(1);

/** Shows licence numbers, which some countries require. */
export const LoginView$licences = () => {
  ready();
  const isbn = '批准文号：国新出审[2026]0000号　出版物号：ISBN 978-7-0000-0000-0　著作权人：示例网络科技有限公司';
  GameConfig.channelPackage = 'sample';
  configure({ isbnDict: JSON.stringify({ sample: isbn }), icpText: '示例备2026000000号' });
};

/** Loads sample settings into the client, as at startup. `more` replaces some of them. */
function configure(more: object) {
  const document = channelDocument('sample');
  const channelJsonConfigs = { ...document.gameConfig.channelJsonConfigs, ...more };
  GameConfig.parseConfig({ gameConfig: { ...document.gameConfig, channelJsonConfigs } });
}

export const LoginView$loading = () => {
  servers();
  soon(({ view }) => {
    view.boxLoading.visible = true;
    view.lbStory.text = '一间铺子，也能做成一条街';
    view.lbLoading.text = '[加载字体资源]';
    view.pbLoading2.width = 360;
    view.boxJdt.x = 383;
  });
};

export const ServerListView = () => servers();

const notice = (type: eNOTICE_TYPE) => new NoticeVO(noticeList(type, Date.now())[0]);

export const NoticeLoginView = () => notice(eNOTICE_TYPE.LOGIN);

/** Shows a notice with the number of a chat group that players can join. */
export const NoticeLoginView$group = () => {
  configure({ serviceQQGroup: '100200' });
  return notice(eNOTICE_TYPE.LOGIN);
};

export const NoticeActivityDialog = () => notice(eNOTICE_TYPE.GAME);

export const RollNoticeLine$line = async () => {
  hideWelcome();
  GuideMgr.it.clear();
  ViewMgr.it.pushByName('MainCityView');
  const line = NoticeVO.createSystem('临江城开市迎客，诸位掌柜<font color="#ffd977">生意兴隆</font>！');
  line.view.run(line);
  await sleep(4000);
};

export const OffLineMainDialog = () => {
  GlobalData.player.lastOfflineTime = 7.3 * HOUR;
};
