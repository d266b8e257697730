export { InAppNotification } from '@vop/ui-lib';
