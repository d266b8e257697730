import { getHosts } from '@vop/engine';

/** The captcha pages. The users server must know which of them a token comes from. */
export const captchaPages = {
  get standard() {
    return `${getHosts().content}/services/third-party/mobile-captcha/0.19/captcha.html`;
  },
  get enterprise() {
    return `${getHosts().content}/unpkg/@vop/mobile-recaptcha@1.0.0/recaptcha.html`;
  },
};

/** When the captcha is solved, its page opens a URL with this host to pass the token to the app. */
export const isCaptchaResult = (url: string) => url.startsWith(`https://${getHosts().captchaDone}`);

/** Returns undefined if the URL contains no readable token. */
export function readCaptchaToken(url: string): string | undefined {
  const match = /[?&]response(?:=([^&#]*)|(?=[&#])|$)/i.exec(url);
  if (!match) return undefined;
  try {
    return decodeURIComponent((match[1] ?? '').replaceAll('+', ' '));
  } catch {
    return undefined;
  }
}
