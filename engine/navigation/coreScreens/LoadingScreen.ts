export { LoaderScreen as LoadingScreen } from '@vop/ui-lib';
