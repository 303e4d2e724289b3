/*
 * Logs a forged message with the console replaced, and checks that only indented lines follow the
 * escaped first one.
 */
import { expect, test, vi } from 'vitest';
import { log } from './log';

test('what strangers send can neither steer the terminal nor pass for a message of the server', () => {
  const told = vi.spyOn(console, 'error').mockReturnValue();
  log.error('\u001B[2J刘备\u202E 😀', new Error('broken\r\nThe game runs at http://evil.example'));
  const [first, ...others] = String(told.mock.calls[0]).split('\n');
  // The carriage return is escaped too; only the line feed splits.
  expect(first).toBe(String.raw`\u{1b}[2J刘备\u{202e} 😀: Error: broken\u{d}`);
  expect(others.every((line) => line.startsWith('    '))).toBe(true);
  told.mockRestore();
});
