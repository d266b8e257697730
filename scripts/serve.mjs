// Vite's development server, which ends when npm does.
import { endWithNpm } from './processes.mjs';

endWithNpm();
await import('../node_modules/vite/bin/vite.js');
