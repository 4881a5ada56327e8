/** Dialog that lists the rivals who have robbed the player's factory, and what share of the items each of them took. */
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { escapeMarkup } from '../../../../engine';
import { SuperFactoryPlunderInfoDialogUI } from '../../../../gen/ui/ui/superFactory/SuperFactoryPlunderInfoDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import type { SuperFactoryInfoVO } from '../../../../model/superFactory/SuperFactoryInfoVO';
import { SuperFactoryProxy } from '../../../../model/superFactory/SuperFactoryProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';

declare global {
  interface ScreenArgs {
    SuperFactoryPlunderInfoDialog: readonly [factory: SuperFactoryInfoVO];
  }
}

/** Height of the dialog without its text, in layout pixels. */
const AROUND = 160;
const [NAME, LOSS] = ['#3c8a4a', '#b23a22'];
const colored = (text: string, color: string) => `<font color="${color}">${text}</font>`;

export class SuperFactoryPlunderInfoDialog extends BaseMediator<SuperFactoryPlunderInfoDialogUI> {
  static override readonly NAME = 'SuperFactoryPlunderInfoDialog';
  static override readonly fnId = eFnId.supper;
  override readonly layout = SuperFactoryPlunderInfoDialogUI;

  /** Greatest height of the dialog, in layout pixels. It shrinks if the list is short. */
  private highest = 0;

  override onInitUI() {
    this.highest = this.view.height;
    this.show();
  }

  protected override readonly reactions = { [CmdCode.SuperFactoryInfo]: () => this.show() };

  private show() {
    const [factory] = this.getArgs<'SuperFactoryPlunderInfoDialog'>();
    const { plunderName } = SuperFactoryProxy.re.getSuperFactoryInfoVO(factory.refId) ?? factory;
    const loss = colored(`${Math.floor(GameUtil.getConstantRefNumber('plunderLossExt') / 100)}%`, LOSS);
    this.view.html1.html = plunderName
      .map((name, index) => {
        const who = colored(escapeMarkup(name), NAME);
        return `${index + 1}.${who}${Lang.p742}${loss}${Lang.p743}!<br>`;
      })
      .join('');
    this.view.height = Math.min(this.highest, AROUND + this.view.html1.height);
  }
}
