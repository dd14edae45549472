/** Below this the iPhone's browser zooms into a field, and stays there. */
export const textSize = 16;
