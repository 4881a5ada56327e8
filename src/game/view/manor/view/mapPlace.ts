/** Where the tile map's own corner lies in the scene. */
import { GROUND, SCENE, STEP } from '../../../../model/manor/manorPlan';

export const MAP = { x: SCENE.origin.x - GROUND * STEP.x, y: SCENE.origin.y };

export const mapPlace = ({ x, y }: { x: number; y: number }) => ({ x: x - MAP.x, y: y - MAP.y });
