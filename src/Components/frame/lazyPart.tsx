import { Component, type ComponentType, lazy, type ReactNode, Suspense, useState } from 'react';
import { renewApp } from '../../navigation/renewApp';
import { newVersion } from '../../platform/tabs/newVersion';
import { isNetworkFailure, NETWORK_ERROR } from '../../utils/isNetworkFailure';
import { isOutdated, OUTDATED } from '../../utils/isOutdated';
import { hearLineIsOpen } from '../../utils/tellLineIsOpen';

export type FailureProps = { error: unknown; onReload: () => void };

type ContainedProps = {
  renderFailure: (failure: FailureProps) => ReactNode;
  onFailure: () => void;
  children: ReactNode;
};

class Contained extends Component<ContainedProps> {
  override state: { failure?: { error: unknown } } = {};

  private stopWaiting?: () => void;

  static getDerivedStateFromError = (error: unknown) => ({ failure: { error } });

  override componentDidCatch() {
    this.props.onFailure();
  }

  /** Code that couldn't come without a network comes once there is one. */
  override componentDidMount() {
    this.stopWaiting = hearLineIsOpen(() => {
      if (isNetworkFailure(this.state.failure?.error)) this.reload();
    });
  }

  override componentWillUnmount() {
    this.stopWaiting?.();
  }

  reload = () => {
    if (isOutdated(this.state.failure?.error)) void renewApp();
    else this.setState({ failure: undefined });
  };

  override render() {
    const { failure } = this.state;
    const { renderFailure, children } = this.props;
    return failure ? renderFailure({ ...failure, onReload: this.reload }) : children;
  }
}

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

/** Components that are already loaded, by their `load` function */
const loaded = new WeakMap<() => Promise<unknown>, unknown>();

/** Loads a part ahead of time: from then on it is drawn without a loading state. */
export const loadPart = async <Part extends { default?: unknown }>(load: () => Promise<Part>) => {
  const part = await load();
  loaded.set(load, part.default);
  return part;
};

/**
 * A part of the app whose code is loaded when it is first drawn, or ahead of time by
 * `useLoadedAhead` (in the browser, over the network). `Failed` takes its place if loading or
 * drawing fails, so that the rest of the app goes on. Call this at module level, once for each
 * part.
 */
export const lazyPart = <Props extends object>(
  load: Load<Props>,
  Failed: ComponentType<Props & FailureProps>,
  waiting: ReactNode | ((props: Props) => ReactNode) = null,
) => {
  let isMissing = false;
  const open = () =>
    lazy(() =>
      loadPart(load).catch(async () => {
        isMissing = true;
        throw new Error((await newVersion.isThere()) ? OUTDATED : NETWORK_ERROR);
      }),
    ) as unknown as ComponentType<Props>;
  let Part = open();
  // Code that is already loaded is drawn without `Suspense`. Kept in state, because switching
  // between the two component types would remount the part and lose its state.
  const Current = (props: Props) => {
    const [Shown] = useState(() => (loaded.get(load) as ComponentType<Props> | undefined) ?? Part);
    return <Shown {...props} />;
  };
  // React remembers a failed `lazy` import for ever, so the next try needs a new one.
  const onFailure = () => {
    if (isMissing) Part = open();
    isMissing = false;
  };
  const LazyPart = (props: Props) => (
    <Contained
      onFailure={onFailure}
      renderFailure={(failure) => <Failed {...props} {...failure} />}
    >
      <Suspense fallback={typeof waiting === 'function' ? waiting(props) : waiting}>
        <Current {...props} />
      </Suspense>
    </Contained>
  );
  return Object.assign(LazyPart, { load });
};
