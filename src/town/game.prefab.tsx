import { Joystick } from '../battle/hud/Joystick.tsx';
import { Camera, prefab } from '../engine/index.ts';
import { CptFont } from '../screens/language/CptFont.ts';

/** By slot: titles, sentences, numbers, icons. Chinese fonts hold the letters of the English ones. */
const ENGLISH = ['load:font/title', 'load:font/text', 'load:font/title', 'load:font/title'];
const SIMPLIFIED = ['font/simplified_title', 'font/simplified_text', 'load:font/title', 'font/simplified_title'];
const TRADITIONAL = ['font/chinese_title', 'font/chinese_text', 'load:font/title', 'font/chinese_title'];

/** The scene in which the game is played; "game" is the world that the camera shows. */
export default prefab('game', 'scene/game', () => (
  <node name="game">
    <CptFont m_arrFontEnUs={ENGLISH} m_arrFontZhCn={SIMPLIFIED} m_arrFontZhHk={TRADITIONAL} />
    <node name="game">
      <node name="camera">
        <Camera />
      </node>
    </node>
    <Joystick />
  </node>
));
