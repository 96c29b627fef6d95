export const root: string;
export const BROWSER_ARGS: string[];
export function run(command: string, ...args: string[]): void;
export function findProgram(...names: string[]): string | undefined;
export function findBrowser(): string;
export function prepare(): void;
