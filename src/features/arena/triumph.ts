// The first place has a moment of its own: who has won, the rank and the prize stand large in the middle of the screen, among rays and
// paper. Then they go to their place, and the window appears around them. A tap ends the moment.
import { sineInOut } from '#engine/ease';
import { frame } from '#engine/frame';
import { fadeOut, fadeTo, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { raysOfFirst } from './RankPoster';

/** How large the poster is meanwhile, and for how many seconds it stands there. */
const LARGE = 1.28;
const STANDS = 2.2;
/** Seconds in which it goes to its place. */
const GOES = 0.35;
const RAYS = 900;
/** Covers any screen. */
const EVERYWHERE = [4000, 2400] as const;

/** `poster` lies in the window; `read`: what stands on it, but is read later. */
export function triumph(window: Node, poster: Node, read: Node) {
  const { x, y } = poster;
  const others = window.children.filter((one) => one !== poster && one.zIndex >= 0);
  const later = [read, ...others];
  for (const one of later) one.opacity = 0;
  poster.at(0, 0, { scale: LARGE });
  const light = window.put(raysOfFirst(RAYS).place({ z: -2 }));
  const cover = window.put(new Node().place({ name: 'triumph', z: 2 }));
  cover.setSize(...EVERYWHERE);
  const end = () => {
    stopWaiting();
    cover.destroy();
    light.run(sequence(fadeOut(GOES), leave()));
    poster.run(parallel(moveTo(GOES, x, y, sineInOut), scaleTo(GOES, 1)));
    for (const one of later) one.run(fadeTo(GOES, 255));
  };
  const stopWaiting = frame.after(STANDS, end, cover);
  cover.on('touchstart', () => {
    end();
    return true;
  });
}
