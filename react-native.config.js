module.exports = {
  dependencies: {
    // Leaves this library out on Android, where it isn't used: its file provider would replace the one that web pages
    // need to take photos.
    '@react-native-documents/viewer': { platforms: { android: null } },
  },
};
