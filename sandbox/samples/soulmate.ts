/** The soulmates' screens: a new friendship, and four old ones. */
import { create } from '@bufbuild/protobuf';
import { CmdSoulmateListRspMsgSchema, type CmdSoulmateVO } from '../../src/gen/proto/soulmate_pb';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { SoulmateProxy } from '../../src/model/soulmate/SoulmateProxy';
import { TaskState } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';

const { Accepted, Achieved, Finished } = TaskState;

/** How close they are, by soulmate. */
function know(...circle: readonly (readonly [id: number, intimacy: number, level: number])[]) {
  const soulmate = circle.map(([id, intimacy, level]): Init<CmdSoulmateVO> => {
    const clothing = [1, 2, 3, 4].slice(0, Math.ceil(level / 2)).map((index) => 461_000 + 100 * id + index);
    return {
      soulmateRefId: id,
      clothingRefId: clothing.at(-1),
      intimacy: { level, oldLevel: level, intimacy: BigInt(intimacy) },
      skill: [1, 2, 3, 4, 5]
        .slice(0, level)
        .map((index) => ({ skillRefId: 10 * id + index, level: 3 * level - index })),
      clothing,
      biography: [Finished, level > 2 ? Achieved : Accepted, Accepted, Accepted].map((state, index) => ({
        soulmateRefId: id,
        refId: 10 * id + index + 1,
        state,
      })),
    };
  });
  SoulmateProxy.re.postSoulmateList(create(CmdSoulmateListRspMsgSchema, { soulmate } as object));
}

export const beginning = () => know([1, 20, 1]);
export const friends = () => know([1, 470, 4], [2, 200, 3], [4, 3_300, 10], [3, 70, 2]);

export const SoulmateDialog = beginning;
export const SoulmateDialog$friends = friends;
export const OtherSoulmateDialog = () => [
  { soulmateRefId: 2, intimacyLevel: 5, intimacy: 700 },
  { soulmateRefId: 4, intimacyLevel: 2, intimacy: 140 },
];
export const SoulmateUnlockDialog = () => [1];
/** Once he stands there. */
export const SoulmateUnlock$presented = async () => {
  ViewMgr.it.pushByName('SoulmateUnlockDialog', [3]);
  await new Promise((shown) => setTimeout(shown, 1800));
};
