// The camera and the album of the stand-in phone.
import { ask } from './sheet';

/** Pixels of a photo, across and down. */
const SIDE = 256;
/** Colours behind the head, from top to foot. */
const SKY = { camera: ['#ffd764', '#f07a10'], album: ['#7fd8ff', '#1467b8'] };

const SKINS = ['#ffe0c2', '#e0a878', '#9a6240', '#b6f0c8', '#c8b6ff'];

/** Somebody with a smile, and no two alike; nothing when the player turns back. */
export async function takePhoto(camera: boolean) {
  const title = camera ? 'Take a photo?' : 'Choose this photo?';
  if ((await ask(title, 'A face like yours.', { take: 'Yes', back: 'Back' })) === 'back') return undefined;
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = SIDE;
  const ctx = canvas.getContext('2d')!;
  const sky = ctx.createLinearGradient(0, 0, 0, SIDE);
  SKY[camera ? 'camera' : 'album'].forEach((colour, i) => sky.addColorStop(i, colour));
  ctx.fillStyle = sky;
  ctx.fillRect(0, 0, SIDE, SIDE);
  const skin = SKINS[Math.floor(Math.random() * SKINS.length)]!;
  disc(ctx, skin, 0.5, 0.52, 0.32);
  disc(ctx, '#0a2c5c', 0.38, 0.46, 0.035);
  disc(ctx, '#0a2c5c', 0.62, 0.46, 0.035);
  ctx.beginPath();
  ctx.arc(SIDE * 0.5, SIDE * 0.55, SIDE * 0.16, 0.15 * Math.PI, 0.85 * Math.PI);
  ctx.lineWidth = SIDE * 0.035;
  ctx.lineCap = 'round';
  ctx.stroke();
  const photo = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.9));
  return photo ? new Uint8Array(await photo.arrayBuffer()) : undefined;
}

function disc(ctx: CanvasRenderingContext2D, colour: string, x: number, y: number, radius: number) {
  ctx.fillStyle = colour;
  ctx.beginPath();
  ctx.arc(SIDE * x, SIDE * y, SIDE * radius, 0, 2 * Math.PI);
  ctx.fill();
}
