declare module '@tabler/icons-react-native/*' {
  const picture: import('./ownPictures').Picture;
  export default picture;
}
