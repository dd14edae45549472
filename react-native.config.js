module.exports = {
  dependencies: {
    // Leaves this library out on Android: its build file uses a repository that Gradle 9 no longer supports.
    'react-native-exception-handler': { platforms: { android: null } },
  },
};
