export { HomeWithNavbarScreen as Home } from './HomeWithNavbar/HomeWithNavbarScreen';
export { UserProfileScreen as UserProfile } from './UserProfile/UserProfileScreen';
