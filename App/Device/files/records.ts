export interface DocumentFile {
  /** The file name with its extension. */
  name: string;
  mimeType: string;
  base64: string;
}

export interface PickedFile {
  uri: string;
  name: string;
  mimeType?: string | null;
  /** The file's size in bytes. */
  size?: number | null;
}
