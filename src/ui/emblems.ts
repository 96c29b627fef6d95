// Pictures that float in a light of their own: what a form is about, and what a list will hold.
import { column } from '../engine/layout';
import { group } from './basics';
import { text } from './letters';
import { glow } from './marks';
import { floating, glowing, moving } from './moves';
import { icon, type PictureName } from './pictures';

export const emblem = (picture: PictureName | (string & {})) =>
  group([150, 150], moving(glow(94, '120,220,255', 0.75), glowing(2.2)), moving(icon(picture, 122), floating(6, 2.6)));

/** What stands in place of a list that has nothing yet. */
export const nothingYet = (picture: PictureName, words: string) =>
  column(8, [emblem(picture), text(words, 24, { style: 'white', maxWidth: 600 })]);
