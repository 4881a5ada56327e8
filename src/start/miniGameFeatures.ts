/** The mini-game's second package: its host runs it once it is asked for. */
import { featureClasses } from './featureClasses';
import { featurePackage } from './loadFeatures';

featurePackage.featureClasses = featureClasses;
