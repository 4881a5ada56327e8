/** Dialog that lists where a talent's (staff member's) attributes come from, such as levels, stars and skills. */
import type { eAttributeType } from '../../../core/defs/eAttributeType';
import { AttributeDialogUI } from '../../../gen/ui/ui/talent/AttributeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { FightAttrVO } from '../../../model/talent/FightAttrVO';
import { FightUtil } from '../../../model/talent/FightUtil';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { attributeGroups, type Shares } from '../../../model/talent/talentSources';
import { AttrContentView } from '../common/attr/AttrContentView';

declare global {
  interface ScreenArgs {
    AttributeDialog: number;
  }
}

const WHOLE = 10_000;

export class AttributeDialog extends BaseMediator<AttributeDialogUI> {
  static override readonly NAME = 'AttributeDialog';
  override readonly layout = AttributeDialogUI;

  override onInitUI() {
    const talentRefId = this.getArgs<'AttributeDialog'>();
    const [base, ratios, added] = TalentUtil.getPropDict(talentRefId);
    for (const types of attributeGroups) {
      const [type] = types;
      const groups = [base, ratios, added].map((shares) => given(shares.get(type) ?? {}));
      const value = (of: eAttributeType) => FightUtil.getTalentFightValue(talentRefId, of);
      const view = this.view.boxAttr.addChild(new AttrContentView());
      if (new FightAttrVO(type).isRate)
        // A rate, such as the critical hit rate, is a percentage itself. So all its sources go into the second group,
        // which lists percentages.
        view.setData(
          type,
          [{}, fractions({ ...groups[0], ...groups[2] }), {}],
          FightUtil.getAttrShowValue(type, value(type) / WHOLE),
        );
      else
        view.setData(
          type,
          groups,
          types.map((of) => FightUtil.getTalentFightValueWithBrief(talentRefId, of)).join('-'),
        );
    }
  }
}

/** Leaves out sources, such as skills or vehicles, that add nothing to the attribute. */
const given = (shares: Shares): Shares =>
  Object.fromEntries(Object.entries(shares).filter(([, values]) => values.some(Boolean)));

/** Converts values from ten-thousandths to fractions. */
const fractions = (shares: Shares): Shares =>
  Object.fromEntries(Object.entries(shares).map(([source, [value]]) => [source, [value / WHOLE]]));
