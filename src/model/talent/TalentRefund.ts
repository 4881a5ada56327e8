/**
 * Items that players get back when they reset a talent (staff member): all that was spent, except for stars.
 * The client shows them before the reset, and the server uses the same code to pay them.
 */
import type { SkillKind } from './skillKinds';
import { skillKinds } from './skillKinds';
import type { TalentState } from './TalentStrength';
import { fragmentOf, type TalentTables } from './TalentTables';

/** Items as pairs of id and count. */
export type Stacks = [refId: number, count: number][];

const GOLD = 100005;
/** Types of the attributes that medicines raise. The refund lists the medicines in this order. */
const trainedOrder = [1, 4, 5, 3, 2];

export class TalentRefund {
  constructor(private readonly tables: TalentTables) {}

  all(talent: TalentState): Stacks {
    return merged([
      ...this.levels(talent),
      ...this.skills(talent),
      ...this.training(talent),
      ...this.potential(talent),
      ...this.aureoles(talent),
    ]);
  }

  /** Returns the medicines that the talent has taken. Calculates their number from the increases in `trainingInfo`. */
  training({ trainingInfo }: Pick<TalentState, 'trainingInfo'>): Stacks {
    return trainedOrder.flatMap((type): Stacks => {
      const value = trainingInfo.find(({ attr }) => attr === type)?.value ?? 0;
      const medicine = this.tables.medicines.find(({ effectValue }) => Number(effectValue.split('_')[0]) === type);
      if (!medicine || value <= 0) return [];
      return [[medicine.refId, Math.ceil(value / Number(medicine.effectValue.split('_')[1]))]];
    });
  }

  private levels({ talentRefId, level }: TalentState): Stacks {
    const { growingType, order } = this.row(talentRefId);
    const rows = rowsBelow(level, (at) => this.tables.level(growingType, at));
    const silver = rows.reduce((sum, _, index) => sum + this.tables.levelCost(growingType, index + 1, order), 0);
    return silver ? [[GOLD, silver]] : [];
  }

  private skills({ talentRefId, skillInfos }: TalentState): Stacks {
    const row = this.row(talentRefId);
    return skillInfos.flatMap(({ skillType, level }) => {
      const { column } = skillKinds.find(({ type }) => type === skillType) as SkillKind;
      return rowsBelow(level, (at) => this.tables.skill(row[column], at)).flatMap(({ cost }) => costsOf(cost));
    });
  }

  private potential({ talentRefId, proficiencyLevel }: TalentState): Stacks {
    const fragment = fragmentOf(this.row(talentRefId))?.refId;
    return this.tables.potential
      .filter(({ level }) => level <= proficiencyLevel)
      .flatMap(({ cost, costFragment }): Stacks => {
        const own: Stacks = fragment && costFragment > 0 ? [[fragment, costFragment]] : [];
        return [...costsOf(cost), ...own];
      });
  }

  private aureoles({ talentRefId, aureole }: TalentState): Stacks {
    const { order } = this.row(talentRefId);
    return aureole.flatMap(({ refId, level }) =>
      this.tables
        .aureole(order, refId)
        .filter((row) => row.level < level)
        .flatMap((row) => costsOf(row.cost)),
    );
  }

  private row(talentRefId: number) {
    const row = this.tables.talent(talentRefId);
    if (!row) throw new Error(`TalentRef has no data row ${talentRefId}`);
    return row;
  }
}

/** Returns the data rows of all levels below `level`. */
function rowsBelow<Row>(level: number, rowOf: (level: number) => Row | undefined): Row[] {
  const rows: Row[] = [];
  for (let at = 1, row = rowOf(at); at < level && row; row = rowOf(++at)) rows.push(row);
  return rows;
}

/** Turns an item string such as "1_200069_3,1_200070_1" into ids and counts. */
export function costsOf(text: string | null | undefined): Stacks {
  return (text || '')
    .split(',')
    .filter(Boolean)
    .map((entry) => entry.split('_').map(Number))
    .map(([, refId, count]) => [refId, count]);
}

/** Returns a list with each item only once, and its total count. Keeps the order. */
export function merged(stacks: Stacks): Stacks {
  const total = new Map<number, number>();
  for (const [refId, count] of stacks) total.set(refId, (total.get(refId) ?? 0) + count);
  return [...total];
}
