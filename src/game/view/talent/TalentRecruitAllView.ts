/** Screen with all prizes that players can draw in recruiting (伙伴招募): talents (staff members) and their fragments. */
import { eFnId } from '../../../core/defs/eFnId';
import { TalentRecruitAllViewUI } from '../../../gen/ui/ui/talent/TalentRecruitAllViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemVO } from '../../../model/item/ItemVO';
import { TalentRecruitProxy } from '../../../model/talent/TalentRecruitProxy';
import { TalentRecruitHeadItem } from './item/TalentRecruitHeadItem';

/**
 * Fills a single list with the ids of recruitable talents, followed by the ids of talent
 * fragments. The ids are collected once, when the screen is built, and the render handler looks
 * them up by cell index, so the array given to the list and the array read by the handler have to
 * stay in the same order.
 */
export class TalentRecruitAllView extends BaseMediator<TalentRecruitAllViewUI> {
  static override readonly NAME = 'TalentRecruitAllView';
  static override readonly fnId = eFnId.talentRecruit;
  override readonly layout = TalentRecruitAllViewUI;

  override onInitUI() {
    const { list } = this.view;
    const ids = [...TalentRecruitProxy.re.getAllRecruitIds(), ...TalentRecruitProxy.re.getAllRecruitFragmentIds()];
    list.itemRender = TalentRecruitHeadItem;
    list.renderHandler = (cell: TalentRecruitHeadItem, index: number) => {
      cell.setData(ids[index]);
      // The quality comes from the item configuration of the id. An id without a configuration is
      // drawn with quality 1.
      cell.setQuality(new ItemVO(ids[index], 1).getItemConfig()?.order ?? 1);
      cell.showIfOwned();
    };
    list.array = ids;
  }
}
