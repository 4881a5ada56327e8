/**
 * Server side of the egg machine (幸运扭蛋机): all players draw prizes from the same stock. Each draw adds diamonds to the
 * jackpot.
 */
import { Day } from '../../../src/core/defs/Constants';
import type { CmdEggMachineInfo } from '../../../src/gen/proto/eggMachine_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdBuyType, CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { eggMachineConfig, eggMachinePrizes } from '../../tables/eggMachine';
import { stackOf } from '../../tables/support/stacks';
import { checkRound, findRound, isPlayed, type Round, roundsOf } from '../activities';
import type { Handlers } from '../Call';
import { cast } from '../cast';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { itemRecord } from '../goods';
import type { Player } from '../Player';
import { weighted } from '../weighted';
import { timesOf } from '../wheel';

const { EggMachine } = CmdEnumActivityType;
const POND = 1_000;
const KEPT = 20;
/** Error code for a draw of more eggs than the machine contains. Its text tells the player how many are left. */
const TOO_FEW = 6701;
/** Simulated players stop drawing when fewer prizes than this are left. */
const FOR_PLAYERS = 600;

interface Win {
  playerName: string;
  refId: number;
  itemRefId: number;
  count: number;
}

interface Machine {
  round: string;
  /** How many of each prize are left, by the ID of the prize's data row. */
  left: Record<number, number>;
  pond: number;
  wins: Win[];
}

export const activities: Feature['activities'] = {
  eggMachine: {
    type: EggMachine,
    shown: { activityName: '幸运扭蛋机' },
    played: 3 * Day,
    tables: { eggMachineConfigRef: [eggMachineConfig], eggMachineRewardRef: eggMachinePrizes },
  },
};

/** Returns the egg machine of an activity round. The machine is full when the round begins. */
function machineIn(server: GameServer, { activityId }: Round): Machine {
  const kept = server.world.state<{ machine?: Machine }>('eggMachine', () => ({}));
  if (kept.machine?.round !== activityId) {
    const left = Object.fromEntries(eggMachinePrizes.map(({ refId, count }) => [refId, count]));
    kept.machine = { round: activityId, left, pond: POND, wins: [] };
    // Lets some simulated players draw first, so that the list of winners isn't empty.
    for (const { name } of cast.slice(9, 14)) drawOne(kept.machine, name);
  }
  return kept.machine;
}

function infoOf({ left, pond, wins }: Machine): Init<CmdEggMachineInfo> {
  return {
    rewards: Object.entries(left).map(([refId, leftTimes]) => ({ refId: Number(refId), leftTimes })),
    leftPond: itemRecord(eggMachineConfig.pondType, Math.floor(pond)),
    records: wins.map(({ playerName, refId, itemRefId, count }) => ({
      playerName,
      refId,
      rewardType: eggMachinePrizes.find((row) => row.refId === refId)?.rewardType,
      reward: [itemRecord(itemRefId, count)],
    })),
  };
}

const stockOf = ({ left }: Machine) => Object.values(left).reduce((sum, count) => sum + count, 0);

/** Draws a prize from the stock. Some prizes are a share of the jackpot, which then shrinks. */
function drawOne(machine: Machine, nickname: string): [number, number] {
  const rows = eggMachinePrizes.map((row) => ({ ...row, weight: machine.left[row.refId] }));
  const { refId, reward, rewardRate } = weighted(rows);
  machine.left[refId]--;
  machine.pond += eggMachineConfig.addPondNum;
  let [itemRefId, count] = stackOf(reward);
  if (rewardRate) {
    itemRefId = eggMachineConfig.pondType;
    count = Math.max(1, Math.floor(machine.pond * rewardRate));
    machine.pond -= count;
  }
  machine.wins.unshift({ playerName: nickname, refId, itemRefId, count });
  machine.wins.splice(KEPT);
  return [itemRefId, count];
}

/** Sends the new stock to all other players. */
function tellOthers(server: GameServer, machine: Machine, player: Player) {
  const info = infoOf(machine);
  for (const other of server.world.players)
    if (other.openId && other !== player) server.tell(other, CmdCode.EggMachineChangeBc, { info });
}

export const neighbours: Feature['neighbours'] = (server, neighbour) => {
  const round = roundsOf(server, EggMachine).find((one) => isPlayed(server, one));
  const machine = round && machineIn(server, round);
  // Simulated players leave the last prizes to real players.
  if (!machine || stockOf(machine) < FOR_PLAYERS) return false;
  drawOne(machine, neighbour.nickname);
  tellOthers(server, machine, neighbour);
  return true;
};

export const handlers: Handlers = {
  [CmdCode.EggMachineInfo]({ activityId }, { server }) {
    const round = findRound(server, EggMachine, activityId);
    return { info: round && infoOf(machineIn(server, round)) };
  },

  [CmdCode.EggMachineBuy]({ activityId, type }, call) {
    const { server, player } = call;
    const machine = machineIn(server, checkRound(server, EggMachine, activityId));
    const times = timesOf(type);
    const left = stockOf(machine);
    if (left < times) throw error(TOO_FEW, `扭蛋机里只剩${left}枚扭蛋了`);
    call.take(times === CmdBuyType.Ten_Times ? eggMachineConfig.tenTimesCost : eggMachineConfig.oneTimeCost);
    const goods = Array.from({ length: times }, () => drawOne(machine, player.nickname));
    tellOthers(server, machine, player);
    return { info: infoOf(machine), reward: call.give(goods) };
  },
};
