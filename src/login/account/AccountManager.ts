/**
 * Data of the login before the client connects to a game server: the account, its characters on the game servers, the
 * server list, and the chosen server.
 */
import { Global } from '../../core/defs/Global';
import { Lang } from '../../core/text/Lang';
import { CommonUtils } from '../../core/util/CommonUtils';
import { localStore } from '../../core/util/localStore';
import { BaseManager } from '../../framework/BaseManager';
import { Utils } from '../../framework/Utils';
import { Vector } from '../../framework/Vector';
import { GlobalData } from '../../model/player/GlobalData';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { WindowMgr } from '../../runtime/boot/WindowMgr';
import { LogEvent } from '../../runtime/log/LogEvent';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { sdkInfoSubmitType } from '../../sdk/sdkInfoSubmitType';
import { AccountVO, type SdkAnswer } from './AccountVO';
import { EServerCommend } from './EServerCommend';
import { EServerState } from './EServerState';
import { type ServerEntry, ServerVO } from './ServerVO';

export interface RoleEntry {
  serverId: number;
  level: number;
  /** 2 if the character is banned. */
  status?: number;
  abnormalEndTime?: number;
  abnormalReason?: string;
}

/** List of the account's characters, as the operator's web server sends it. */
export interface RoleList {
  succeed?: boolean;
  code?: number;
  content?: { players?: RoleEntry[] };
}

const SERVER_KEY = 'serverid';
const ROLES_FOUND = 200;
/**
 * Longest chain of merged servers to follow, each merged into the next. A longer chain means that the data has a loop.
 */
const MOST_MERGES = 100;
const { WaitOpen, Repair, Good, Full, Test } = EServerState;

const nameStyles = [null, 'showServerId', 'showServerName', 'showIdName', 'showServerName2'] as const;

export class AccountManager extends BaseManager {
  private account: AccountVO | null = null;
  private loginRawData: SdkAnswer | null = null;
  private playerNameUrlResult: RoleList | null = null;
  private servers: ServerVO[] = [];
  private readonly groups = Vector.create<ServerVO[]>();
  private loginServer: ServerVO | null = null;

  // ---- the account

  setAccountInfo(answer: SdkAnswer) {
    this.loginRawData = answer;
    this.account = new AccountVO(answer);
  }

  getAccountInfo() {
    return this.account;
  }

  /** Returns the platform's unchanged answer, so that another login can reuse it without asking the platform. */
  getLoginRawData() {
    return this.loginRawData;
  }

  // ---- the account's characters

  setPlayerNameUrlResult(answer: RoleList | null) {
    this.playerNameUrlResult = answer;
  }

  getPlayerNameUrlResult() {
    return this.playerNameUrlResult;
  }

  /**
   * True if the list of the account's characters was loaded. Otherwise the account may have characters that the client
   * doesn't know.
   */
  get knowsRoles() {
    const { succeed, code } = this.playerNameUrlResult ?? {};
    return !!succeed && Number(code) === ROLES_FOUND;
  }

  private get roles(): RoleEntry[] {
    return this.playerNameUrlResult?.content?.players ?? [];
  }

  getRoleCount() {
    return this.roles.length;
  }

  isHaveRole() {
    return this.getRoleCount() > 0;
  }

  getLvByServerId(serverId: number | string) {
    return this.roles.find((role) => Number(role.serverId) === Number(serverId))?.level ?? 0;
  }

  // ---- list of servers

  /**
   * Keeps the servers that the player may see, sorted by priority. Call `setPlayerNameUrlResult` first, because some
   * servers are only visible to accounts that have a character there.
   */
  setServerList(entries: readonly ServerEntry[]) {
    const forReview = idsOf(GameConfig.gameAuditServerIds);
    const early = idsOf(GameConfig.qiangXianServerIds);
    const isSeen = (id: number) => {
      if (Global.isAudit) return forReview.includes(id);
      return !forReview.includes(id) && (!early.includes(id) || this.getLvByServerId(id) > 0);
    };
    this.servers = entries
      .map((entry) => new ServerVO(entry))
      .filter(({ id }) => isSeen(id))
      .sort((a, b) => b.priority - a.priority);
  }

  getServerList(): readonly ServerVO[] {
    return this.servers;
  }

  getServerById(id: number | string): ServerVO | undefined {
    return Number(id) > 0 ? this.servers.find((server) => server.id === Number(id)) : undefined;
  }

  /**
   * Groups the servers for the server list: the player's own servers, the recommended ones, then one group for each
   * area.
   */
  transformationServerVO() {
    const { groups } = this;
    groups.clear();
    groups.set(Lang.p2, []).set(Lang.p3, []);
    for (const server of this.servers) {
      if (server.mainServer) groups.get(Lang.p2)?.push(server);
      if (server.commend === EServerCommend.Commend) groups.get(Lang.p3)?.push(server);
      const area = groups.get(server.area);
      if (area) area.push(server);
      else groups.set(server.area, [server]);
    }
  }

  getServerName(): string[] {
    return this.groups.keys;
  }

  getVerServerList(name: string): ServerVO[] {
    return this.groups.get(name) ?? [];
  }

  isServerCommend(name: string) {
    return this.getVerServerList(name).some((server) => server.commend === EServerCommend.Commend);
  }

  getServerSponsorshipRefId(name: string) {
    if (name === Lang.p2 || name === Lang.p3) return 0;
    return this.getVerServerList(name).find((server) => server.gmAreaStyle > 0)?.gmAreaStyle ?? 0;
  }

  isServerShow(server: ServerVO) {
    return [WaitOpen, Repair, Good, Full].includes(server.state) || this.isTestEnable(server);
  }

  isServerEnable(server: ServerVO) {
    return [Good, Full].includes(server.state) || this.isTestEnable(server);
  }

  isTestEnable({ state, testAccount, isWhiteList }: ServerVO) {
    return state === Test && (testAccount || isWhiteList);
  }

  // ---- the chosen server

  getRecommendationServer(): ServerVO | undefined {
    const { servers } = this;
    return (
      servers.findLast((server) => server.commend === EServerCommend.Commend) ??
      servers.find((server) => this.isServerEnable(server)) ??
      servers[0]
    );
  }

  getLastLoginServer(): ServerVO | undefined {
    const [role] = this.roles;
    return (role && this.getServerById(role.serverId)) ?? this.getRecommendationServer();
  }

  setLoginServer(server: ServerVO | null) {
    this.loginServer = server;
    Global.isFilterServer = CommonUtils.isFilterServer();
  }

  getLoginServer() {
    return this.loginServer;
  }

  /** Returns the id of the server into which the chosen one was merged, or the chosen server's own id. */
  getParentServerId() {
    let server: ServerVO | null | undefined = this.loginServer;
    let id = server?.id ?? 0;
    for (let step = 0; step < MOST_MERGES && server?.getPid(); step++) {
      id = server.getPid();
      server = this.getServerById(id);
    }
    return id;
  }

  /** Returns the server's name in one of four styles: 1 is "[S7]", 2 is "[name]", 3 is "[S7]name", and 4 is "name". */
  getServerNameById(id: number | string, style = 1) {
    const field = nameStyles[style];
    const server = this.getServerById(id);
    return server && field ? server[field] : `[S${id}${Lang.x32}]`;
  }

  saveServerIdCache() {
    if (this.loginServer) localStore.set(SERVER_KEY, String(this.loginServer.id));
  }

  getServerIdCache() {
    return localStore.get(SERVER_KEY);
  }

  clearServers() {
    this.loginServer = null;
    this.servers = [];
    this.groups.clear();
  }

  // ---- login on the game server

  /** Returns what the game server wants to know about the account and the device. */
  static getCmdClientVO() {
    const { account, loginServer } = AccountManager.ins();
    const config = GameConfig.gameConfig();
    const { pushToken, versionName, versionCode } = LogEvent.getDeviceParams();
    const text = (value: unknown) => String(value ?? '');
    return {
      gameName: WindowMgr.ins().gameName,
      packageName: WindowMgr.ins().regPackageName,
      curVersion: text(GameConfig.upgradeConfig().verCode),
      mac: '',
      bigChannel: text(config.partitionKey),
      smallChannel: text(config.smallChannelSimpleName),
      smallChannelPack: text(config.channelPackCode),
      networkType: account?.netType,
      browserType: Utils.getBrowserType(),
      phoneModel: account?.phoneType,
      phoneImei: account?.limei,
      phoneNumber: account?.phoneNumber,
      sourcetype: '',
      serverId: loginServer?.id ?? 0,
      userType: account?.userType,
      openId: account?.openId,
      sign: account?.serverSign,
      loginCheckTime: BigInt(Math.trunc(Number(account?.loginCheckTime) || 0)),
      phonePlatform: Global.platformName,
      deviceId: account?.deviceId,
      token: text(pushToken),
      clientPkgVer: text(versionName),
      clientPkgVerNum: text(versionCode),
      clientResVer: GameConfig.VersionName,
      clientResVerNum: String(GameConfig.VersionCode),
      sessionId: LogEvent.sessionId || LogEvent.generateSessionId(),
    };
  }

  /** Tells the platform that the player enters the game, and on which server. */
  enterGameEvent(isNew: boolean) {
    const { instance } = SdkPlatform;
    const { CreateRole, SelectServer, SelectRole, EnterGame } = sdkInfoSubmitType;
    for (const turn of [...(isNew ? [CreateRole] : []), SelectServer, SelectRole, EnterGame]) {
      instance.submitPlayerData(turn);
    }
    const server = this.loginServer;
    instance.enterServer(
      {
        serverId: server?.id ?? 0,
        serverName: server?.name ?? '',
        playerName: GlobalData.player?.nickname ?? '',
        isNewPlayer: isNew ? 1 : 0,
      },
      () => {},
    );
  }
}

/** Reads ids that are separated by commas. */
function idsOf(text: string): number[] {
  return text ? text.split(',').map(Number) : [];
}
