export { ArchivioDocumentiScreen as ArchivioDocumenti } from './ArchivioDocumenti/ArchivioDocumentiScreen';
export { AssistenzaScreen as Assistenza } from './Assistenza/AssistenzaScreen';
export { ContractRequestConfirmScreen as ContractRequestConfirm } from './ContractRequestConfirm/ContractRequestConfirmScreen';
export { DeeplinkDefaultScreen } from './DeeplinkDefault/DeeplinkDefaultScreen';
export { DettaglioRichiestaScreen as DettaglioRichiesta } from './Requests/DettaglioRichiestaScreen';
export { LeTueRichiesteScreen as LeTueRichieste } from './Requests/LeTueRichiesteScreen';
export { PendingRequestsScreen as PendingRequests } from './Requests/PendingRequestsScreen';
