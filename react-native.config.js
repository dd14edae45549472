module.exports = {
  dependencies: {
    // Its build file asks for a package source that Gradle 9 doesn't know any more, and would stop the whole build.
    'react-native-exception-handler': { platforms: { android: null } },
  },
};
