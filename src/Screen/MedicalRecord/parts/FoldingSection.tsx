import { Children, type ReactNode, useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { Colors } from '../../../utils/colors';
import { toggled } from '../../../utils/toggled';

type Props = {
  title: string;
  isOpen: boolean;
  onToggle: () => void;
  children: ReactNode;
  /** A button left of the title */
  before?: ReactNode;
  icon?: ImageSourcePropType;
  isAccented?: boolean;
};

/** Its content is there only while it is open. */
export const FoldingSection = ({
  title,
  isOpen,
  onToggle,
  children,
  before,
  icon,
  isAccented,
}: Props) => (
  <View style={[styles.section, isOpen && styles.open]}>
    <View style={styles.top}>
      {before}
      <Touchable aria-expanded={isOpen} onPress={onToggle} style={styles.head}>
        {icon ? <Image source={icon} style={styles.icon} /> : null}
        <Text
          numberOfLines={isOpen ? undefined : 1}
          style={[textStyles.heading, styles.title, isAccented && styles.accented]}
        >
          {title}
        </Text>
        <Image source={Images.DOWN} style={[styles.arrow, isOpen && styles.turned]} />
      </Touchable>
    </View>
    {isOpen && Children.count(children) > 0 ? <View style={styles.content}>{children}</View> : null}
  </View>
);

/** Which sections of a list are open; the list may draw them anew as often as it likes. */
export const useSections = ({ isFirstOpen = false } = {}) => {
  const [touched, setTouched] = useState<string[]>([]);
  /** What came first stays open when something newer takes its place. */
  const [firsts] = useState(() => new Set<string>());
  return (key: string, index = -1) => {
    if (isFirstOpen && index === 0) firsts.add(key);
    return {
      isOpen: touched.includes(key) !== firsts.has(key),
      onToggle: () => setTouched((keys) => toggled(keys, key)),
    };
  };
};

const styles = StyleSheet.create({
  section: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    marginBottom: 12,
    overflow: 'hidden',
  },
  open: { backgroundColor: Colors.blue_110 },
  top: { alignItems: 'center', flexDirection: 'row' },
  head: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  icon: { height: 20, resizeMode: 'contain', width: 20 },
  title: { flex: 1 },
  accented: { color: Colors.blue_primary },
  arrow: { height: 16, resizeMode: 'contain', width: 16 },
  turned: { transform: [{ rotate: '180deg' }] },
  content: { backgroundColor: Colors.white, gap: 12, padding: 16 },
});
