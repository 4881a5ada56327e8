/** List whose entries differ in height. The class is part of the engine; this file lets layouts refer to it. */
export { ExtList } from '../../../engine';
