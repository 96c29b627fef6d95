export const root: string;
export const BROWSER_ARGS: string[];
export function isFit(version: string): boolean;
export function digest(path: string): string;
export function findProgram(...names: string[]): string | undefined;
export function findBrowser(): string;
