// Pictures that float in a light of their own: what a form is about, and who stands where a list has nothing yet.
import { Drawing } from '#engine/drawing';
import { face, group } from './basics';
import { text } from './letters';
import { glow } from './marks';
import { floating, glowing, moving } from './moves';
import { icon, type PictureName } from './pictures';
import { SPEECH_LINE, speechFace } from './surfaces';

export const emblem = (picture: PictureName | (string & {})) =>
  group([150, 150], moving(glow(94, '120,220,255', 0.75), glowing(2.2)), moving(icon(picture, 122), floating(6, 2.6)));

const SPEAKER = 200;

/** Points from the left edge of a bubble to who speaks: it opens the bubble's border there, and goes on with it. */
const speechTail = () =>
  new Drawing()
    .moveTo(5, 13)
    .lineTo(2, 13)
    .lineTo(-23, -8)
    .lineTo(2, -13)
    .lineTo(5, -13)
    .fill('#fff8de')
    .moveTo(2, 13)
    .lineTo(-23, -8)
    .lineTo(2, -13)
    .stroke({ width: 4, color: SPEECH_LINE, join: 'round', cap: 'round' });

/** What stands in place of a list that has nothing yet: the mermaid says what will be here, and shows it. */
export function nothingYet(picture: PictureName | (string & {}), words: string) {
  const label = text(words, 23, { style: 'ink', wrap: 300, align: 0 });
  const ground = face(speechFace(120), [460, 120]);
  const tail = speechTail();
  const speaker = group(
    [SPEAKER, SPEAKER],
    glow(120, '120,220,255', 0.6),
    moving(icon('guide', 190), floating(6, 2.8)),
  );
  const thing = group([92, 92], moving(icon(picture, 92), floating(5, 2.2)));
  const node = group([0, 0], speaker, ground, tail, thing, label);
  node.arrange = () => {
    const width = label.width + 154;
    const left = SPEAKER - (SPEAKER + width) / 2;
    ground.setSize(width, Math.max(124, label.height + 44));
    node.setSize(SPEAKER + width, SPEAKER);
    speaker.setPosition(left - SPEAKER / 2, 0);
    ground.setPosition(left + width / 2, 12);
    tail.setPosition(left, 12);
    thing.setPosition(left + 66, 12);
    label.setPosition(left + 124, 12);
  };
  node.arrange();
  return node;
}
