export { AppUpdateScreen as AppUpdate } from './AppUpdate/AppUpdateScreen';
export { PermissionsScreen as Permissions } from './Permissions/PermissionsScreen';
export { ServicePageScreen as ServicePage } from './Maintenance/ServicePageScreen';
