// Clears the `instance` of a layer when its table closes.
import { frame } from '#engine/frame';

/** Waits for the next frame, because components that end together with the layer may still use it. */
export function forgetLayer<Layer extends object>(type: { instance: Layer }, layer: Layer) {
  frame.after(0, () => {
    if (type.instance === layer) delete (type as Partial<typeof type>).instance;
  });
}
