// Shows a QR code with the address from which a phone can install the game.

import { MyComponent } from '#core/base/MyComponent';
import { dataOf } from '#core/popups/PopDataLayer';
import type { Sprite } from '#engine/sprite';
import { codeOf } from './codeOf';

export class InstallCodeLayer extends MyComponent {
  readonly code!: Sprite;

  override onLoad() {
    this.code.picture = codeOf(dataOf<string>(this));
  }
}
