/*
 * Default screen that draws a frame with nothing in it.
 */
import { ScreenFrame } from '../../Components/ScreenFrame';

export default function LoginScreen() {
  return <ScreenFrame>{null}</ScreenFrame>;
}
