import { recruitApi, storeApplicationApi } from '@/routes/plugins2/Store/recruitApi'
import { addonCalls } from '@/utils/api/addons'
import { answer } from '../../../engine'
import { sample } from '../../../engine/samples'
import { entryTerms } from '../../../stock/goods/entryGoods'
import { smsCodes } from '../../../stock/people/smsCodes'
import { storeApplications } from '../../../stock/people/storeApplications'

sample('/plugins2/Store/index', {}, { title: '商家入驻' })
sample('/plugins2/Store/index', {}, { as: 'newcomer' })
sample('/plugins2/Store/agreement')
sample('/plugins2/Store/storeRecruit')

answer(addonCalls.Store.storeRecruit, (_, visit) => {
  const { step, form, refusedFor, opened } = visit.of(storeApplications).of(visit.user.user_id)
  return {
    apply_step: step,
    settings: {
      recruit_content:
        '<img src="/static/banner/tea.svg"><h3>把店开进商城</h3><p>线上下单，到店自提；扫码买单，当天到账。商城为每家门店提供主页、优惠券和收银台。</p>',
      ...entryTerms(visit),
      dow_center_agreement:
        '<h3>门店入驻服务协议</h3><p>1. 门店对所售商品的质量和售后负责。</p><p>2. 平台按约定比例分账，货款在售后期结束后结算。</p><p>3. 门店信息发生变化时，请及时更新。</p>',
    },
    max_platform_ratio: 10,
    reduce_profit_config: { is_enable: 1 },
    ...(form && { store: { ...form, check_remark: refusedFor } }),
    ...(opened && {
      store_account: {
        store_login_url: `${visit.webAddress}/plugins2/Store/admin/login`,
        account: opened.account,
      },
    }),
  }
})

answer(storeApplicationApi.enterApply, (form, visit) => {
  visit.of(smsCodes).use(form.shop_mobile, form.vcode)
  visit.of(storeApplications).apply(visit.user.user_id, form)
  visit.msg = '提交成功'
  return null
})

answer(recruitApi.bindRelation, (_, visit) => {
  visit.msg = '绑定成功'
  return null
})
