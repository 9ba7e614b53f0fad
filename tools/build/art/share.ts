import sharp from 'sharp';
import { SHARE_BOX, sharePicture } from '../../../content/art/ui/sharePicture.ts';
import { svgFile } from './render.ts';

export const shareJpeg = (): Promise<Buffer> =>
  sharp(svgFile(sharePicture(), SHARE_BOX, 1))
    .jpeg({ quality: 88 })
    .toBuffer();
