/** Every letter above Latin that stands in the files of these folders. */
export function lettersIn(folders: readonly string[], skip?: RegExp): string[];
/** Whether a font has a letter. */
export function lettersOf(file: string): Promise<(letter: string) => boolean>;
