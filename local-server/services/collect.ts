import { Hono } from 'hono';
import { readBody } from './envelope.ts';
import type { ServerState } from './state.ts';

interface Batch {
  dt: 0;
  g: object;
  /** `dt` is the time since the event was logged, in milliseconds, as 0 or a negative number. */
  e: { dt: number; f: Record<string, unknown> }[];
}

const maxEvents = 25;

const isBatch = (body: any): body is Batch =>
  body?.dt === 0 &&
  typeof body.g === 'object' &&
  Array.isArray(body.e) &&
  body.e.length <= maxEvents &&
  body.e.every((event: any) => Number.isFinite(event?.dt) && event.f?.evid != null && event.f.src != null);

/** Stores analytics events. */
export const collectRoutes = (state: ServerState) =>
  new Hono()
    .post('/collect/:path', async (c) => {
      const batch: unknown = await readBody(c);
      if (!isBatch(batch)) return c.json({ message: 'Not a batch of events' }, 400);
      const now = Date.now();
      const events = batch.e.map(({ dt, f }) => ({ at: now + dt, fields: f }));
      state.batches.push({ path: c.req.param('path'), events });
      return c.body(null, 204);
    })
    .get('/lmon', (c) => c.body(null, 204));
