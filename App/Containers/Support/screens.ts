export { ArchivioDocumentiScreen as ArchivioDocumenti } from './DocumentArchive/ArchivioDocumentiScreen';
export { AssistenzaScreen as Assistenza } from './Contacts/AssistenzaScreen';
export { ContractRequestConfirmScreen as ContractRequestConfirm } from './ContractRequestConfirm/ContractRequestConfirmScreen';
export { DeeplinkDefaultScreen } from './UnknownLink/DeeplinkDefaultScreen';
export { DettaglioRichiestaScreen as DettaglioRichiesta } from './Requests/DettaglioRichiestaScreen';
export { LeTueRichiesteScreen as LeTueRichieste } from './Requests/LeTueRichiesteScreen';
export { PendingRequestsScreen as PendingRequests } from './Requests/PendingRequestsScreen';
