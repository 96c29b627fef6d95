// A bare page that shows the hall's pictures from files, and answers a touch.
import { Assets, Container, Sprite, type Texture, WebGLRenderer } from 'pixi.js';

const count = Number(new URLSearchParams(location.search).get('count'));

async function show() {
  const files = Array.from({ length: count }, (_, i) => ({
    src: `/pictures/${i}.webp`,
    data: { autoGenerateMipmaps: true },
  }));
  // Not awaited yet, so that the pictures load while the renderer is being set up.
  const textures = Promise.all(files.map((file) => Assets.load<Texture>(file)));
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 1136, height: 640 });
  document.body.append(renderer.canvas);
  const sprites = (await textures).map((texture) => new Sprite({ texture, scale: 0.5 }));
  renderer.render(new Container({ children: sprites }));
  // Listens only after the pictures have been drawn, so `touched` cannot be set before they are
  // handed to the renderer. Whoever waits for it has to keep touching.
  renderer.canvas.addEventListener('pointerdown', () => Object.assign(window, { touched: true }));
}

show();
