/**
 * Shows a button for customer service on the city screen if the platform has configured an address for it. The button's
 * text is 社区 ("community").
 */
import { REQ } from '../../core/defs/classes';
import { Lang } from '../../core/text/Lang';
import type { Component, Node } from '../../engine';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { LocalizationBase } from './LocalizationBase';

/** Script of the icons on the city screen, with the only method that is used here. */
interface IconScript extends Component {
  setData(text: string, icon: string, action: unknown): void;
}

export class LocalMainCityKefuPvCn extends LocalizationBase {
  override handleAudit(view: Node) {
    view.visible = false;
  }

  override handleNormal(view: Node) {
    view.visible = !!GameConfig.gameConfig().channelJsonConfigs?.kefuUrl;
    const CommonIconScript = REQ<IconScript>('CommonIconScript');
    const icon = CommonIconScript && view.getChildByName('boxAddGroup')?.getComponent(CommonIconScript);
    const action = REQ('MainCityKefuAction') as { pushKefuMediator?: unknown } | undefined;
    icon?.setData(Lang.p968, 'ui/system/icon/icon_system_qq.png', action?.pushKefuMediator);
  }
}
