// The first place has a moment of its own: who has won, the rank and the prize stand large in the middle of the screen, among rays and
// paper. Then they go to their place, and the window appears around them. A tap ends the moment.
import { sineInOut } from '#engine/ease';
import { frame } from '#engine/frame';
import { delay, fadeOut, fadeTo, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { raysOfFirst } from './RankPoster';

/** How large the poster is meanwhile. */
const LARGE = 1.28;
/** Seconds for which it stands there, and after which a tap ends it: until then, the player may still mean to fire. */
const STANDS = 2.4;
const FIRED = 1.5;
/** Seconds in which it goes to its place, and in which all others appear there then. */
const GOES = 0.35;
const SHOWN = 0.25;
const RAYS = 900;
/** Covers any screen. */
const EVERYWHERE = [4000, 2400] as const;

/** `poster` lies in the window; `read`: what stands on it, but is read later. */
export function triumph(window: Node, poster: Node, read: Node) {
  const { x, y } = poster;
  const others = window.children.filter((one) => one !== poster && one.zIndex >= 0);
  const later = [read, ...others];
  for (const one of later) one.opacity = 0;
  poster.at(0, 0, { scale: LARGE, z: 1 });
  const light = window.put(raysOfFirst(RAYS).place({ z: -2 }));
  const cover = window.put(new Node().place({ name: 'triumph', z: 2 }));
  cover.setSize(...EVERYWHERE);
  let isOver = false;
  const end = () => {
    if (isOver) return;
    isOver = true;
    light.run(sequence(fadeOut(GOES), leave()));
    poster.run(parallel(moveTo(GOES, x, y, sineInOut), scaleTo(GOES, 1)));
    for (const one of later) one.run(sequence(delay(GOES), fadeTo(SHOWN, 255)));
    cover.run(sequence(delay(GOES + SHOWN), leave())); // nobody presses a button that he does not see yet
  };
  const begun = frame.time;
  frame.after(STANDS, end, cover);
  cover.on('touchstart', () => {
    if (frame.time > begun + FIRED) end();
    return true;
  });
}
