export { API_CHANNELS } from './channelServices';
export { API_ASSISTENZA, CMS_PAGES } from './contentPages';
export { API } from './servletServices';
