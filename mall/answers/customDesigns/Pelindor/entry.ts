/*
 * Takes a member's application to open a shop and reports how it stands. apply and state meet in
 * the applications kept by user_id. state turns such a record into one of three replies: an empty
 * object, an approved shop with its login, or the form with its check status.
 */
import { CheckStatus, shopEntryApi, type ShopApplyForm } from '@/routes/customDesigns/Pelindor/applicationApi'
import { ApplyStep } from '@/utils/api/records/recruitment'
import { answer } from '../../../engine'
import { sample } from '../../../engine/samples'
import { answeredApplications } from '../../../stock/people/applications'
import { demoPeople } from '../../../stock/people/people'

const folder = '/customDesigns/Pelindor'
sample(`${folder}/shopEnter`)
sample(`${folder}/agreement`)
sample(`${folder}/shopApply`)
sample(`${folder}/shopApply`, {}, { as: 'newcomer' })
sample(`${folder}/shopApply`, {}, { as: 'promoter' })

answer(shopEntryApi.agreement, () => ({
  recruit_title: '小店入驻协议',
  recruit_content: [
    '<h3>把街坊生意搬到线上</h3>',
    '<p>提交资料并通过审核后，您的小店会出现在附近居民的首页，顾客可以到店自提或由您送货上门。</p>',
    '<h3>入驻条件</h3>',
    '<p>1. 持有效营业执照，经营范围与所售商品一致。</p>',
    '<p>2. 有固定的经营场所，并如实标注地图位置。</p>',
    '<h3>费用与结算</h3>',
    '<p>平台不收取入驻费。每笔订单确认收货后，货款扣除养老金奖励后结算到小店账户。</p>',
  ].join(''),
}))

/**
 * The mobile is taken from demoPeople, so it stays equal to the promoter's.
 */
const earlier: ShopApplyForm = {
  id: 1,
  store_name: '启航便利店',
  shop_owner: '周启航',
  shop_mobile: demoPeople.promoter.mobile,
  province_id: '10000',
  province: '浙江省',
  city_id: '10100',
  city: '杭州市',
  district_id: '10101',
  district: '西湖区',
  address: '文二路218号',
  latitude: '30.2861',
  longitude: '120.1302',
  store_desc: '开了十二年的街坊小店，早六点到晚十点营业。',
  logo_img: '/static/store/启航便利店.svg',
  license_img: '/static/certificate/business.svg',
  store_background: '',
}

/** Who wants to open a shop. */
const applications = answeredApplications(earlier, '营业执照照片不清晰')

answer(shopEntryApi.state, (_, visit) => {
  const { step, form, refusedFor, opened } = visit.of(applications).of(visit.user.user_id)
  // No application is an empty object, not null, so a reader can look for store in it directly.
  if (step === ApplyStep.none) return {}
  // Tested before any refusal. An opened shop gets its account and login page, and the form is no
  // longer sent.
  if (opened)
    return {
      store: { check_status: CheckStatus.approved },
      store_account: { store_login_url: `${visit.webAddress}/shop-admin`, account: opened.account },
    }
  // refusedFor decides the status and is also the remark shown: with a reason the application is
  // refused, without one it is waiting. Both fields follow the form, so they win over fields of
  // the same name in it.
  return {
    store: {
      ...form,
      check_status: refusedFor ? CheckStatus.refused : CheckStatus.waiting,
      check_remark: refusedFor,
    },
  }
})
answer(shopEntryApi.apply, (form, visit) => {
  visit.of(applications).apply(visit.user.user_id, form)
  visit.msg = '提交成功'
  return null
})
