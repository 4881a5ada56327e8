/** Where players find big gift packs, several at once. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { open, same, through } from '../jump/ways';

const find = (fnId: number) => callByName('BigGiftProxy', 'getRefMgrByfnId', fnId) as Running | null | undefined;

export const bigGiftEntry = new ActivityEntry({
  kind: Kind.BigGift,
  functions: [eFnId.BigGift, ...through(eFnId.BigGift1, eFnId.BigGift158)],
  find,
  isShown: ({ refId }) => !!callByName('BigGiftProxy', 'isOpen', refId),
  face: 'own',
  ways: same(
    [
      eGetWay.BigGift,
      ...through(eGetWay.BigGift1, eGetWay.BigGift3),
      ...through(eGetWay.BigGift449, eGetWay.BigGift458),
    ],
    open('BigGiftView', ({ fnId }) => fnId),
  ),
});
