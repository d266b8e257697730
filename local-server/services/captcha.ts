import { type Context, Hono } from 'hono';
import { html } from 'hono/html';
import { page } from './layout.ts';
import type { ServerState } from './state.ts';
import { issue, readToken } from './tokens.ts';

const tokenLifetime = 2 * 60;

/** Starts each answer. Its space and plus reveal clients that decode the answer incorrectly. */
const prefix = 'ok +';

/** Checks the captcha answer of a sign-in. Each answer is only valid once. */
export async function captchaError(state: ServerState, answer: string | undefined) {
  if (!answer) return 'Captcha required';
  const token = answer.startsWith(prefix) ? answer.slice(prefix.length) : '';
  return (await readToken(state, 'captcha', token, { once: true })) ? undefined : 'Captcha refused';
}

export function captchaRoutes(state: ServerState) {
  async function captchaPage(c: Context) {
    const answer = new URLSearchParams({ response: prefix + (await issue(state, 'captcha', {}, tokenLifetime)) });
    return c.html(
      page(
        'One more step',
        html`<style>
            #human:not(:checked) ~ a { visibility: hidden; }
          </style>
          <input id="human" type="checkbox" />
          <label for="human" style="display: inline">I'm not a robot</label><br />
          <a class="button" href="https://captcha-done.invalid/?${answer}">Continue</a>`,
      ),
    );
  }

  return new Hono()
    .get('/services/third-party/mobile-captcha/0.19/captcha.html', captchaPage)
    .get('/unpkg/@vop/mobile-recaptcha@1.0.0/recaptcha.html', captchaPage);
}
