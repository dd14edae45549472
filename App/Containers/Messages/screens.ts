export { MessageCenterScreen } from './MessageCenter/MessageCenterScreen';
export { MessageCenterDetailScreen as MessageCenterDetail } from './MessageDetail/MessageCenterDetailScreen';
