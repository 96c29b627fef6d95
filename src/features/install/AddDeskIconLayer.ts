// Explains how the game comes onto the phone's home screen.

import { MyComponent } from '#core/base/MyComponent';

export class AddDeskIconLayer extends MyComponent {}
