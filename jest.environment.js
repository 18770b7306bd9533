const { runInContext } = require('node:vm');
const NativeEnvironment = require('jest-expo/src/preset/nativeEnvironment.js');
const engineLacks = require('./phone/engineLacks.json');

module.exports = class extends NativeEnvironment {
  timers = new Set();
  isOver = false;

  constructor(config, context) {
    super(config, context);
    // Screens are tested without what the phone's engine lacks, though Node has it.
    for (const name of engineLacks) runInContext(`delete ${name}`, this.getVmContext());
    for (const name of ['setTimeout', 'setInterval']) this.noteTimersOf(name);
  }

  noteTimersOf(name) {
    this.global[name] = new Proxy(this.global[name], {
      apply: (start, _, values) => {
        const timer = start(...values);
        if (this.isOver) clearTimeout(timer);
        else this.timers.add(timer);
        return timer;
      },
    });
  }

  /** The app keeps answers for minutes: the process would wait as long for its end. */
  async teardown() {
    this.isOver = true;
    for (const timer of this.timers) clearTimeout(timer);
    await super.teardown();
  }
};
