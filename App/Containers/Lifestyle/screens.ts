export { CategoryDetailScreen as SustainableLifestyleCategoryDetailScreen } from './Footprint/CategoryDetailScreen';
export { DoconomyScreen as Doconomy } from './Doconomy/DoconomyScreen';
export { SustainableLifestyleScreen as SustainableLifestyle } from './SustainableLifestyle/SustainableLifestyleScreen';
export { ZyneraClubScreen as ZyneraClub } from './ZyneraClub/ZyneraClubScreen';
