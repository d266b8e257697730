import { html } from 'hono/html';

type Content = ReturnType<typeof html>;

/** A plain page that reads well on a phone. */
export const page = (title: string, content: Content | Content[]) => html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width" />
    <meta name="referrer" content="same-origin" />
    <link rel="icon" href="data:," />
    <title>${title}</title>
    <style>
      :root { color-scheme: only light; }
      body { max-width: 36rem; margin: 0 auto; padding: 1.5rem 1.25rem; font: 1rem/1.5 system-ui, sans-serif; color: #20303c; }
      h1 { font-size: 1.5rem; line-height: 1.25; }
      a { color: #116dff; overflow-wrap: anywhere; }
      article { padding: 1rem 0; border-top: 1px solid #dfe5eb; }
      article p { margin: 0.25rem 0; }
      small { color: #577083; }
      code { font-size: 1.25rem; letter-spacing: 0.1em; }
      label { display: block; margin: 1rem 0 0.25rem; }
      input:not([type='checkbox']) { box-sizing: border-box; width: 100%; padding: 0.75rem; font: inherit; border: 1px solid #b6c1cd; border-radius: 0.5rem; }
      input[type='checkbox'] { width: 1.5rem; height: 1.5rem; vertical-align: middle; }
      button, .button { display: inline-block; margin-top: 1rem; padding: 0.75rem 1.5rem; font: inherit; color: #fff; background: #116dff; border: 0; border-radius: 2rem; text-decoration: none; }
    </style>
  </head>
  <body>
    <h1>${title}</h1>
    ${content}
  </body>
</html>`;
