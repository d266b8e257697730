export { SigilForgeModule } from './src/SigilForgeModule.ts';
