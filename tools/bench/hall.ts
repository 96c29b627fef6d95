// The idle hall, and the same moving picture from nothing but PixiJS: what the hall shows is noted for some frames, and the
// bare one only sets what changes from one of them to the next.
import { create } from '@bufbuild/protobuf';
import {
  BitmapText,
  Container,
  Matrix,
  Mesh,
  MeshGeometry,
  NineSliceSprite,
  Sprite,
  Texture,
  type UpdateTransformOptions,
} from 'pixi.js';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { HttpUtil } from '#core/line/HttpUtil';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { SystemConfSchema } from '#core/proto/schema';
import { frame } from '#engine/frame';
import { picturesArrived } from '#engine/picture';
import { platform, type Socket } from '#engine/platform';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { Skin } from '#ui/bending';
import { namePictures } from '#ui/itemPictures';
import type { Contestant } from './race';

const DT = 1 / 60;
/** Frames of the bare picture, played over and over. */
const NOTED = 120;

/** The hall with all features on, once everything has come to its place; and the pictures on the way to it, as files. */
export async function hall(): Promise<Contestant & { pictures: string[] }> {
  // there is nobody to ask here
  platform.fetch = () => new Promise(() => {});
  platform.socket = () => ({ readyState: WebSocket.CLOSED, send() {}, close() {} }) as unknown as Socket;
  resources.mount(import.meta.glob(['/{resources,src/**/resources}/**/*.{ts,json}', '!/**/resources/sound/*']));
  namePictures();
  for (const service of [WebSocketUtil, HttpUtil, PlayerData]) service.init();
  await i18nMgr.init();
  await PopLayerManager.init();
  const systemConfItems = [{ key: 'sysConfOpen', value: JSON.stringify({ open: '1'.repeat(38) }) }];
  PlayerData.receiveServerControl(create(SystemConfSchema, { systemConfItems }));
  const pictures = new Set<string>();
  for (const name of ['Login', 'Hall']) {
    await stage.show(name);
    await picturesArrived();
    for (let i = 0; i < 180; i++) frame.step(DT);
    for (const file of filesOf(stage.scene!.view)) pictures.add(file);
  }
  return { view: stage.scene!.view, step: (dt) => frame.step(dt), pictures: [...pictures] };
}

// ── the same without the game ──

type Piece = Sprite | NineSliceSprite | BitmapText | Mesh<MeshGeometry>;

const isPiece = (view: Container): view is Piece =>
  [Sprite, NineSliceSprite, BitmapText, Mesh].some((type) => view instanceof type);

/** All that is drawn, from the lowest to the topmost. */
const piecesOf = (view: Container): Piece[] => [...(isPiece(view) ? [view] : []), ...view.children.flatMap(piecesOf)];

function copyOf(piece: Piece): Piece {
  const { tint, blendMode } = piece;
  const look = { tint, blendMode };
  if (piece instanceof BitmapText) return new BitmapText({ text: piece.text, style: piece.style, ...look });
  const { texture } = piece;
  if (piece instanceof Mesh) {
    const { positions, uvs, indices } = piece.geometry;
    const geometry = new MeshGeometry({ positions: positions.slice(), uvs: uvs.slice(), indices });
    return new Skin({ geometry, texture, ...look });
  }
  if (piece instanceof Sprite) return new Sprite({ texture, anchor: piece.anchor, ...look });
  const { leftWidth, topHeight, rightWidth, bottomHeight, width, height, anchor } = piece;
  return new NineSliceSprite({
    texture,
    leftWidth,
    topHeight,
    rightWidth,
    bottomHeight,
    width,
    height,
    anchor,
    ...look,
  });
}

/** How a piece stands in the whole picture. */
interface Pose {
  visible?: boolean;
  alpha?: number;
  texture?: Texture;
  place?: Partial<UpdateTransformOptions>;
  positions?: Float32Array;
  uvs?: Float32Array;
}

function poseOf(piece: Piece, origin: Matrix): Pose {
  for (let view: Container | null = piece; view; view = view.parent) if (!view.visible) return { visible: false };
  const { position, scale, rotation, skew } = piece.getGlobalTransform().prepend(origin).decompose(new Container());
  const place = {
    x: position.x,
    y: position.y,
    scaleX: scale.x,
    scaleY: scale.y,
    rotation,
    skewX: skew.x,
    skewY: skew.y,
  };
  const pose: Pose = { visible: true, alpha: piece.getGlobalAlpha(), place };
  if (piece instanceof Sprite) pose.texture = piece.texture;
  if (piece instanceof Mesh) {
    pose.positions = piece.geometry.positions.slice();
    pose.uvs = piece.geometry.uvs.slice();
  }
  return pose;
}

type Numbers = Record<string, number>;

/** Whether two values of a pose are alike: places and grids by their numbers. */
const alike = (one: unknown, other: unknown) =>
  one === other ||
  (!!other &&
    !(one instanceof Texture) &&
    Object.entries(one as Numbers).every(([key, value]) => value === (other as Numbers)[key]));

/** What a pose has that the one before had not. */
const newIn = (pose: Pose, before: Pose = {}): Pose =>
  Object.fromEntries(Object.entries(pose).filter(([name, value]) => !alike(value, before[name as keyof Pose])));

function take(piece: Piece, { visible, alpha, texture, place, positions, uvs }: Pose) {
  if (visible !== undefined) piece.visible = visible;
  if (alpha !== undefined) piece.alpha = alpha;
  if (texture) (piece as Sprite).texture = texture;
  if (place) piece.updateTransform(place);
  if (!(piece instanceof Skin) || !(positions || uvs)) return;
  if (positions) piece.geometry.positions.set(positions);
  if (uvs) piece.geometry.uvs.set(uvs);
  piece.moved();
}

/** Plays back what the hall showed. */
export function bareHall({ view, step }: Contestant): Contestant {
  const origin = stage.world.view.getGlobalTransform().clone().invert();
  const frames = Array.from({ length: NOTED }, () => {
    step(DT);
    return new Map(piecesOf(view).map((piece) => [piece, poseOf(piece, origin)]));
  });
  const bare = new Container();
  const news: [piece: Piece, pose: Pose][][] = frames.map(() => []);
  for (const piece of piecesOf(view)) {
    const poses = frames.map((poses) => poses.get(piece) ?? { visible: false });
    if (!poses.some(({ visible }) => visible)) continue;
    const copy = bare.addChild(copyOf(piece));
    let before = poses[poses.length - 1]!;
    take(copy, before);
    poses.forEach((pose, i) => {
      const change = newIn(pose, before);
      if (Object.keys(change).length) news[i]!.push([copy, change]);
      before = { ...before, ...pose };
    });
  }
  stage.world.view.addChild(bare);
  let count = 0;
  return {
    view: bare,
    step() {
      for (const [piece, pose] of news[count++ % NOTED]!) take(piece, pose);
    },
  };
}

/** All that can be seen, as files. */
function filesOf(view: Container) {
  const seen = piecesOf(view).filter((piece) => poseOf(piece, new Matrix()).visible);
  const sources = new Set(seen.flatMap((piece) => ('texture' in piece ? [piece.texture.source] : [])));
  const painted = [...sources].filter(
    ({ resource }) => resource instanceof HTMLCanvasElement || resource instanceof ImageBitmap,
  );
  return painted.map(({ resource, pixelWidth, pixelHeight }) => {
    const canvas = Object.assign(document.createElement('canvas'), { width: pixelWidth, height: pixelHeight });
    canvas.getContext('2d')!.drawImage(resource as CanvasImageSource, 0, 0);
    return canvas.toDataURL('image/webp', 0.9);
  });
}
