import { slice } from '../engine'
import type { Visit } from '../engine'
import { allApps } from './allApps'
import { goodsDetail } from './goodsDetail'
import { homePage } from './home'
import { userCentre } from './userCentre'

/** The mall's decorated pages by template; what the page editor would save replaces one. */
export const decoratedPages = slice((): Record<string, (visit: Visit) => unknown[]> => ({
  home_page: homePage,
  user_center: userCentre,
  goods_detail: goodsDetail,
  diy_page: allApps,
}))
