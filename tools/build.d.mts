export const KEY: string;
export function originOf(key: string): string;
export function build(): Promise<void>;
export function replaceClient(client: string, next: string): void;
