import { useEffect } from 'react';
import { ScreenFrame } from '../../Components/ScreenFrame';
import { replace } from '../../navigation/navigationService';

export default function SplashScreen() {
  useEffect(() => {
    const timer = setTimeout(() => replace('AppStack'), 1000);
    return () => clearTimeout(timer);
  }, []);
  return <ScreenFrame>{null}</ScreenFrame>;
}
