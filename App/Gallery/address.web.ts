/** Browsers show the component gallery at `/?gallery`, or a single page at `/?gallery=ZynButton`. */
const galleryPage = new URLSearchParams(window.location.search).get('gallery');

export const isGallery = galleryPage !== null;
export const firstPage = galleryPage ?? undefined;
