/** Replaces HTML character references: "&egrave;" becomes "è". */
export { decodeHTML as decodeEntities } from 'entities/decode';
