export { RNSocial as default } from '@vop/platform';
export { appleService } from './appleService.ts';
export { facebookService } from './facebookService.ts';
export { googleService } from './googleService.ts';
