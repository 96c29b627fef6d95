// The faces of the great ones, for small signs, on which nobody could make out a whole figure.
import { icon, type PictureName } from '../pictures';

const FILES = import.meta.glob<string>('../cast/faces/*.webp', { eager: true, import: 'default', query: '?url' });

const fileOf = (name: string) => FILES[`../cast/faces/${name}.webp`];

export const hasHead = (name: string) => !!fileOf(name);

/** Who has no face of his own is shown as a whole: those are small, or nothing but a head. */
export const headOf = (name: PictureName, size: number) => icon(fileOf(name) ?? name, size);
