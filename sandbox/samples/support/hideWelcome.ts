/** The welcome gifts come up as soon as the city stands, and would lie over what a picture is to show of it. */
import { EnterGameProxy } from '../../../src/model/enterGame/EnterGameProxy';

export function hideWelcome() {
  EnterGameProxy.re.isOpen = () => false;
}
