/** Tab of the battle pass: rewards, tasks or shop. */
import { Lang } from '../../../../core/text/Lang';
import { EasyPassProxy } from '../../../../model/easyPass/EasyPassProxy';
import { TagButton } from '../../common/item/TagButton';

/**
 * Pairs each tab index with the key of its title and the check for its badge. An entry looks up
 * both by the index it is given, so the order here defines which tab is which.
 */
const tabs = [
  { title: 'p349', hasNews: () => EasyPassProxy.re.hasRewardToTake() },
  { title: 'p350', hasNews: () => EasyPassProxy.re.hasTaskRewardToTakeAll() },
  { title: 'p351', hasNews: () => EasyPassProxy.re.checkShowExchangeRP() },
] as const;

export class EasyPassTabItem extends TagButton {
  override $varName = 'EasyPassTabItem';

  setData(tab: number) {
    this.setTitle(Lang[tabs[tab].title]);
    this.setRed(tabs[tab].hasNews());
  }
}
