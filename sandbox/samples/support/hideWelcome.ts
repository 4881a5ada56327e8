/** Keeps the dialog with the welcome gifts closed. Otherwise it would open over the city, and cover the picture. */
import { EnterGameProxy } from '../../../src/model/enterGame/EnterGameProxy';

export function hideWelcome() {
  EnterGameProxy.re.isOpen = () => false;
}
