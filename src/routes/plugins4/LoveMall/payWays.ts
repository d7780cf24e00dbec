import type { PayWay } from './trades'

/** As the form asks for them. */
export interface TypedWays {
  name: string
  wechat: string
  zhifubao: string
  card: string
  bank: string
}

export const typedWays = (ways: readonly PayWay[] = []): TypedWays => {
  const accountOf = (type: PayWay['type']) => ways.find((way) => way.type === type)?.account ?? ''
  return {
    name: ways[0]?.name ?? '',
    wechat: accountOf('wechat'),
    zhifubao: accountOf('zhifubao'),
    card: accountOf('card'),
    bank: ways.find(({ bank }) => bank)?.bank ?? '',
  }
}

/** Those that were filled in. */
export function payWaysOf({ name, bank, ...accounts }: TypedWays): PayWay[] {
  return (['wechat', 'zhifubao', 'card'] as const)
    .map((type) => ({
      type,
      name: name.trim(),
      account: accounts[type].trim(),
      ...(type === 'card' && { bank: bank.trim() }),
    }))
    .filter(({ account }) => account)
}
