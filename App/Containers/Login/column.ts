/** On a tablet or in a wide window, what is read and pressed stays as wide as on a phone. */
export const column = { width: '100%', maxWidth: 520, alignSelf: 'center' } as const;
