import { cutDecimals, exactDivide, exactMultiply, exactSubtract } from '@/utils/values/exact'
import { PoolExchange, type PoolInfo } from './api'

/** In per cent; nothing where the mall names none. */
export const feeOf = (exchange: PoolExchange, pool: PoolInfo) =>
  exchange === PoolExchange.toSecurities
    ? pool.ecological_points_exchange_securities_handling_fee?.config_value
    : pool.exchange_green_points_handling_fee?.config_value

/** What an amount is worth in the other points, before the fee. */
export function worthOf(exchange: PoolExchange, amount: string, { exchangeProportion }: PoolInfo) {
  const rate = Number(exchangeProportion)
  if (!(Number(amount) > 0 && rate > 0)) return 0
  return exchange === PoolExchange.toSecurities ? exactMultiply(amount, rate) : exactDivide(amount, rate)
}

/** What is left of that after the fee; nothing while no amount is typed. */
export function exchanged(exchange: PoolExchange, amount: string, pool: PoolInfo) {
  const worth = worthOf(exchange, amount, pool)
  const left = exactSubtract(100, feeOf(exchange, pool) ?? 0)
  return worth ? cutDecimals(exactDivide(exactMultiply(worth, left), 100)).toFixed(2) : ''
}
