// Changes to another scene.
import type { Node } from '../engine/node';
import { stage } from '../engine/stage';
import { PopLayerManger } from '../popups/PopLayerManger';

/** `launched` runs before the first frame of the new scene. False when there is no such scene: the old one stays. */
export const loadScene = (name: string, launched?: (scene: Node) => void) =>
  stage.show(name, (scene) => {
    PopLayerManger._toastMap.clear(); // whoever waited is gone
    launched?.(scene);
  });
