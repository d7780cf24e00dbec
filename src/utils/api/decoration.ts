import { get, post } from '@/utils/server/contract'
import type { CategoryGoodsQuery, GoodsCategory, GoodsRow } from './records/goods'
import type { DiyPage, DrawProgress, WelfareFund, WelfareQuery } from './records/decoration'
import type { PageList } from './records/page'
import type { FormSetting, FormSubmission, FormUserInfo } from './records/form'

/** Decorated pages, category menus and forms. */
export const decorationEndpoints = {
  index: {
    /** `template`: "home_page", "user_center", "goods_detail", or "diy_page" with its id. */
    diyIndex: get<{ template: string; id?: number | string }, DiyPage>('v1/diy/index'),
    /** `form` is JSON text, a list with one `LiveQuery`; the answer is what `LiveReplies` has for its `identify`. */
    getComponentsData: post<{ form: string }, unknown>('v1/diy/get-components-data', {
      numbers: ['time'],
      header: { contentType: 'application/x-www-form-urlencoded' },
    }),
    getWelfareProjectData: get<WelfareQuery, WelfareFund>('v1/diy/get-welfare-project-data'),
    luckDraw: get<{ draw_id: number | string }, DrawProgress>('v1/diy/luck-draw'),
  },
  menu: {
    cateGoodsList: get<CategoryGoodsQuery, PageList<GoodsRow>>('v1/goods/goods-cate/goods-list'),
    goodsCate: get<{ cate_id: number | string }, { list: GoodsCategory[] }>('v1/goods/goods-cate/index'),
  },
  form: {
    numbers: ['agree_on'],
    setting: get<{}, FormSetting | null>('v1/form/setting'),
    submitForm: post<FormSubmission, { id: number }>('v1/form/submit'),
    userInfo: get<{}, FormUserInfo>('v1/form/user-info'),
  },
  public: {
    /** Follows the person, or no longer. */
    follow: post<{ follow_id: number }, null>('v1/user/user/follow'),
  },
}
