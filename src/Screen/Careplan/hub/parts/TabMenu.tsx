import { type ComponentRef, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import { type HubTab, TABS } from '../records';

const tabs = [
  ['healthInformation', TABS.health],
  ['contactPerson', TABS.contact],
  ['topic', TABS.topics],
  ['baseDocument', TABS.documents],
  ['baseDocumentOther', TABS.otherDocuments],
] as const;

type Props = {
  currentTab: HubTab;
  setCurrentTab: (tab: HubTab) => void;
  /** For a patient who can't be written to. */
  disableTopic?: boolean;
};

export const TabMenu = ({ currentTab, setCurrentTab, disableTopic }: Props) => {
  const bar = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <ScrollView
      ref={bar}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
    >
      {tabs
        .filter(([, tab]) => !disableTopic || tab !== TABS.topics)
        .map(([title, tab]) => {
          const isCurrent = tab === currentTab;
          return (
            <Pressable
              key={tab}
              role="tab"
              aria-selected={isCurrent}
              onPress={() => setCurrentTab(tab)}
              // A notice may open a tab whose title would be out of sight.
              onLayout={({ nativeEvent: { layout } }) => {
                if (isCurrent) bar.current?.scrollTo({ x: layout.x - 16, animated: false });
              }}
              style={[styles.tab, isCurrent && styles.current]}
            >
              <TranslatedText
                tx={`CareplanParticipatingDetail.NavigationBar.${title}`}
                style={[styles.title, isCurrent && styles.currentTitle]}
              />
            </Pressable>
          );
        })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  bar: { borderBottomColor: Colors.gray_300, borderBottomWidth: 1, flexGrow: 0 },
  tab: {
    borderBottomColor: Colors.transparent,
    borderBottomWidth: 3,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
  },
  current: { borderBottomColor: Colors.blue_primary },
  title: { color: Colors.gray_500, fontFamily: FontPicker.bold, fontSize: normalize(14) },
  currentTitle: { color: Colors.blue_primary },
});
