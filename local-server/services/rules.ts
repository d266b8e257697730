import { setTimeout } from 'node:timers/promises';
import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context } from 'hono';
import { createMiddleware } from 'hono/factory';
import { failWith } from './envelope.ts';

/** What happens to matching requests in place of the usual answer. */
export interface Rule {
  /** Compared with the whole path name. */
  path: string | RegExp;
  method?: string;
  /** How many requests it is for; without it, all until it is removed. */
  times?: number;
  /** Milliseconds. */
  delay?: number;
  /** Without it the route answers, after the delay. */
  reply?:
    | { errorCode: number; payload?: object }
    /** The body goes out as HTML; without one the reply is JSON. */
    | { status: number; body?: string }
    /** The connection breaks without an answer. */
    | 'drop';
}

function breakConnection(c: Context) {
  const { incoming }: Partial<HttpBindings> = c.env ?? {};
  if (!incoming) return Response.error();
  incoming.socket.destroy();
  return RESPONSE_ALREADY_SENT;
}

function answer(c: Context, reply: NonNullable<Rule['reply']>) {
  if (reply === 'drop') return breakConnection(c);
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
      const own = { ...rule };
      rules.add(own);
      return () => {
        rules.delete(own);
      };
    },

    /** The first rule that matches counts. */
    apply: createMiddleware(async (c, next) => {
      const rule = [...rules].find((each) => matches(c, each));
      if (!rule) return next();
      if (rule.times !== undefined) {
        rule.times -= 1;
        if (rule.times < 1) rules.delete(rule);
      }
      if (rule.delay) await setTimeout(rule.delay);
      return rule.reply ? answer(c, rule.reply) : next();
    }),
  };
}
