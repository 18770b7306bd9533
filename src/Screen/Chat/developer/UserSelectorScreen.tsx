/*
 * Shows the sample users of the chat under a logo, with the SDK version at the foot. The users
 * come from a query, and Loaded stands between it and the rows, which are drawn only from the list
 * it hands over. The two drawings are inline SVG, so they need no picture files.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { Loaded } from '../../../Components/lists/Loaded';
import { Photo } from '../../../Components/pictures/Photo';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { ChatVersion } from './ChatVersion';
import { loadDemoUsers } from './queries';

/**
 * Both sizes are optional because the logo brings defaults; the arrow has none and takes what its
 * caller passes.
 */
type DrawingProps = { height?: number; width?: number };

/**
 * The default size equals the viewBox, so one drawing unit is one point. At 160 by 80 everything
 * doubles; a size of other proportions leaves space around the shape rather than stretching it.
 */
const ServiceLogo = ({ height = 40, width = 80 }: DrawingProps) => (
  <Svg height={height} width={width} viewBox="0 0 80 40">
    <Path
      d="M8 4h64a6 6 0 0 1 6 6v16a6 6 0 0 1-6 6H44l-10 8v-8H8a6 6 0 0 1-6-6V10a6 6 0 0 1 6-6z"
      fill={colors.accent_blue}
    />
  </Svg>
);

const RightArrow = ({ height, width }: DrawingProps) => (
  <Svg height={height} width={width} viewBox="0 0 24 24">
    <Path d="M4 11h12.2l-5.6-5.6L12 4l8 8-8 8-1.4-1.4 5.6-5.6H4z" fill={colors.accent_blue} />
  </Svg>
);

/** For developers: the sample users of the chat. */
export default function UserSelectorScreen() {
  // loadDemoUsers throws when the server returns no samples, so that case arrives as a failed
  // query and not as a missing list.
  const users = useScreenQuery({ queryKey: ['demo-users'], queryFn: loadDemoUsers });
  return (
    <ScreenFrame>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.logo}>
          <ServiceLogo />
        </View>
        <Loaded isPart query={users}>
          {(found) =>
            found.map(({ id, image, name }) => (
              <View key={id} style={[styles.row, { borderBottomColor: colors.border }]}>
                <Photo alt="" source={image} style={styles.picture} />
                <Text style={styles.name}>{name}</Text>
                <RightArrow height={24} width={24} />
              </View>
            ))
          }
        </Loaded>
      </ScrollView>
      <ChatVersion />
    </ScreenFrame>
  );
}

/**
 * The picture's radius of 20 is half its side of 40, which makes it a circle. The name takes the
 * free width and so pushes the arrow to the right edge.
 */
const styles = StyleSheet.create({
  content: { paddingVertical: 32 },
  logo: { alignItems: 'center', paddingBottom: 32 },
  row: { alignItems: 'center', borderBottomWidth: 1, flexDirection: 'row', gap: 12, padding: 12 },
  picture: { borderRadius: 20, height: 40, width: 40 },
  name: { ...chatTexts.strong, flex: 1 },
});
