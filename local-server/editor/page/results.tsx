import { encodeBase64Url } from 'hono/utils/encode';
import { darkGround, onGround } from '../colors.ts';
import type { LogoDesign } from '../design.ts';
import { Logo } from './Logo.tsx';
import { Page } from './Page.tsx';
import type { StepProps } from './useSteps.ts';

export function PreviewStep({ draft: { design }, go }: StepProps) {
  const on = (ground: string) => ({ ...design, colors: onGround(design.colors, ground) });
  return (
    <Page step="/prepremium" title="Your logo at work" next="Get my logo" onNext={() => go('/premium')}>
      <div className="scenes">
        <figure className="desk">
          <div className="card" style={{ background: design.colors.paper }}>
            <Logo design={design} label="Your logo on a business card" />
          </div>
        </figure>
        <figure className="phone">
          <span />
          <div>
            <Logo design={design} form="tile" label="Your logo as an app icon" />
            <small aria-hidden="true">{design.name}</small>
          </div>
          <span />
          <span />
        </figure>
        <figure>
          <Logo design={on('#ffffff')} label="Your logo on light" />
        </figure>
        <figure>
          <Logo design={on(darkGround)} label="Your logo on dark" />
        </figure>
      </div>
    </Page>
  );
}

/** An address that holds the whole design, so the file can be fetched from it again at any time. */
function fileAddress(design: LogoDesign, type: 'png' | 'zip') {
  const bytes = new TextEncoder().encode(JSON.stringify(design));
  return `/sigil/forge/files/${encodeBase64Url(bytes.buffer)}/logo.${type}`;
}

export function DownloadStep({ draft: { design } }: StepProps) {
  return (
    <Page
      step="/premium"
      title="Your logo is ready"
      hint="It is yours, free of charge."
      actions={
        <>
          <a className="action" href={fileAddress(design, 'png')}>
            Download PNG
          </a>
          <a className="action quiet" href={fileAddress(design, 'zip')}>
            Download ZIP
          </a>
        </>
      }
    >
      <div className="finished">
        <Logo design={design} label={`Logo: ${design.name}`} />
      </div>
      <dl>
        <dt>PNG</dt>
        <dd>One picture, for posts, messages and letters.</dd>
        <dt>ZIP</dt>
        <dd>All forms in one file, to share with a printer or web designer.</dd>
      </dl>
    </Page>
  );
}
