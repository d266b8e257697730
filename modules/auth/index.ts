export { AuthModule } from './src/AuthModule.ts';
export type { AuthConfig } from './src/config/AuthConfig.ts';
export { getAnchorImageConfig } from './src/config/defaultConfig.ts';
export { appleService, facebookService, googleService } from './src/services/socialProviders/index.ts';
