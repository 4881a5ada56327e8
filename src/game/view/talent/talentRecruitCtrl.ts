/** The badges of recruitment: a free draw, ten in reach, a wish to make. */
import { eFnId } from '../../../core/defs/eFnId';
import { TalentRecruitProxy } from '../../../model/talent/TalentRecruitProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

class RecruitFn extends RPBaseFn {
  protected override onCheck() {
    const { re } = TalentRecruitProxy;
    this.owner.toggle(re.hasFreeLottery(), re.getTalentRecruitFreePath());
    this.owner.toggle(!re.isSetAllWishList(), re.getTalentRecruitWishPath());
    this.owner.toggle(re.hasTenTicket(), re.getTalentRecruitTenTicketPath());
    this.owner.toggle(re.hasTenPoint(), re.getTalentRecruitTenPointPath());
    return true;
  }
}

class TalentRecruitCtrl extends RPBaseCtrl {
  private readonly fn = new RecruitFn(this, eFnId.talentRecruit);

  override init() {
    this.fn.check();
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.talentRecruit, () => this.fn.check());
    return wishes;
  }

  throttle() {
    this.fn.check();
  }
}

export const talentRecruitCtrl = new TalentRecruitCtrl();
