export { createLocalServer, greeting, type LocalServer } from './src/app.ts';
