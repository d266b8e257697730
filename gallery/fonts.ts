// Our font is in `page.css`. It comes last, so that it takes precedence for all characters that it has.
import '@fontsource-variable/noto-sans/index.css';
import '@fontsource-variable/noto-sans-jp/index.css';
import '@fontsource-variable/noto-sans-kr/index.css';
import '@fontsource-variable/noto-sans-sc/index.css';
import '@fontsource-variable/noto-sans-thai/index.css';
import '@vop/ui-lib/page.css';
