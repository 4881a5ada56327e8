/** Command that opens a small menu of features, such as the menu of offers. */
import { stage } from '../../../engine';
import { Command } from '../../../framework/Command';
import type { Notification } from '../../../framework/Notification';
import { MainCityFunctionBtns } from './MainCityFunctionBtns';

export class MainCityCmd extends Command {
  override execute(notification: Notification) {
    const buttons = new MainCityFunctionBtns();
    stage.addChild(buttons);
    buttons.setData(notification.getBody<[number, number, number]>());
  }
}
