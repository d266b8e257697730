export { default as arrowBack } from 'lucide-static/icons/chevron-left.svg';
export { default as arrowNext } from 'lucide-static/icons/chevron-right.svg';
