export { SigilForgeModule } from './SigilForgeModule.ts';
