import { type ComponentClass, handler, type NodeProps } from '../../engine/index.ts';
import { AdMark } from '../../screens/ads/AdMark.tsx';
import { Action, Panel, Row, SafeArea } from '../../screens/kit/index.ts';
import type { CampOffer } from './CampOffer.ts';

export const OfferPanel = ({ of, title, children }: NodeProps & { of: ComponentClass<CampOffer>; title: string }) => (
  <SafeArea>
    <Panel title={title} position="middle">
      {children}
      <Row>
        <Action name="btn_back" text="lb_cancel" colour="sky" width={302} tap={handler(of, 'onClickBack')} />
        <Action name="btn_active" text="btn_active" width={302} tap={handler(of, 'onClickAd')}>
          <AdMark x={136} />
        </Action>
      </Row>
    </Panel>
  </SafeArea>
);
