import { CCD } from '../../src/base/define/CCD.ts';
import { GD } from '../../src/base/define/GD.ts';
import { table } from './kit/table.ts';

const { View } = GD;

/**
 * Without ads on its screens, and with a banner where nobody fights or decides anything. The platform's own buttons to
 * its game club and to customer service show over the map, where no screen covers them.
 */
export default table('DbViewAdMode', (row) => {
  row({ id: 0 });
  row({
    id: 1,
    [View.SceneStage]: CCD.Ad.Club + CCD.Ad.Service,
    [View.ViewSetting]: CCD.Ad.Banner,
    [View.ViewMail]: CCD.Ad.Banner,
  });
});
