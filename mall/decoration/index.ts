import { slice, type Visit } from '../engine'
import { formPage } from './formPage'
import { goodsDetail } from './goodsDetail'
import { homePage } from './home'
import { mealsPage } from './mealsPage'
import { planningPage } from './planningPage'
import { showcase } from './showcase'
import { userCentre } from './userCentre'

/** The mall's decorated pages by template, or by template and number; what the page editor would save replaces one. */
export const decoratedPages = slice((): Record<string, (visit: Visit) => unknown[]> => ({
  home_page: homePage,
  user_center: userCentre,
  goods_detail: goodsDetail,
  diy_page: showcase,
  'diy_page/4': formPage,
  'diy_page/5': planningPage,
  'diy_page/6': mealsPage,
}))
