export type View = {
  view: string;
  props: Record<string, unknown>;
  children: View[];
  /** React's handle of the view, for sending events to it */
  handle?: unknown;
  /** What a tap does, for views drawn by the system (dialogs) */
  touch?: () => void;
};

type Tell = (handle: unknown, event: string, payload: object) => void;

export const FRAME = { x: 0, y: 0, width: 390, height: 844 };
const INSETS = { top: 24, bottom: 24, left: 0, right: 0 };
const ROW_HEIGHT = 60;
/** There is no layout here, but long lists need sizes to decide which rows to draw. */
const frameOf = ({ view }: Pick<View, 'view'>) =>
  /Scroll/.test(view) ? FRAME : { ...FRAME, height: ROW_HEIGHT };
const boxOf = (view: View) => Object.values(frameOf(view));

export const partsOf = (view: View): View[] => [view, ...view.children.flatMap(partsOf)];

/**
 * Open modals, which are also visible when their screen is covered, since each has a window of its
 * own
 */
const sheetsIn = (view: View): View[] => {
  if (view.props.display === 'none') return [];
  return /ModalHostView/.test(view.view) ? inFront(view) : view.children.flatMap(sheetsIn);
};

/** The visible views: covered screens and hidden tabs stay in the tree but don't count. */
const inFront = (view: View): View[] => {
  if (view.props.display === 'none') return [];
  if (view.props.activityState === 0) return sheetsIn(view);
  const covered = view.view === 'RNSScreenStack' ? view.children.slice(0, -1) : [];
  const children = view.children.slice(covered.length);
  return [view, ...children.flatMap(inFront), ...covered.flatMap(sheetsIn)];
};

const copy = (view: View, children: View[], props?: object) => ({
  ...view,
  children: [...children],
  props: { ...view.props, ...props },
});

type Measured = (...values: number[]) => void;

/** The position and size of a view. React Native asks for them through two different objects. */
export const measures = {
  getBoundingClientRect: boxOf,
  measure: (view: View, done: Measured) => done(...boxOf(view), 0, 0),
  measureInWindow: (view: View, done: Measured) => done(...boxOf(view)),
  measureLayout: (view: View, _other: View, _fail: unknown, done: Measured) => done(...boxOf(view)),
};

/** The tree of views that React Native's renderer builds, and the system's dialogs above it */
export class Screen {
  readonly dialogs: View[] = [];
  tell: Tell = () => {};
  /** How often something on it has changed */
  changes = 0;
  #views: View[] = [];
  #later: (run: () => void) => void;

  constructor(later: (run: () => void) => void) {
    this.#later = later;
  }

  get all() {
    return this.#views.flatMap(partsOf);
  }
  parentOf({ handle }: View) {
    return this.all.find(({ children }) => children.some((child) => child.handle === handle));
  }
  get seen() {
    const views = this.#views.flatMap(inFront);
    // An iPhone's own modal covers whatever the app draws around its screens, toasts for example.
    const modal = views.findLast(({ view }) => view === 'RNSModalScreen');
    return [...(modal ? inFront(modal) : views), ...this.dialogs.flatMap(partsOf)];
  }
  /** What can be touched: a dialog covers everything else. */
  get touchable() {
    const dialog = this.dialogs.at(-1);
    return dialog ? partsOf(dialog) : this.seen;
  }

  #create(view: string, props: View['props'], handle: unknown): View {
    const report = (event: string, payload: object) =>
      this.#later(() => this.tell(handle, event, payload));
    if (view === 'RNCSafeAreaProvider') report('topInsetsChange', { insets: INSETS, frame: FRAME });
    if (props?.onLayout) report('topLayout', { layout: frameOf({ view }) });
    return { view, props: props ?? {}, handle, children: [] };
  }

  /** React Native's `nativeFabricUIManager` */
  readonly manager = {
    createNode: (
      _tag: number,
      view: string,
      _root: number,
      props: View['props'],
      handle: unknown,
    ) => this.#create(view, props, handle),
    cloneNode: (view: View) => copy(view, view.children),
    cloneNodeWithNewChildren: (view: View, children: View[] = []) => copy(view, children),
    cloneNodeWithNewProps: (view: View, props: object) => copy(view, view.children, props),
    cloneNodeWithNewChildrenAndProps: (
      view: View,
      ...[first, second]: [View[] | object, object]
    ) => (Array.isArray(first) ? copy(view, first, second) : copy(view, [], first)),
    createChildSet: (): View[] => [],
    appendChild(parent: View, child: View) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    completeRoot: (_root: number, views: View[]) => {
      this.#views = views;
      this.changes++;
    },
    registerEventHandler: (tell: Tell) => {
      this.tell = tell;
    },
    ...measures,
    unstable_getCurrentEventPriority: () => 32,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 536870912,
  };
}
