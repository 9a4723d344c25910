const { withAppBuildGradle } = require("expo/config-plugins");

/** The native project is written anew for each build; what a release needs stays in `release.gradle`. */
module.exports = function withReleaseBuild(config) {
  return withAppBuildGradle(config, (gradleConfig) => {
    gradleConfig.modResults.contents += '\napply from: "../../plugins/release.gradle"\n';
    return gradleConfig;
  });
};
