import { devApi } from '@/routes/dev/api'
import { answer, loadAnswers } from '../engine'
import { allSamples, sample } from '../engine/samples'

sample('/dev/apps')

/** What an entry is about, by words of its name: the first that fits. */
const subjects: [subject: string, words: RegExp][] = [
  ['吃喝与出行', /点餐|外卖|蛋糕|定制酒|电影|酒店/],
  ['健康与服务', /诊|医|药|健康|护理|理疗|家政|洗车|课程|专辑|话费|车型/],
  ['抽奖与红包', /抽奖|转盘|刮刮|红包|盲盒|签到|打卡|领奖/],
  ['活动与促销', /拼团|团购|砍价|秒杀|预售|预约|返利|有礼|赠送|礼包|配送|裂变|PK|活动|推荐有奖/],
  ['云库存与报单', /云库存|云仓|置换|报单|采购/],
  ['券与卡', /券|购物卡|亲友卡/],
  ['门店与商户', /门店|到店|商户|商家|店铺|好店|入驻|赋码|核销/],
  ['代理与团队', /代理|分销|合伙人|服务商|区域|股东|渠道商|团长|群组|(推广|运营|服务|补贴)中心/],
  ['奖励与分红', /奖|分红|业绩|收益|收入|津贴|补贴|提成|日薪|排位|排单|排队|招商/],
  ['资产与积分', /余额|钱包|积分|充值|提现|签约|银行卡|币|值|豆|贝|权益|种子|能量|我的酒|金章|通证|凭证/],
  ['更多', /./],
]

/** The last folder of an entry's route says what it is about, and so which icon fits. */
function iconOf(route: string) {
  const folders = route.split('/').slice(2, -1)
  return `icon/${folders.at(-1) ?? 'all'}.svg`
}

answer(devApi.apps, async () => {
  await loadAnswers()
  const apps = allSamples().flatMap(({ title, route, query }) =>
    title ? [{ btnText: title, imgUrl: iconOf(route), route, query }] : [],
  )
  const subjectOf = (name: string) => subjects.find(([, words]) => words.test(name))?.[0]
  return subjects.map(([subject]) => ({
    subject,
    apps: apps.filter(({ btnText }) => subjectOf(btnText) === subject),
  }))
})
