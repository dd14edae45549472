import type { DocumentFile, PickedFile } from './records';

export type { DocumentFile, PickedFile } from './records';

/** Downloads the document. In a new tab it would lose its file name, and a pop-up blocker could stop the tab. */
export async function openDocument({ name, mimeType, base64 }: DocumentFile): Promise<boolean> {
  const bytes = Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([bytes], { type: mimeType }));
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  return true;
}

/** Returns a file's size in bytes. */
export const sizeOf = async (uri: string): Promise<number> => (await (await fetch(uri)).blob()).size;

export async function readForUpload({ uri, name, mimeType }: PickedFile): Promise<Blob> {
  const content = await (await fetch(uri)).blob();
  return new File([content], name, { type: mimeType ?? content.type });
}
