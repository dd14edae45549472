/** Text as HTML writes it, with its character references replaced: "&egrave;" is "è". */
export { decodeHTML as decodeEntities } from 'entities/decode';
