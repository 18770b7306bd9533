import { isPulledAway } from '../../dialogs/isPulledAway';

/** How a picture lies in its frame: enlarged around its centre and moved from there. */
export type PictureView = { zoom: number; x: number; y: number };
/** `shape`: the picture's width, measured by its height */
export type Frame = { width: number; height: number; shape: number };
type Point = { x: number; y: number };

export const WHOLE: PictureView = { zoom: 1, x: 0, y: 0 };
/** What two taps make of the whole picture. */
export const CLOSE_UP = 2;
export const MAX_ZOOM = 8;

/** How far a picture can be moved from the centre until one of its edges is seen */
const reachOf = (zoom: number, { width, height, shape }: Frame): Point => {
  'worklet';
  const whole = Math.min(width, height * shape);
  return {
    x: Math.max(zoom * whole - width, 0) / 2,
    y: Math.max((zoom * whole) / shape - height, 0) / 2,
  };
};

/** The picture never leaves a gap at an edge that it could cover. */
const covering = ({ zoom, x, y }: PictureView, frame: Frame): PictureView => {
  'worklet';
  const reach = reachOf(zoom, frame);
  return {
    zoom,
    x: Math.min(Math.max(x, -reach.x), reach.x),
    y: Math.min(Math.max(y, -reach.y), reach.y),
  };
};

/** Zooms around a point of the frame, which keeps its place in the picture. */
export const zoomTo = (view: PictureView, wanted: number, point: Point, frame: Frame) => {
  'worklet';
  const zoom = Math.min(Math.max(wanted, 1), MAX_ZOOM);
  const growth = zoom / view.zoom;
  const x = point.x - frame.width / 2;
  const y = point.y - frame.height / 2;
  return covering({ zoom, x: x - (x - view.x) * growth, y: y - (y - view.y) * growth }, frame);
};

/** Moves an enlarged picture. A whole one can only be pulled down. */
export const moveBy = (view: PictureView, step: Point, frame: Frame): PictureView => {
  'worklet';
  if (view.zoom === 1) return { zoom: 1, x: 0, y: Math.max(view.y + step.y, 0) };
  return covering({ zoom: view.zoom, x: view.x + step.x, y: view.y + step.y }, frame);
};

/** How far down a whole picture is pulled */
export const pullOf = ({ zoom, y }: PictureView) => {
  'worklet';
  return zoom === 1 ? y : 0;
};

/** The size in which it is drawn: one that is pulled down shrinks on its way. */
export const scaleOf = (view: PictureView, { height }: Frame) => {
  'worklet';
  const way = pullOf(view);
  return way ? 1 - way / (3 * height) : view.zoom;
};

/** In seconds: how long a finger that is lifted would still go on sideways */
const FLICK = 0.3;
/** In points: still at the edge */
const NEAR = 3;

/**
 * Where a drag over an enlarged picture leads: 1 to the next one, -1 to the former, 0 nowhere. It has to
 * begin at the edge on that side, or whoever looks around in the picture would lose it.
 */
export const turnBy = (begun: PictureView, way: Point, speed: number, frame: Frame) => {
  'worklet';
  const end = way.x + FLICK * speed;
  if (Math.abs(way.x) < Math.abs(way.y) || Math.abs(end) < frame.width / 2) return 0;
  const step = end < 0 ? 1 : -1;
  return reachOf(begun.zoom, frame).x + step * begun.x < NEAR ? step : 0;
};

/** Whether a picture that is let go closes. */
export const isPulledDown = (view: PictureView, speed: number, { height }: Frame) => {
  'worklet';
  return isPulledAway(pullOf(view), speed, height);
};
