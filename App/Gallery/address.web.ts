/** In the browser the address asks for it: `/?gallery`, or `/?gallery=ZynButton` for one page. */
const asked = new URLSearchParams(window.location.search).get('gallery');

export const isGallery = asked !== null;
export const firstPage = asked ?? undefined;
