/** A phone's build is a gallery from its first day: `EXPO_PUBLIC_GALLERY=1`, or the name of the page to begin with. */
const asked = process.env.EXPO_PUBLIC_GALLERY;

export const isGallery = !!asked;
export const firstPage = asked;
