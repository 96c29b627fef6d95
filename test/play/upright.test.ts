// On a phone that is held upright, the game lies on its side, so that the player turns the phone. The keyboard doesn't cover
// the field that he writes in.
import { expect, test } from 'vitest';
import { openChromium, startServer } from './browser';

const WIDTH = 375;
const HEIGHT = 667;
const KEYBOARD = 290;
/** The place of the page's input field. */
const FIELD =
  '(({ x, y, width, height }) => ({ x, y, width, height }))(document.activeElement.getBoundingClientRect())';

test('a name is written on an upright phone', async () => {
  const server = await startServer('--port=0', '--fresh');
  const { page, errors, close } = await openChromium(WIDTH, HEIGHT, true);
  const find = (name: string) =>
    page.evaluate<{ x: number; y: number; width: number; height: number } | null>(
      `window.game?.find('${name}') ?? null`,
    );
  const tap = async (name: string) => {
    await expect.poll(() => find(name)).toBeTruthy();
    const { x, y, width, height } = (await find(name))!;
    expect(height).toBeGreaterThan(width); // the game lies on its side
    await page.touchscreen.tap(x + width / 2, y + height / 2);
  };
  await page.goto(`${server.address}/?probe`);
  await tap('button_acc');
  await expect.poll(() => page.evaluate('window.game.views')).toHaveLength(1);
  await page.waitForTimeout(1000); // the field has finished growing
  await tap('passwordField');
  await page.keyboard.type('abc123');
  const before = (await find('passwordField'))!;
  // the Enter that chooses a Chinese word, as Safari tells of it
  await page.evaluate(
    `document.activeElement.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', keyCode: 229 }))`,
  );
  expect(await page.evaluate('document.activeElement.value')).toBe('abc123');
  expect(await page.evaluate(FIELD)).toMatchObject({ x: expect.closeTo(before.x, 0), y: expect.closeTo(before.y, 0) });

  // the keyboard stands upright, and so does what is written
  await page.setViewportSize({ width: WIDTH, height: HEIGHT - KEYBOARD });
  const isSeen = (
    height: number,
  ) => `(({ top, bottom, width, height }) => top > 0 && bottom < ${height} && width > height)(
    document.activeElement.getBoundingClientRect())`;
  await expect.poll(() => page.evaluate(isSeen(HEIGHT - KEYBOARD))).toBe(true);
  expect((await find('passwordField'))!.height).toBe(before.height); // the game has not shrunk
  await page.setViewportSize({ width: WIDTH, height: HEIGHT });

  // the phone is turned after all
  await page.setViewportSize({ width: HEIGHT, height: WIDTH });
  await expect.poll(async () => (await find('passwordField'))!.width).toBe(before.height);
  const turned = (await find('passwordField'))!;
  await page.touchscreen.tap(turned.x + 20, turned.y + 10);
  await page.setViewportSize({ width: HEIGHT, height: WIDTH - 220 });
  await expect.poll(async () => (await find('passwordField'))!.y).toBeLessThan(turned.y);
  expect((await find('passwordField'))!.width).toBe(turned.width);
  expect(await page.evaluate(isSeen(WIDTH - 220))).toBe(true);
  expect(errors).toEqual([]);
  await close();
  await server.stop();
});
