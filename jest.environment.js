const { runInContext } = require('node:vm');
const NativeEnvironment = require('jest-expo/src/preset/nativeEnvironment.js');
const engineLacks = require('./phone/engineLacks.json');

/** Screens are tested without what the phone's engine lacks, though Node has it. */
module.exports = class extends NativeEnvironment {
  constructor(config, context) {
    super(config, context);
    for (const name of engineLacks) runInContext(`delete ${name}`, this.getVmContext());
  }
};
