// For component tests, which render the library's components outside of the app.
import { loadStrings } from '@vop/localization';
import { setupUiLibrary } from './start.ts';
import './style/page.css';

setupUiLibrary();
await loadStrings();
