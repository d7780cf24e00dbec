import { accountApi } from '@/modules/account/api'
import { documentApi } from '@/routes/plugins/pages/privacyPolicy/documents'
import { upgradeAgreementApi } from '@/routes/plugins3/upgradeAgreement/api'
import { userReportsApi } from '@/routes/plugins4/userReports/api'
import { mallApi } from '@/utils/api'
import { answer } from '../engine'
import { sample } from '../engine/samples'

function text(title: string, ...paragraphs: string[]) {
  return `<h3>${title}</h3>${paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join('')}`
}

const policies = {
  user_agree: text(
    '用户协议',
    '欢迎来到青禾生活馆。在注册和使用之前，请您仔细阅读本协议。',
    '一、您应当提供真实、有效的手机号码，并妥善保管账号和密码。',
    '二、商品的价格、库存和活动规则以下单时页面展示的为准。',
    '三、您可以随时在“设置”中注销账号；注销后未使用的优惠将一并失效。',
  ),
  privacy_agree: text(
    '隐私政策',
    '我们只收集提供服务所必需的信息：手机号码用于登录，收货地址用于配送，位置用于推荐附近门店。',
    '未经您的同意，我们不会向第三方提供您的个人信息。',
    '您可以在“隐私设置”中关闭相机、相册和位置权限。',
  ),
}

answer(mallApi.default.privacyPolicy, () => policies)

const membership = { id: 1, name: '会员服务协议' }
answer(accountApi.serviceAgreements, () => [membership])
answer(documentApi.serviceAgreement, () => ({
  content: text(membership.name, '会员等级按近一年的消费金额评定，每月 1 日更新。', '会员权益仅限本人使用。'),
}))
answer(documentApi.formAgreement, () => ({ content: text('表单协议', '您提交的内容仅用于处理本次申请。') }))
answer(documentApi.signingHelp, () => text('签约帮助', '请准备好身份证，并确认手机号码为本人实名号码。'))
answer(documentApi.signingAgreement, () => ({
  content: text('签约协议', '签约后，佣金将按月结算到您的账户。'),
}))
answer(documentApi.activity, () => ({
  explain: text('活动规则', '把商城分享给朋友并上传截图，审核通过一张得 20 积分，最多 200 积分。'),
}))

answer(accountApi.mallDocuments, () => ({
  usageAgreement: {
    value: text(
      '软件许可使用协议',
      '您可以在自己的设备上安装和使用本软件，但不得出租、转让或用于其他商业目的。',
    ),
  },
  certificates: {
    value: { license: '/static/certificate/business.svg', food: '/static/certificate/food.svg' },
  },
}))

answer(upgradeAgreementApi.agreement, () => ({
  content: text('升级协议', '升级为更高等级后，原有等级的优惠将由新等级的权益替代。'),
}))
answer(upgradeAgreementApi.agree, () => null)

answer(userReportsApi.types, () => ({
  list: ['虚假宣传', '商品质量', '违规内容', '骚扰信息', '侵权行为', '其他'].map((name, index) => ({
    id: index + 1,
    name,
  })),
}))
answer(userReportsApi.submit, (_, visit) => {
  visit.msg = '举报已提交，我们会尽快处理'
  return null
})

for (const type of ['user_agree', 'activity_detail'])
  sample('/plugins/pages/privacyPolicy/privacyPolicy', { type })
sample('/plugins/pages/privacyPolicy/privacyPolicy', { type: 'service_agree', id: membership.id })
for (const type of ['software_license_agreement', 'license_information'])
  sample('/plugins7/AboutUs/detail', { type })
