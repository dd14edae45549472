/**
 * A phone build shows the component gallery instead of the app if it was built with `EXPO_PUBLIC_GALLERY=1`, or with
 * the name of a gallery page.
 */
const galleryPage = process.env.EXPO_PUBLIC_GALLERY;

export const isGallery = !!galleryPage;
export const firstPage = galleryPage;
