/*
 * Checks each validator against a table of values it must accept and values it must refuse, with
 * one test per validator.
 */
import { expect, test } from 'vitest';
import { Validators } from './Validators.ts';

/**
 * The key type makes the table complete: a validator added without cases here fails type checking.
 */
const cases: Record<keyof typeof Validators, { valid: unknown[]; invalid: unknown[] }> = {
  required: { valid: [' ', ['a'], { a: 1 }, 0, false], invalid: ['', [], {}, null, undefined] },
  email: { valid: ['ada@example.com'], invalid: ['ada@', 'ada', ''] },
  number: {
    valid: ['', '-', '12', '-1.5', '1,5', '1,000', 5],
    invalid: ['1.', '.5', '1.2.3', '+1', '1e5', ' 1', null, undefined],
  },
  price: {
    valid: ['0', '123456789', '12.5', '12.50'],
    invalid: ['1234567890', '12.505', '1.', '.5', '12,50', '-1', ''],
  },
  url: {
    valid: [
      'HTTPS://www.example.com/shop?item=1',
      'http://172.32.0.1',
      'http://8.8.8.8:8080/a',
      'ftp://ada:secret@bücher.example',
    ],
    invalid: [
      'www.example.com',
      'http://localhost',
      'http://10.0.0.1',
      'http://127.0.0.1',
      'http://169.254.1.1',
      'http://192.168.1.1',
      'http://172.20.0.1',
      'http://example.com:8',
      'http://example.c0m',
      'http://example.c-m',
      'http://example.com/a b',
    ],
  },
};

test.each(Object.entries(cases))('%s', (name, { valid, invalid }) => {
  // The cast lets odd inputs such as null reach validators that are typed for text.
  const check = Validators[name as keyof typeof Validators] as (value: unknown) => boolean;
  // Collects the wrongly refused values, so a failing test prints exactly those and not just a
  // false.
  expect(valid.filter((value) => !check(value))).toEqual([]);
  expect(invalid.filter(check)).toEqual([]);
});
