/** Where the web host has the app's own pictures */
const OWN = '/assets/';

/** In milliseconds, doubled with each try */
const FIRST_PAUSE = 2000;

/**
 * React Native asks for a picture once. One that got lost on a bad line, such as the arrow that leads
 * back, would be missing until the page is reloaded.
 */
window.Image = class extends Image {
  private pause = FIRST_PAUSE;

  constructor(width?: number, height?: number) {
    super(width, height);
    this.addEventListener('error', () => {
      if (!this.src.includes(OWN)) return;
      if (!navigator.onLine) return addEventListener('online', this.askAgain, { once: true });
      setTimeout(this.askAgain, this.pause);
      this.pause *= 2;
    });
  }

  private askAgain = () => {
    // Without a listener, what showed it is gone.
    if (this.onload) this.src = `${this.src}`;
  };
};
