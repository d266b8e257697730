export { default as arrowBack } from '../../assets/lucide/chevron-left.svg';
export { default as arrowNext } from '../../assets/lucide/chevron-right.svg';
