export { GirocontoScreen as NuovoGiroconto } from './NewOwnTransfer/GirocontoScreen';
export { GirocontoDetailScreen as GirocontoDetail } from './OwnTransferDetail/GirocontoDetailScreen';
export { GirocontiIndexScreen as GirocontiIndex } from './OwnTransfersHome/GirocontiIndexScreen';
export { GirocontiListScreen as GirocontiList } from './OwnTransfersHome/GirocontiListScreen';
