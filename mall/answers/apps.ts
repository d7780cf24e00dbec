import { devApi } from '@/routes/dev/api'
import { answer, loadAnswers } from '../engine'
import { allSamples, sample } from '../engine/samples'
import { glyphFor } from '../stock/pictures/glyphs'

sample('/dev/apps')

/** What an entry is about, by words of its name: the first that fits. The last word finds its icon. */
const subjects: [subject: string, words: RegExp, icon: string][] = [
  ['吃喝与出行', /点餐|外卖|蛋糕|定制酒|电影|酒店/, 'food'],
  ['健康与服务', /诊|医|药|健康|护理|理疗|家政|洗车|课程|专辑|话费|车型/, 'health'],
  ['抽奖与红包', /抽奖|转盘|刮刮|红包|盲盒|签到|打卡|领奖/, 'lottery'],
  ['活动与促销', /拼团|团购|砍价|秒杀|预售|预约|返利|有礼|赠送|礼包|配送|裂变|PK|活动|推荐有奖/, 'gift'],
  ['云库存与报单', /云库存|云仓|置换|报单|采购/, 'inventory'],
  ['券与卡', /券|购物卡|亲友卡/, 'coupon'],
  ['门店与商户', /门店|到店|商户|商家|店铺|好店|入驻|赋码|核销/, 'store'],
  ['代理与团队', /代理|分销|合伙人|服务商|区域|股东|渠道商|团长|群组|(推广|运营|服务|补贴)中心/, 'team'],
  ['奖励与分红', /奖|分红|业绩|收益|收入|津贴|补贴|提成|日薪|排位|排单|排队|招商/, 'dividend'],
  [
    '资产与积分',
    /余额|钱包|积分|充值|提现|签约|银行卡|币|值|豆|贝|权益|种子|能量|我的酒|金章|通证|凭证/,
    'coin',
  ],
  ['更多', /./, 'all'],
]

/** Entries that are about something else than the rest of their subject. */
const ownIcons: [word: string, icon: string][] = [
  ['定制酒', 'wine'],
  ['话费', 'phone'],
  ['专辑', 'sound'],
]

const subjectOf = (name: string) => subjects.find(([, words]) => words.test(name))

/** The last folder of an entry's route mostly says what it is about, and so which icon fits; else its subject does. */
function iconOf(route: string, name: string) {
  const [, own] = ownIcons.find(([word]) => name.includes(word)) ?? []
  if (own) return `icon/${own}.svg`
  const folder = route.split('/').slice(2, -1).at(-1) ?? 'all'
  const isTelling = glyphFor([folder, 'all']) !== glyphFor(['all'])
  return `icon/${isTelling ? folder : subjectOf(name)?.[2]}.svg`
}

answer(devApi.apps, async () => {
  await loadAnswers()
  const apps = allSamples().flatMap(({ title, route, query }) =>
    title ? [{ btnText: title, imgUrl: iconOf(route, title), route, query }] : [],
  )
  return subjects.map(([subject]) => ({
    subject,
    apps: apps.filter(({ btnText }) => subjectOf(btnText)?.[0] === subject),
  }))
})
