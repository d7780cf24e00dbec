import type { LevelRights } from '@/modules/distribution/levelRights'
import type { Visit } from '../../engine'
import { profileOf } from './people'

const distributors = { 普通分销商: 4, 高级分销商: 6, 资深分销商: 8 }

/** The levels of each programme by its key, from the lowest, with what they earn by an order, in per cent: the last is what its lists pay. */
const programmeLevels: Record<string, Record<string, number>> = {
  distribution: distributors,
  // Its centre tells the account of the ordinary distribution, and so that level.
  premiumDistribution: distributors,
  CircleDistribution: { 圈友: 4, 圈主: 8 },
  servebonus: { 一星服务商: 1, 二星服务商: 2, 三星服务商: 3 },
  boss: { 银牌股东: 5, 金牌股东: 10 },
  agent: { 区县代理: 5, 城市代理: 8 },
  AgentBase: { 初级代理: 4, 高级代理: 8 },
  AgentDividend: { 分红代理: 4, 高级分红代理: 8 },
  AgentBonus: { 代理: 4, 总代理: 8 },
  SpecialtyStore: { 专卖店: 2, 旗舰专卖店: 4 },
  BossBonus: { 分红股东: 3, 高级分红股东: 5 },
  BossWeightBonus: { 加权股东: 2, 高级加权股东: 4 },
  WeightPerformance: { 业绩会员: 2, 业绩总监: 3 },
  AmbrelDoubleCopy: { 复制会员: 2, 团队领袖: 3 },
  DoubleCopy: { 双倍会员: 3, 双倍领袖: 5 },
  ThreeCopy: { 三复制会员: 3, 三复制代理: 6 },
  Gravenel: { 合伙人: 2, 高级合伙人: 4 },
}

/** Everybody in a programme has reached its highest level. */
export const levelIn = (programme: string) => Object.keys(programmeLevels[programme] ?? {}).at(-1)

export function rightsIn(programme: string, { user }: Visit): LevelRights {
  return {
    info: { ...profileOf(user), level_name: levelIn(programme) },
    list: Object.entries(programmeLevels[programme] ?? {}).map(([name, percent]) => ({
      name,
      explain: `好友下单，得商品金额 ${percent}% 的收益\n售后期结束后自动结算，可随时提现`,
    })),
  }
}
