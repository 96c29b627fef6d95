// A bare page that shows the pictures and knows the letters of the hall, and answers a touch. Their addresses come with its own.
import { Assets, Container, Sprite, type Texture, WebGLRenderer } from 'pixi.js';

const [WIDTH, SIZE] = [1136, 80];

const files = new URLSearchParams(location.search).getAll('file');
const pictures = files.filter((file) => !file.endsWith('.woff2'));

async function show() {
  const renderer = new WebGLRenderer();
  const fonts = files
    .filter((file) => file.endsWith('.woff2'))
    .map((file) => new FontFace('letters', `url(${file})`).load());
  const textures = Promise.all(
    pictures.map((src) => Assets.load<Texture>({ src, data: { autoGenerateMipmaps: true } })),
  );
  await renderer.init({ width: WIDTH, height: 640 });
  await Promise.all(fonts);
  const sprites = (await textures).map((texture, i) => {
    const [x, y] = [(i * SIZE) % WIDTH, Math.floor((i * SIZE) / WIDTH) * SIZE];
    return new Sprite({ texture, x, y, width: SIZE, height: SIZE });
  });
  document.body.append(renderer.canvas);
  renderer.render(new Container({ children: sprites }));
  renderer.canvas.addEventListener('pointerdown', () => Object.assign(window, { touched: true }));
}

show();
