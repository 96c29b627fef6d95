// The phone's app around the game: its files, its own operations, its end. A browser has none.

export type Bytes = Uint8Array<ArrayBuffer>;

export interface Host {
  readonly system: 'Android' | 'iOS';
  readonly files: Files;
  /**
   * Calls an operation of one of the app's classes and gives back its text, if it has one. Android wants the operation's
   * type before its arguments. Throws where the app has no such operation.
   */
  call(owner: string, operation: string, ...values: (string | number)[]): string | undefined;
  /** While the game runs, the phone does not darken by itself. */
  keepScreenOn(): void;
  /** Loads the game anew, with the newest version whose files are complete. */
  restart(): void;
  end(): void;
}

/** Files that last. Whoever asks for a relative path gets what the running version has there. */
export interface Files {
  /** The folder of the app as it was installed; it ends with "/". */
  readonly app: string;
  /** The folder that the game may write to; it ends with "/". */
  readonly writable: string;
  /** Folders that are searched before the app's own files, in this order. They stay the same while the game runs. */
  readonly searchPaths: readonly string[];
  /** Nothing when there is no such file. */
  read(path: string): Promise<Bytes | undefined>;
  /** The file is there whole, or as it was before. Throws when the disk is full. */
  write(path: string, content: Bytes): Promise<void>;
  createFolder(path: string): Promise<void>;
  /** A file, or a folder with all that is in it. */
  remove(path: string): Promise<void>;
  /** The size of each file below a folder, by its path from there. */
  sizes(folder: string): Promise<Map<string, number>>;
}
