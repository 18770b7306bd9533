const STEP = 'step back';

export const onBackPress = (run: () => void) => {
  const hear = (step: Event) => {
    step.preventDefault();
    run();
  };
  window.addEventListener(STEP, hear);
  return () => window.removeEventListener(STEP, hear);
};

/** For the browser's back button: whether something was done in place of the step. */
export const tellBackPress = () => !window.dispatchEvent(new Event(STEP, { cancelable: true }));
