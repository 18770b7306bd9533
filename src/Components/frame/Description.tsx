/*
 * Shows a text under the fixed description title, with an icon if one is given, and leaves
 * shortening it to `LongText`.
 */
import type { Images } from '../../Image/Images';
import { LongText } from '../texts/LongText';
import { textStyles } from '../texts/textStyles';
import { Section } from './Section';

type Props = { text: string; icon?: keyof typeof Images };

/** What a page is about */
export const Description = ({ text, icon }: Props) => (
  <Section icon={icon} tx="CircleDetail.description">
    <LongText text={text} short={135} style={textStyles.text} />
  </Section>
);
