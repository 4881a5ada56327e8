/** State and requests of the night tour (夜游): guild members dress for the evening's theme and walk together. */
import { Second } from '../../core/defs/Constants';
import { NotifyName } from '../../core/defs/NotifyName';
import { GameUtil } from '../../core/util/GameUtil';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type {
  CmdGuildNoctivagantChangeBC,
  CmdGuildNoctivagantClothingBattleRspMsg,
  CmdGuildNoctivagantInfoRspMsg,
  CmdGuildNoctivagantPlayerVO,
} from '../../gen/proto/guildNoctivagant_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { GlobalData } from '../player/GlobalData';
import { isMember } from './isMember';

declare global {
  interface NewsBodies {
    [CmdCode.GuildNoctivagantClothingBattle]: CmdGuildNoctivagantClothingBattleRspMsg;
  }
}

export class GuildNoctivagantProxy extends BaseProxy {
  static override readonly NAME = 'GuildNoctivagantProxy';

  static get re() {
    return registered(this);
  }

  /** All members of the guild, by player id. In a member's record, `sort` is 0 until they join tonight's tour. */
  private readonly players = new Map<number, CmdGuildNoctivagantPlayerVO>();
  /** Id of tonight's theme. Guild members choose their clothes for this theme. */
  titleRefId = 0;
  /** True while the screen of the night tour is open. */
  isInNoctivagant = false;
  /** How many times per evening a member can be reminded to join the tour. */
  readonly tipMaxCount = 2;

  override onRegister() {
    SocketClient.it.on(CmdCode.GuildNoctivagantChangeBc, this, this.onChanged);
    EventCenter.ED.on(CmdCode.GuildExit, this, this.clear);
  }

  override getInitReqFns() {
    if (!isMember()) return null;
    const fn = (reply: CmdGuildNoctivagantInfoRspMsg) => this.onInfo(reply);
    return { cmdCode: CmdCode.GuildNoctivagantInfo, fn };
  }

  override clear() {
    this.players.clear();
    this.titleRefId = 0;
    this.isInNoctivagant = false;
  }

  /** At midnight, loads the theme and the members for the next night tour. */
  override async dealOClock() {
    this.players.clear();
    if (this.isInNoctivagant) await this.sendGuildNoctivagantExit();
    if (GlobalData.player.guildId > 0) await this.sendGuildNoctivagantInfo();
  }

  // ---- start and end of the tour

  private timeOf(end: 0 | 1) {
    const seconds = GameUtil.getConstantRefNumbers('GuildNoctivagantTime', '_')[end];
    return TimerUtils.zeroPoint(TimerUtils.serverTime) + seconds * Second;
  }

  getStartTime() {
    return this.timeOf(0);
  }

  getEndTime() {
    return this.timeOf(1);
  }

  isOpening() {
    const now = TimerUtils.serverTime;
    return GlobalData.player.guildId > 0 && this.getStartTime() <= now && now <= this.getEndTime();
  }

  // ---- participants

  getPlayers(): readonly CmdGuildNoctivagantPlayerVO[] {
    return [...this.players.values()];
  }

  getPlayer(playerId: number) {
    return this.players.get(playerId);
  }

  private get own() {
    return this.players.get(GlobalData.player.playerId);
  }

  isJoinActivity() {
    return (this.own?.sort ?? 0) > 0;
  }

  getMyScore() {
    return longToNumber(this.own?.maxScore);
  }

  getJoinCount() {
    return this.getPlayers().filter(({ sort }) => sort > 0).length;
  }

  getJoinMaxCount() {
    return this.players.size;
  }

  /** Returns true if any member who hasn't joined tonight's tour can still be reminded. */
  isCanTipAll() {
    return this.getPlayers().some(({ sort, tipsCount }) => sort <= 0 && tipsCount >= 0 && tipsCount < this.tipMaxCount);
  }

  addPlayer(playerId: number, player: CmdGuildNoctivagantPlayerVO) {
    this.players.set(playerId, player);
  }

  removePlayer(playerId: number) {
    if (this.players.delete(playerId)) this.sendNotification(NotifyName.Noctivagant_Change);
  }

  // ---- requests

  async sendGuildNoctivagantInfo() {
    this.onInfo(await SocketClient.it.send(CmdCode.GuildNoctivagantInfo, {}));
  }

  private onInfo({ infos, titleRefId }: CmdGuildNoctivagantInfoRspMsg) {
    for (const info of infos) this.addPlayer(info.playerId, info);
    this.titleRefId = titleRefId;
    const name = NotifyName.Noctivagant_Opening;
    for (const time of [this.getStartTime(), this.getEndTime() + 1]) ExpireTimerProxy.re.add(time, { name });
    this.sendNotification(CmdCode.GuildNoctivagantInfo);
  }

  async sendGuildNoctivagantExit() {
    await SocketClient.it.send(CmdCode.GuildNoctivagantExit, {});
    this.sendNotification(NotifyName.Noctivagant_Change);
  }

  /** Reminds a member to join the tour. If `playerId` is 0, reminds all members. */
  async sendGuildNoctivagantTips(playerId: number, guildId: number) {
    const { playerIds } = await SocketClient.it.send(CmdCode.GuildNoctivagantTips, { playerId, guildId });
    const reminded = playerId > 0 ? playerIds.map((id) => this.players.get(id)) : this.getPlayers();
    for (const player of reminded) if (player) player.tipsCount++;
    this.sendNotification(CmdCode.GuildNoctivagantTips);
  }

  async sendGuildNoctivagantClothingBattle(clothingRefId: readonly number[]) {
    const request = { clothingRefId: [...clothingRefId] };
    const reply = await SocketClient.it.send(CmdCode.GuildNoctivagantClothingBattle, request);
    this.sendNotification(CmdCode.GuildNoctivagantClothingBattle, reply);
  }

  private onChanged({ infos }: CmdGuildNoctivagantChangeBC) {
    for (const info of infos) this.addPlayer(info.playerId, info);
    this.sendNotification(NotifyName.Noctivagant_Change);
  }
}
