export { LoaderScreen } from '../components/LoaderScreen/LoaderScreen.tsx';
export { StateScreen, type StateScreenProps } from '../components/StateScreen/StateScreen.tsx';
