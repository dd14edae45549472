export interface DocumentFile {
  /** With its extension. */
  name: string;
  mimeType: string;
  base64: string;
}

/** What pickers and cameras give. */
export interface PickedFile {
  uri: string;
  name: string;
  mimeType?: string | null;
  /** Bytes. */
  size?: number | null;
}
