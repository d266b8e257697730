import { getHosts } from '@vop/engine';

/** Pages that ask whether a person is signing in; the users server must know which of them gave the answer. */
export const captchaPages = {
  get standard() {
    return `${getHosts().content}/services/third-party/mobile-captcha/0.19/captcha.html`;
  },
  get enterprise() {
    return `${getHosts().content}/unpkg/@vop/mobile-recaptcha@1.0.0/recaptcha.html`;
  },
};

/** The solved page goes to an address that exists only to carry its answer. */
export const isCaptchaAnswer = (url: string) => url.startsWith(`https://${getHosts().captchaDone}`);

/** Nothing when the address holds no readable token. */
export function readCaptchaToken(url: string): string | undefined {
  const match = /[?&]response(?:=([^&#]*)|(?=[&#])|$)/i.exec(url);
  if (!match) return undefined;
  try {
    return decodeURIComponent((match[1] ?? '').replaceAll('+', ' '));
  } catch {
    return undefined;
  }
}
