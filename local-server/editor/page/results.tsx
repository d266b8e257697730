/*
 * Shows the finished logo in use, then offers it as files. The preview places the design on a
 * card, on a phone and on a light and a dark background. The download step needs no request of its
 * own, because its links carry the design. Neither step changes the design.
 */
import { encodeBase64Url } from 'hono/utils/encode';
import { darkBackground, withBackground } from '../colors.ts';
import type { LogoDesign } from '../design.ts';
import { Logo } from './Logo.tsx';
import { Page } from './Page.tsx';
import { text } from './texts/index.ts';
import type { StepProps } from './useSteps.ts';

export function PreviewStep({ draft: { design }, go }: StepProps) {
  // Returns a copy with colors for another background. The draft keeps its own colors, so the
  // light and dark versions exist only in this preview.
  const on = (background: string) => ({ ...design, colors: withBackground(design.colors, background) });
  return (
    <Page step="/prepremium" title={text('preview-title')} next={text('get-logo-button')} onNext={() => go('/premium')}>
      <div className="scenes">
        <figure className="desk">
          <div className="card" style={{ background: design.colors.paper }}>
            <Logo design={design} label={text('preview-card')} />
          </div>
        </figure>
        <figure className="phone">
          <span />
          <div>
            <Logo design={design} form="tile" label={text('preview-app')} />
            <small aria-hidden="true" dir="auto">
              {design.name}
            </small>
          </div>
          <span />
          <span />
        </figure>
        <figure>
          <Logo design={on('#ffffff')} label={text('preview-light')} />
        </figure>
        <figure>
          <Logo design={on(darkBackground)} label={text('preview-dark')} />
        </figure>
      </div>
    </Page>
  );
}

/** The URL contains the whole design, so the file can be downloaded again at any time. */
function fileUrl(design: LogoDesign, type: 'png' | 'zip') {
  // Encoded as UTF-8 first, because names can contain letters outside Latin-1: "é" becomes the two
  // bytes C3 A9. The whole buffer is passed on, which is right only while `bytes` fills it
  // completely, as the result of `encode` does.
  const bytes = new TextEncoder().encode(JSON.stringify(design));
  // The URL-safe alphabet has no slash, so the design stays a single segment of the path.
  return `/sigil/forge/files/${encodeBase64Url(bytes.buffer)}/logo.${type}`;
}

export function DownloadStep({ draft: { design }, go }: StepProps) {
  // There is no `onNext`, so the page shows no button of its own, and `actions` provides the links
  // and the way to a new logo.
  return (
    <Page
      step="/premium"
      title={text('download-title')}
      hint={text('download-hint')}
      actions={
        <>
          <a className="action" href={fileUrl(design, 'png')}>
            {text('download-png-button')}
          </a>
          <a className="action quiet" href={fileUrl(design, 'zip')}>
            {text('download-zip-button')}
          </a>
          <button type="button" className="skip" onClick={() => go('#new')}>
            {text('new-logo-button')}
          </button>
        </>
      }
    >
      <div className="finished">
        <Logo design={design} label={text('logo-label', { name: design.name })} />
      </div>
      <dl>
        <dt>PNG</dt>
        <dd>{text('download-png-about')}</dd>
        <dt>ZIP</dt>
        <dd>{text('download-zip-about')}</dd>
      </dl>
    </Page>
  );
}
