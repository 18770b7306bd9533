const { runInContext } = require('node:vm');
const NativeEnvironment = require('jest-expo/src/preset/nativeEnvironment.js');
const engineLacks = require('./phone/engineLacks.json');

/** The last one for Windows 7, Chrome 109 */
const oldBrowserLacks = ['toReversed', 'toSpliced', 'with'].map(
  (name) => `Array.prototype.${name}`,
);

module.exports = class extends NativeEnvironment {
  timers = new Set();
  isOver = false;

  constructor(config, context) {
    super(config, context);
    // Screens are tested without what the phone's engine or an old browser lacks, though Node has it.
    for (const name of [...engineLacks, ...oldBrowserLacks])
      runInContext(`delete ${name}`, this.getVmContext());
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
