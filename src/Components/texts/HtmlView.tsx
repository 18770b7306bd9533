import { lazy, Suspense } from 'react';
import type { TextStyle } from 'react-native';

const HtmlContent = lazy(() => import('./html/HtmlContent'));

export type HtmlViewProps = {
  html: string;
  /** Of the place it stands in, so that pictures fit */
  width?: number;
  /** Of ordinary text */
  style?: Pick<TextStyle, 'color' | 'fontFamily' | 'fontSize' | 'lineHeight'>;
  /** In place of opening web pages */
  onLink?: (address: string) => void;
};

/** HTML from outside: texts, lists, tables and pictures. Nothing in it runs. */
export const HtmlView = (props: HtmlViewProps) =>
  props.html ? (
    <Suspense fallback={null}>
      <HtmlContent {...props} />
    </Suspense>
  ) : null;
