/**
 * Keeps the dialog with the welcome gifts closed. Otherwise, it would cover the city in the pictures of `npm run shot`.
 */
import { EnterGameProxy } from '../../../src/model/enterGame/EnterGameProxy';

export function hideWelcome() {
  EnterGameProxy.re.isOpen = () => false;
}
