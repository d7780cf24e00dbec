import { get, post } from '../contract'

/** Decorated pages, category menus and forms. */
export const decorationEndpoints = {
  index: {
    diyIndex: get('v1/diy/index'),
    getComponentsData: post('v1/diy/get-components-data'),
    getWelfareProjectData: get('v1/diy/get-welfare-project-data'),
    luckDraw: get('v1/diy/luck-draw'),
  },
  menu: {
    cateGoodsList: get('v1/goods/goods-cate/goods-list'),
    goodsCate: get('v1/goods/goods-cate/index'),
  },
  form: {
    setting: get('v1/form/setting'),
    submitForm: post('v1/form/submit'),
    userInfo: get('v1/form/user-info'),
  },
  public: {
    follow: post('v1/user/user/follow'),
  },
}
