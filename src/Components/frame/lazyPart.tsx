import { Component, type ComponentType, lazy, type ReactNode, Suspense, useState } from 'react';
import { NETWORK_ERROR } from '../../utils/isNetworkFailure';

export type FailureProps = { error: unknown; onReload: () => void };

type ContainedProps = {
  renderFailure: (failure: FailureProps) => ReactNode;
  onFailure: () => void;
  children: ReactNode;
};

class Contained extends Component<ContainedProps> {
  override state: { failure?: { error: unknown } } = {};

  static getDerivedStateFromError = (error: unknown) => ({ failure: { error } });

  override componentDidCatch() {
    this.props.onFailure();
  }

  reload = () => this.setState({ failure: undefined });

  override render() {
    const { failure } = this.state;
    const { renderFailure, children } = this.props;
    return failure ? renderFailure({ ...failure, onReload: this.reload }) : children;
  }
}

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

/** What has come, by what has loaded it */
const loaded = new WeakMap<() => Promise<unknown>, unknown>();

/** Whoever draws it from then on has it at once. */
export const loadPart = async <Part extends { default?: unknown }>(load: () => Promise<Part>) => {
  const part = await load();
  loaded.set(load, part.default);
  return part;
};

/**
 * A part of the app whose code comes when it is first drawn, or before, with `useLoadedAhead`; in the
 * browser over the network. What goes wrong there, while loading or later, doesn't take the rest of the
 * app with it. Call it once for each.
 */
export const lazyPart = <Props extends object>(
  load: Load<Props>,
  Failed: ComponentType<Props & FailureProps>,
  waiting: ReactNode | ((props: Props) => ReactNode) = null,
) => {
  let isMissing = false;
  const open = () =>
    lazy(() =>
      loadPart(load).catch(() => {
        isMissing = true;
        throw new Error(NETWORK_ERROR);
      }),
    ) as unknown as ComponentType<Props>;
  let Part = open();
  // What is there already is drawn at once. It mustn't change its kind later, or it would begin anew.
  const Current = (props: Props) => {
    const [Shown] = useState(() => (loaded.get(load) as ComponentType<Props> | undefined) ?? Part);
    return <Shown {...props} />;
  };
  // Or it would stay missing for as long as the app runs.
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
