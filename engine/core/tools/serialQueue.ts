export { createSerialQueue } from '@vop/platform';
