import '@vop/ui-lib/typeface.css';
import { start } from './start.ts';

start(location);
