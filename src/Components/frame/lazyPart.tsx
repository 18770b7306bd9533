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

/**
 * A part of the app whose code comes when it is first drawn, or before, with `useLoadedAhead`; in the
 * browser over the network. What goes wrong there, while loading or later, doesn't take the rest of the
 * app with it. Call it once for each.
 */
export const lazyPart = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  Failed: ComponentType<Props & FailureProps>,
  waiting: ReactNode = null,
) => {
  let Loaded: ComponentType<Props> | undefined;
  let isMissing = false;

  const getPart = async () => {
    const part = await load();
    Loaded = part.default;
    return part;
  };
  const open = () =>
    lazy(() =>
      getPart().catch(() => {
        isMissing = true;
        throw new Error(NETWORK_ERROR);
      }),
    ) as unknown as ComponentType<Props>;
  let Part = open();
  // What is there already is drawn at once. It mustn't change its kind later, or it would begin anew.
  const Current = (props: Props) => {
    const [Shown] = useState(() => Loaded ?? Part);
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
      <Suspense fallback={waiting}>
        <Current {...props} />
      </Suspense>
    </Contained>
  );
  return Object.assign(LazyPart, { load: getPart });
};
