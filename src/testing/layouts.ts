/** Loads the layouts of all screens. Test files that need them import this file. */
import { readScenes } from '../../sandbox/assets/scenes';
import { sceneMap } from '../engine';

sceneMap.add(readScenes('scenes'));
