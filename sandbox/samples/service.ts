/**
 * Sample data with which `npm run shot` draws the screens of the customer service (贵宾客服), and of the partner app
 * (同好社区), another app with a players' community.
 */
import { GameConfig } from '../../src/runtime/boot/GameConfig';
import { settings } from '../../src/runtime/boot/settings';
import { chatPage } from '../backend/chatPage';
import { channelDocument } from '../backend/samples';

/**
 * Loads the settings of a platform that offers customer service (`service`), or a link to another app with a players'
 * community (`partner`).
 */
const offer = (channelPackage: string) => () => GameConfig.parseConfig(channelDocument(channelPackage));

export const VipCustomerView = offer('service');
export const ZsServiceMainDialog = offer('service');
export function KefuMediator() {
  const page = chatPage.replace('/res/', `${location.origin}/res/`);
  settings.customerService.url = URL.createObjectURL(new Blob([page], { type: 'text/html;charset=utf-8' }));
}
export const PtvqMainDialog = offer('partner');
export const KwDialog = offer('partner');
