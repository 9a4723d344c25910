module.exports = function stopServices() {
  globalThis.__services.kill();
};
