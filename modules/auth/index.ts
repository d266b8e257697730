export { AuthModule } from './AuthModule.ts';
export type { AuthConfig } from './config/AuthConfig.ts';
export { getAnchorImageConfig } from './config/defaultConfig.ts';
export { appleService, facebookService, googleService } from './services/socialProviders/index.ts';
