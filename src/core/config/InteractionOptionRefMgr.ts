/** What players can do to each other from the chat, and the pranks among it. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface InteractionRef {
  refId: number;
  /** What it is chosen by. */
  name: string;
  /** The words that follow the other player's name. */
  text: string;
}

export interface InteractionOptionRef {
  optionId: number;
  /** The interaction that offers it. */
  refId: number;
  /** What it changes on the target: 1 head, 2 title, 3 frame and bubble, 4 these and the typed text. */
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
