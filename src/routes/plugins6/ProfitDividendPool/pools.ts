import type { PoolBalance, PoolBalances, PoolKey, PoolTile } from './api'

const folder = '/plugins6/ProfitDividendPool'

/** In the order in which they are shown. */
export const pools: Record<PoolKey, Omit<PoolTile, 'val'>> = {
  company: {
    name: '推广补贴',
    logo: 'addons/ProfitDividendPool/0.png',
    color: '#DF3434',
    backgroundColor: '#FFF9F9',
    url: `${folder}/companyShareholderPool`,
  },
  share: {
    name: '酒仓让利总经销',
    logo: 'addons/ProfitDividendPool/3.png',
    color: '#04929B',
    backgroundColor: '#F1FEFF',
    url: `${folder}/sharedShareholderPool`,
  },
  people: {
    name: '酒仓让利广告商',
    logo: 'addons/ProfitDividendPool/2.png',
    color: '#156222',
    backgroundColor: '#EEFFF1',
    url: `${folder}/directPushNumberPool`,
  },
  performance: {
    name: '酒仓让利代理商',
    logo: 'addons/ProfitDividendPool/1.png',
    color: '#0A73EE',
    backgroundColor: '#E3F0FF',
    url: `${folder}/directPushPerformancePool`,
  },
  consumer: {
    name: '酒仓让利消费者',
    logo: 'addons/ProfitDividendPool/4.png',
    color: '#582190',
    backgroundColor: '#FCF9FF',
    url: `${folder}/personalConsumptionPool`,
  },
}

export type ShownPool = PoolTile & Pick<PoolBalance, 'id' | 'total'>

/** The pools that the mall lists for a member; what it says of one replaces what the app knows. */
export function poolsOf(balances: PoolBalances): ShownPool[] {
  return (Object.keys(pools) as PoolKey[]).flatMap((key) => {
    const balance = balances[key]
    return balance ? [{ ...pools[key], val: 0, ...balance }] : []
  })
}
