/*
 * Loads the page's styles and starts the app at the current address.
 */
import '@vop/ui-lib/page.css';
import { start } from './start.ts';

start(location);
