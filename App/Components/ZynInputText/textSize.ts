export const textSize = 14;
