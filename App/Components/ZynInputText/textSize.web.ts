/** The iPhone's browser zooms into fields with smaller text and doesn't zoom out again. */
export const textSize = 16;
