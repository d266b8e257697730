/*
 * Serves short articles as HTML pages, and an empty script, from fixed paths.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from './layout.ts';

/**
 * The keys are complete request paths, and each becomes a route of its own, so a new entry needs
 * no other change.
 */
const articles: Record<string, { title: string; text: string }> = {
  '/about/terms-of-use': {
    title: 'Terms of use',
    text: 'This server runs on your own computer, so that you can try the app.',
  },
  '/about/privacy': {
    title: 'Privacy policy',
    text: 'What you type stays on your own computer. Nothing is sent elsewhere.',
  },
  '/en/article/unable-to-sign-into-your-vop-account-lost-phone': {
    title: 'Unable to sign in: lost phone',
    text: 'Verification codes also lie in the outbox of this server.',
  },
};

export function pagesRoutes() {
  const app = new Hono();
  for (const [path, { title, text }] of Object.entries(articles)) {
    // The `html` tag escapes the text, so markup in an article would show up as plain characters.
    app.get(path, (c) => c.html(page(title, html`<p>${text}</p>`)));
  }
  // Replaces the third-party script that detects automated sign-ins.
  app.get('/sensor/local/main.min.js', (c) => c.body('', 200, { 'Content-Type': 'text/javascript' }));
  return app;
}
