import { Component, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../utils/colors';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

type Draw = () => ReactNode;
type Props = { children: Draw };
type State = { draw?: Draw; hasFailed?: boolean };

const Drawn = ({ draw }: { draw: Draw }) => draw();

/** A row that can't be drawn says so in its place, and the others stay. */
export class ContainedRow extends Component<Props, State> {
  override state: State = {};

  static getDerivedStateFromError = (): State => ({ hasFailed: true });

  /** Its record may be another one by now. */
  static getDerivedStateFromProps = ({ children }: Props, { draw }: State): State | null =>
    children === draw ? null : { draw: children, hasFailed: false };

  override render() {
    if (this.state.hasFailed) return <TranslatedText tx="common.notShown" style={styles.text} />;
    return <Drawn draw={this.props.children} />;
  }
}

const styles = StyleSheet.create({
  text: { ...textStyles.quiet, color: Colors.gray_500, padding: 16 },
});
