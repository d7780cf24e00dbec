/*
 * Handles merchants signing up. One answer reports how far the visitor's application has come,
 * together with the terms and categories the form needs, and the other files the form. Both go
 * through the merchantApplications slice under the visitor's user id, so what is filed by the
 * second shows up in the first.
 */
import { merchantApi } from '@/routes/plugins/Mch/api'
import { answer } from '../../../engine'
import { sample } from '../../../engine/samples'
import { entryTerms } from '../../../stock/goods/entryGoods'
import { outsidePage } from '../../../stock/outsidePages'
import { merchantApplications } from '../../../stock/people/merchantApplications'
import { merchantKinds } from '../../../stock/shops/merchants'
import { smsCodes } from '../../../stock/people/smsCodes'

sample('/plugins/Mch/index', {}, { title: '商户入驻' })
sample('/plugins/Mch/index', {}, { as: 'newcomer' })
sample('/plugins/Mch/agreement')
sample('/plugins/Mch/storeRecruit')
sample('/plugins/Mch/store/location')

const merchantOffice = outsidePage(
  'merchantOffice',
  '商户后台',
  '<h2>商户后台</h2><p>这里管理商品、订单和结算，演示商城不提供。</p>',
)

answer(merchantApi.storeRecruit, (_, visit) => {
  // `mch` is sent once a form exists, with the reason for a refusal beside the entered fields, and
  // `mch_account` once a shop is opened. Spreading an undefined value adds no key, so a newcomer's
  // reply has neither.
  const { step, form, refusedFor, opened } = visit.of(merchantApplications).of(visit.user.user_id)
  return {
    apply_step: step,
    settings: {
      recruit_content:
        '<img src="/static/banner/partner.svg"><h3>在商城里开一家自己的店</h3><p>商品、订单和客服由您打理，流量、收款和配送有商城帮忙。</p>',
      ...entryTerms(visit),
      upload_license_image: 1,
      dow_center_agreement:
        '<h3>商户入驻服务协议</h3><p>1. 商户对所售商品的质量和售后负责。</p><p>2. 货款在售后期结束后结算。</p>',
    },
    categorys: merchantKinds,
    ...(form && { mch: { ...form, check_remark: refusedFor } }),
    ...(opened && {
      mch_account: { mch_login_url: merchantOffice(visit), account: opened.account },
    }),
  }
})

answer(merchantApi.enterApply, (form, visit) => {
  // The code is used up before the form is filed; should `use` throw, no application is stored.
  visit.of(smsCodes).use(form.shop_mobile, form.vcode)
  visit.of(merchantApplications).apply(visit.user.user_id, form)
  visit.msg = '提交成功'
  return null
})
