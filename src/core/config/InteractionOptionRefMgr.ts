/** Data tables of pranks, which players play on each other in the chat. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

/** One prank, such as painting the other player's face. */
export interface InteractionRef {
  refId: number;
  /** Name of the prank in the list from which players choose. */
  name: string;
  /** Text that tells the victim about the prank. It follows the name of the player who did it. */
  text: string;
}

/** One look that players can choose for a prank, such as one of several painted faces. */
export interface InteractionOptionRef {
  optionId: number;
  /** Prank to which this option belongs. */
  refId: number;
  /**
   * Parts of the victim's chat messages that the prank changes.
   * 1: portrait. 2: title. 3: frame and speech bubble. 4: frame, speech bubble and text.
   */
  operateRefId: number;
  icon: string;
  icon2: string;
}

export class InteractionOptionRefMgr {
  static get it() {
    return single(this);
  }

  private readonly interactions = RefLoader.it.gainDict<InteractionRef>('InteractionRef');
  private readonly options = RefLoader.it.gainDict<InteractionOptionRef>('InteractionOptionRef', '${optionId}');
  private readonly byInteraction = RefLoader.it.formatRefD1(this.options.values(), 'refId', true);

  getInteractionRef(refId: number) {
    return this.interactions.get(refId);
  }

  getAllInteractionRef() {
    return this.interactions.values();
  }

  getInteractionOptionRef(optionId: number) {
    return this.options.get(optionId);
  }

  getInteractionOptionRefs(interactionId: number) {
    return this.byInteraction.get(interactionId) ?? [];
  }
}
