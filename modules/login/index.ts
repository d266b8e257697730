export { LoginModule } from './LoginModule.ts';
