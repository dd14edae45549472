export interface DocumentFile {
  /** The file name with its extension. */
  name: string;
  mimeType: string;
  base64: string;
}

/** A file that the customer has chosen, or a photo that they have taken. */
export interface PickedFile {
  uri: string;
  name: string;
  mimeType?: string | null;
  /** The file's size in bytes. */
  size?: number | null;
}
