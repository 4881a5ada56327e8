/** The engine's list of rows that differ in height, under the path by which layouts may name it. */
export { ExtList } from '../../../engine';
