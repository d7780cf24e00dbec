import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import type { GroupBuyEdition } from './api'

export function defineGroupBuyHome({ api, block }: GroupBuyEdition) {
  return defineDecoratedHome({
    title: '拼团',
    load: () => api.index(),
    blocks: { 'carousel-img': { height: 420 }, 'button-group': {}, [block]: {} },
    isLeveled: true,
    buttons: [{ name: '我的拼团', opens: './orderList' }],
  })
}
