export { AuthModule } from './AuthModule.ts';
export { getAnchorImageConfig } from './config/defaultConfig.ts';
export { welcomeSteps } from './services/pushScreenWithIntent.ts';
