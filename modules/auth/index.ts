export { AuthModule } from './AuthModule.ts';
export { getAnchorImageConfig } from './config/defaultConfig.ts';
export { appleService, facebookService, googleService } from './services/socialProviders/index.ts';
