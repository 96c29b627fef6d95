// What the open table keeps within everybody's reach is let go when it closes.
import { frame } from '../../engine/frame';

/** In the next frame: whoever ends together with the layer may still ask it for something. */
export const letGo = <Layer extends object>(type: { instance: Layer }, layer: Layer) =>
  frame.after(0, () => type.instance === layer && delete (type as Partial<typeof type>).instance);
