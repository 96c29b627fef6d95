export function makerKey(file: string): string;
export function publicHalf(key: string): string;
export function seal(
  version: { path: string; version: string; root?: string },
  files: Record<string, Uint8Array>,
  key: string,
): string;
export function sealBuild(
  folder: string,
  version: string,
  languages: Record<string, Record<string, string>>,
  key: string,
): void;
export function sealApp(app: Uint8Array, key: string): { updateDigest: string; updateSign: string };
