import sharp from 'sharp';
import { at, type Svg } from '../../../content/art/draw/svg.ts';
import { functionIcons } from '../../../content/art/icons/functions.ts';
import { piecePictures } from '../../../content/art/ui/pieces.ts';
import { SHARE_BOX, sharePicture } from '../../../content/art/ui/sharePicture.ts';
import { svgFile } from './render.ts';

export const shareJpeg = (): Promise<Buffer> =>
  sharp(svgFile(sharePicture(), SHARE_BOX, 1))
    .jpeg({ quality: 88 })
    .toBuffer();

const png = (svg: Svg): Promise<Buffer> =>
  sharp(svgFile(svg, [-50, -50, 100, 100], 2))
    .png()
    .toBuffer();

const button = (icon: Svg): Promise<Buffer> => png(piecePictures().round_sky.svg + at(0, -2, icon, 0, 0.66));

/** Draws what the host of a mini-game shows by itself, by the names that the game gives it. */
export async function hostPictures(): Promise<Record<string, Buffer>> {
  const { service, community } = functionIcons();
  const invisible = await png('');
  return {
    'image/share.jpg': await shareJpeg(),
    'image/service.png': await button(service),
    'image/gameClub.png': await button(community),
    'image/sp_null.png': invisible,
    'image/sp_null_wx.png': invisible,
  };
}
