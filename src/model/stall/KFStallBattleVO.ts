/**
 * Result of an attack in the cross-server market (南唐商圈), where players fight for slots at stalls. Replays the battles
 * of the attack one after another, and shows the health of both sides in the result dialogs.
 */
import { FightType } from '../../core/defs/FightType';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { MathUtil } from '../../core/util/MathUtil';
import type { Label, Node, ProgressBar } from '../../engine';
import type { CmdBattleLineup, CmdBattlePlayerVO, CmdBattleResult } from '../../gen/proto/battle_pb';
import type { CmdKfStallBattleRspMsg } from '../../gen/proto/kfStall_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { FightProxy } from '../fight/FightProxy';
import type { Personality } from '../player/PlayerData';
import { KFStallMgr } from './KFStallMgr';
import { serverTag } from './marketNames';
import { StallProxy } from './StallProxy';
import { perMinute } from './stallIncome';

interface Head extends Node {
  setData(personality: readonly Personality[]): void;
}

/** Controls that show the player in a result dialog. */
export interface OwnSide {
  vHead: Head;
  lblMyName: Label;
  lblMyGuild: Label;
  proMyHp: ProgressBar;
  lblMyHp: Label;
}
/** Controls that show the opponent in a result dialog. */
export interface EnemySide {
  vEnemy: Head;
  lblOtherName: Label;
  lblOtherGuild: Label;
  proOtherHp: ProgressBar;
  lblOtherHp: Label;
}

/** Total health of all fighters on one side, before and after a battle. */
interface Health {
  initHp: number;
  initMaxHp: number;
  curHp: number;
  curMaxHp: number;
}

/** Health before and after a battle: `p1` is the player's side, `p2` the opponent's. */
interface HealthSnapshot {
  p1InitHp: number;
  p1InitMaxHp: number;
  p1CurHp: number;
  p1CurMaxHp: number;
  p2InitHp: number;
  p2InitMaxHp: number;
  p2CurHp: number;
  p2CurMaxHp: number;
  /** Health that the opponent's side has lost. */
  p2ChangeHp: number;
}

const within = (value: number) => Math.min(1, Math.max(0, value));

export class KFStallBattleVO {
  /** How many battles the attack has. */
  readonly length: number;
  private index = -1;
  /** Health of both sides before and after each battle that has been replayed so far. */
  private readonly snapshots: HealthSnapshot[] = [];

  constructor(private readonly reply?: CmdKfStallBattleRspMsg) {
    this.length = reply?.results.length ?? 0;
  }

  private get result() {
    return this.reply?.results[this.index];
  }

  get isLastResult() {
    return this.index + 1 >= this.length;
  }

  get occupy() {
    return !!this.reply?.occupy;
  }

  /** How many stars the slot lost in the attack. Each star lets the defenders recover once after a defeat. */
  get decRedStars() {
    return this.reply?.decRedStars ?? 0;
  }

  /** Income per minute of the slot that the player has won. */
  get income() {
    const stall = KFStallMgr.it.getStallVOByRefId(this.reply?.stallInfo?.refId ?? 0);
    return perMinute(stall?.getRankIncome(stall.myInfo?.rank) ?? 0, StallProxy.re.areaBonus);
  }

  /** How much of their health the defenders have lost in all battles so far, in percent. */
  get enemyTotalDamageProp() {
    const lost = this.snapshots.reduce((sum, { p2ChangeHp }) => sum + p2ChangeHp, 0);
    const most = this.snapshots.reduce((sum, { p2CurMaxHp }) => sum + p2CurMaxHp, 0);
    return `${most > 0 ? Math.round(100 * within(lost / most)) : 0}%`;
  }

  /** Replays the next battle. If there is none, closes the replay and returns false. */
  playNext(): boolean {
    const next = this.reply?.results[this.index + 1];
    if (!next || !this.reply) {
      for (const name of ['FightLoadingView', 'FightView']) ViewMgr.it.popByName(name);
      return false;
    }
    this.index++;
    this.snapshots.push(snapshotOf(next));
    const fight = FightProxy.re;
    fight.fightType = FightType.kfStall;
    fight.bindFightView(this.reply);
    fight.postFightReport(next);
    return true;
  }

  showMyPlayerInfo(view: OwnSide | null | undefined) {
    const player = this.result?.selfLineup?.player;
    if (!view || !player) return;
    showPlayer(player, view.vHead, view.lblMyName, view.lblMyGuild);
    const now = this.snapshots[this.index];
    if (now) showHealth(now.p1InitHp, now.p1CurHp, now.p1CurMaxHp, view.proMyHp, view.lblMyHp);
  }

  showEnemyPlayerInfo(view: EnemySide | null | undefined) {
    const player = this.result?.enemyLineup?.player;
    if (!view || !player) return;
    showPlayer(player, view.vEnemy, view.lblOtherName, view.lblOtherGuild);
    const now = this.snapshots[this.index];
    if (now) showHealth(now.p2InitHp, now.p2CurHp, now.p2CurMaxHp, view.proOtherHp, view.lblOtherHp);
  }
}

/** Adds up the health of all fighters on one side. */
function healthOf({ reportInfo }: CmdBattleResult, lineup: CmdBattleLineup | undefined): Health {
  const talents = lineup?.talent ?? [];
  const blows = reportInfo.flatMap(({ atkInfo }) => atkInfo);
  const lastOf = (id: number) => blows.findLast(({ defId }) => defId === id)?.defAfterHp;
  const sum = (read: (talent: (typeof talents)[number]) => bigint) =>
    talents.reduce((total, talent) => total + longToNumber(read(talent)), 0);
  const [initHp, most] = [sum(({ hp }) => hp), sum(({ maxHp }) => maxHp)];
  return { initHp, initMaxHp: most, curHp: sum(({ id, hp }) => lastOf(id) ?? hp), curMaxHp: most };
}

function snapshotOf(result: CmdBattleResult): HealthSnapshot {
  const own = healthOf(result, result.selfLineup);
  const enemy = healthOf(result, result.enemyLineup);
  return {
    p1InitHp: own.initHp,
    p1InitMaxHp: own.initMaxHp,
    p1CurHp: own.curHp,
    p1CurMaxHp: own.curMaxHp,
    p2InitHp: enemy.initHp,
    p2InitMaxHp: enemy.initMaxHp,
    p2CurHp: enemy.curHp,
    p2CurMaxHp: enemy.curMaxHp,
    p2ChangeHp: enemy.initHp - enemy.curHp,
  };
}

function showPlayer(player: CmdBattlePlayerVO, head: Head, name: Label, guild: Label) {
  const { playerId, serverId, nickname, title, guildName, playerPersonality } = player;
  head.setData(playerPersonality);
  name.text = playerId > 0 ? serverTag(serverId) + nickname : title;
  guild.text = guildName ? `${Lang.p48}:${guildName}` : '';
}

function showHealth(before: number, after: number, most: number, bar: ProgressBar, label: Label) {
  const part = (value: number) => (most > 0 ? Math.min(1, value / most) : 0);
  bar.value = within(part(after));
  label.text = `${MathUtil.brief(after)} (-${Math.round(100 * within(part(before) - part(after)))}%)`;
}
