import { expect, it } from 'vitest'
import { scoreShopApi } from '@/editions/scoreGame/shopApi'
import { businessCardApi } from '@/editions/businessCards/api'
import { walletApi } from '@/routes/plugins/pages/assets/api'
import { corvelloApi } from '@/routes/customAddons2/Corvello/api'
import { secondaryCardApi } from '@/routes/customAddons/SecondaryCard/api'
import { cardRightsApi } from '@/routes/customAddons2/CardRights/api'
import { consumptionFissionApi } from '@/routes/customAddons3/ConsumptionFission/api'
import { invitationBonusApi } from '@/routes/customAddons3/InvitationBonus/api'
import { starGroupApi } from '@/routes/customAddons3/StarGroup/api'
import { courseApi } from '@/routes/plugins/course/api'
import { merchantApi } from '@/routes/plugins/Mch/api'
import { promotionApi } from '@/routes/plugins/public/promotion/api'
import { scaleApi } from '@/routes/plugins3/BodyFatScale/api'
import { mallApi } from '@/utils/api'
import { localShopApi } from '@/utils/api/localShops'
import type { AnyEndpoint } from '@/utils/server/contract'
import { Mall } from '@mall/index'
import { openApp } from './kit'

type Visitor = Parameters<typeof openApp>[1]
const shopper = { as: 'shopper' } as const
const promoter = { as: 'promoter' } as const

const cards = '/customAddons2/CardRights/MerchantList'
const pages: [route: string, visitor: Visitor, sideCall: AnyEndpoint, stays: string | RegExp][] = [
  ['/customAddons/SecondaryCard/myCardDetail?id=1', shopper, secondaryCardApi.stores, '立即预约'],
  [
    '/customAddons/ScoreGame/physicalStore/storeDetails?shop_id=2',
    shopper,
    scoreShopApi.projects,
    '立即咨询',
  ],
  [
    '/customAddons3/InvitationBonus/rewardAssets',
    promoter,
    invitationBonusApi.getUserInfo,
    /服务中心编号：? ?\w/,
  ],
  [
    '/customAddons3/ConsumptionFission/toApply',
    promoter,
    consumptionFissionApi.getIdentityList,
    '凭证照片不清晰',
  ],
  ['/customAddons3/StarGroup/activityCenter', shopper, starGroupApi.rules, '立即购买'],
  ['/customDesigns/Pelindor/goodsDetail?goods_id=3&store_id=301', shopper, localShopApi.detail, '立即购买'],
  ['/plugins/Mch/store/storeDetail?goods_id=38', shopper, merchantApi.storeDetail, '立即购买'],
  ['/plugins/public/promotion/index', promoter, promotionApi.cashDetail, '今日新增'],
  ['/plugins3/BodyFatScale/report/detail?id=1', shopper, scaleApi.head, '体脂率'],
  [`${cards}/cardDetail?id=1&merchantId=1&isQrCode=1`, shopper, cardRightsApi.getMerchantInfo, '立即购买'],
  [
    `${cards}/serviceDetail?id=1&merchantId=1&isQrCode=1`,
    shopper,
    cardRightsApi.getPersonalSubCardList,
    /主卡 (?!请选择)/,
  ],
  ['/plugins/pages/diy_page/detail?id=3', shopper, mallApi.index.luckDraw, '目标销售件数 --'],
  ['/plugins2/Card/my', shopper, businessCardApi.statistics, /-- 访问量|访问量 --/],
  ['/plugins/course/details?courseId=1', shopper, courseApi.chapters, '立即购买'],
]

it.each(pages)('%s stands without what is beside it', async (route, visitor, sideCall, stays) => {
  const refusing = new Mall()
  refusing.refuseNext(sideCall, '系统繁忙', { times: 2 })
  const losing = new Mall()
  losing.loseReply(sideCall)
  for (const mall of [refusing, losing]) {
    const app = await openApp(route, { ...visitor, mall })
    expect(app.text).toMatch(stays)
  }
})

it.each([
  ['/plugins/pages/assets/balance/index', walletApi.detail, '提现'],
  ['/customAddons2/Corvello/consumerCoupon/index', corvelloApi.account, '立即提现'],
  ['/plugins2/Card/my', businessCardApi.statistics, '创建名片'],
] as const)(
  '%s leaves closed what the mall may forbid until it has answered',
  async (route, call, button) => {
    const mall = new Mall()
    mall.refuseNext(call, '系统繁忙', { times: 2 })
    const app = await openApp(route, { ...shopper, mall })
    await app.tap(button)
    expect(app.route).toBe(route)
    expect(app.text).toContain('系统繁忙')
  },
)
