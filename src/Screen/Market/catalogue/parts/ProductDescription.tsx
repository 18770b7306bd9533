import RenderHtml from '@native-html/render';
import { Linking } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';
import { isWebAddress } from '../../../../utils/isWebAddress';
import { windowWidth } from '../../../../utils/window';

const { semiBold, regular } = FontPicker.Inter;

const title = { fontSize: 16, fontWeight: 'normal', marginBottom: 4, marginTop: 12 } as const;

const looks = {
  a: { color: Colors.blue_5, textDecorationLine: 'none' },
  h3: { ...title, fontFamily: semiBold },
  h5: { ...title, fontFamily: regular },
  p: { fontSize: 15, lineHeight: 22, marginVertical: 4 },
} as const;

const base = { color: Colors.gray_700, fontFamily: regular };
const fonts = Object.values(FontPicker.Inter);

const renderers = {
  a: {
    onPress: (_: unknown, address: string) => {
      if (isWebAddress(address)) void Linking.openURL(address).catch(() => {});
    },
  },
};

/** The text that the shop has written in HTML. */
export const ProductDescription = ({ html }: { html: string }) => (
  <RenderHtml
    source={{ html }}
    contentWidth={windowWidth - 32}
    baseStyle={base}
    systemFonts={fonts}
    tagsStyles={looks}
    renderersProps={renderers}
  />
);
