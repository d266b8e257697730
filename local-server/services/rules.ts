import { setTimeout } from 'node:timers/promises';
import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context } from 'hono';
import { createMiddleware } from 'hono/factory';
import { failWith } from './envelope.ts';

/** Changes the response to matching requests, for tests. */
export interface Rule {
  /** A string must match the whole path. */
  path: string | RegExp;
  method?: string;
  /** The number of requests to change. Defaults to all until the rule is removed. */
  times?: number;
  /** In milliseconds. */
  delay?: number;
  /** By default the normal response, after the delay. */
  reply?:
    | { errorCode: number; payload?: object }
    /** With a body, the response is HTML. Otherwise it is JSON. */
    | { status: number; body?: string }
    /** Closes the connection without a response. */
    | 'drop';
}

function dropConnection(c: Context) {
  const { incoming }: Partial<HttpBindings> = c.env ?? {};
  if (!incoming) return Response.error();
  incoming.socket.destroy();
  return RESPONSE_ALREADY_SENT;
}

function respond(c: Context, reply: NonNullable<Rule['reply']>) {
  if (reply === 'drop') return dropConnection(c);
  if ('errorCode' in reply) return failWith(c, reply.errorCode, reply.payload);
  const { status, body } = reply;
  return body === undefined
    ? Response.json({ message: 'Forced' }, { status })
    : new Response(body, { status, headers: { 'Content-Type': 'text/html' } });
}

export function createRules() {
  const rules = new Set<Rule>();

  const matches = (c: Context, { path, method }: Rule) =>
    (!method || method === c.req.method) && (typeof path === 'string' ? path === c.req.path : path.test(c.req.path));

  return {
    force(rule: Rule) {
      const copy = { ...rule };
      rules.add(copy);
      return () => {
        rules.delete(copy);
      };
    },

    /** Applies the first matching rule. */
    apply: createMiddleware(async (c, next) => {
      const rule = [...rules].find((candidate) => matches(c, candidate));
      if (!rule) return next();
      if (rule.times !== undefined) {
        rule.times -= 1;
        if (rule.times < 1) rules.delete(rule);
      }
      if (rule.delay) await setTimeout(rule.delay);
      return rule.reply ? respond(c, rule.reply) : next();
    }),
  };
}
