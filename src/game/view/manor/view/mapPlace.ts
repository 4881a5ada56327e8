/** Position of the walkable map on the picture of the manor. The walkable map tells where characters can walk. */
import { GROUND, SCENE, STEP } from '../../../../model/manor/manorPlan';

export const MAP = { x: SCENE.origin.x - GROUND * STEP.x, y: SCENE.origin.y };

/** Converts a position on the picture of the manor into one on the walkable map. */
export const mapPlace = ({ x, y }: { x: number; y: number }) => ({ x: x - MAP.x, y: y - MAP.y });
