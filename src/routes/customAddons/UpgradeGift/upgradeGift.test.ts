import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { openApp } from '@tests/kit'
import { upgradeGiftApi } from './api'

it('offers the gift of a new level on the home page, and leads to it', async () => {
  const gift_info = { is_have: true, level: 3, level_name: '金牌会员', goods_id: 1, goods_name: '青瓷茶具' }
  answer(upgradeGiftApi.unclaimed, () => ({ gift_info }))
  const mall = new Mall()
  mall.of(mallConfig).addons = ['UpgradeGift']
  const app = await openApp('/pages/index/index', { as: 'shopper', mall })
  expect(app.text).toContain('恭喜升级为金牌会员 您有一份升级礼包待领取 青瓷茶具')
  await app.tap('去领取')
  expect([app.route, app.query?.level]).toEqual(['/plugins/pages/goods/detail', '3'])
})
