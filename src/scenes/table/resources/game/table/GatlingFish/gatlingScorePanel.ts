// The panel that counts what a free gun wins, in a frame of lamps, with the turtle that brings the gun.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GatlingScorePanel } from '#scenes/table/seats/GatlingScorePanel';
import { amount, face, floating, glow, group, moving, pill, rays, spin, text } from '#ui';
import { fillCircle, once, painted } from '#ui/paint';
import { headOf } from '#ui/table';

const WIDTH = 250;
const HEIGHT = 56;
/** Lamps along each of the two long sides. */
const LAMPS = 12;
/** What the player reads above his own: to fire, and what the unused shots bring, in two lines. */
const HINT = { width: 256, letters: 34, least: 28 } as const;
const [INVITES, RESTS] = [52, 92];

/** Half of the lamps. The two halves blink in turn. */
const lampsFace = once((lit: number) =>
  painted(WIDTH, HEIGHT, 8, (ctx) => {
    for (let i = 0; i < LAMPS; i++) {
      const x = 26 + (i * (WIDTH - 52)) / (LAMPS - 1);
      for (const [k, y] of [3.5, HEIGHT - 3.5].entries()) {
        const isLit = (i + k) % 2 === lit;
        if (isLit) fillCircle(ctx, x, y, 7, 'rgba(255,220,90,.45)');
        fillCircle(ctx, x, y, 3.4, isLit ? '#fffbe0' : '#b8481c');
      }
    }
  }),
);

const blinking = (lit: number) =>
  moving(
    face(lampsFace(lit)),
    {
      opacity: [
        [0, lit],
        [0.299, lit],
        [0.3, 1 - lit],
        [0.6, 1 - lit],
      ],
    },
    { length: 0.6 },
  );

export default prefab(GatlingScorePanel, () => {
  const label = amount(0, 32, { maxWidth: WIDTH - 74 }).at(20, 0);
  const turtle = moving(headOf('gatlingTurtle', 74), floating(5, 1.2)).at(-WIDTH / 2 + 6, 8);
  const shine = moving(rays(190, 16, '#fffbe0 #ffe27a #ff9a2e', 0.9), spin(4)).place({ opacity: 0 });
  const frame = group(
    [WIDTH, HEIGHT],
    glow(150, '255,170,50', 0.6).place({ scale: [1, 0.4] }),
    pill([WIDTH, HEIGHT], { fill: '#4a0a14', line: '#ffd764', lineWidth: 7, radius: 20 }),
    blinking(0),
    blinking(1),
    label,
    turtle,
  );
  const counter = new Node().add(shine, frame);
  const body = new Node().add(counter);
  const hint = (words: string, height: number) => {
    const size = [HINT.width, height] as const;
    const label = text(words, HINT.letters, { style: 'gold', maxWidth: HINT.width - 24, least: HINT.least });
    const node = group(size, pill(size, { fill: 'rgba(10,30,90,.9)', line: '#ffd764', radius: 24 }), label);
    body.add(node.at(0, (HEIGHT + height) / 2 + 4, { active: false }));
    return { node, label };
  };
  const [invitation, rest] = [hint('gatling_free', INVITES), hint('', RESTS)];
  return {
    node: new Node().add(body),
    body,
    counter,
    frame,
    shine,
    label,
    invitation: invitation.node,
    rest: rest.node,
    restLabel: rest.label,
  };
});
