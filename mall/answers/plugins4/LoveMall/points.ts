/*
 * Serves the pet mall's point accounts: balances, the ledger, the exchange pool and the rule
 * texts. Balances come from petEquity and ledger entries from petPoints, where a pool exchange
 * writes one debit and one credit. Each exchange is also kept per user in poolExchanges, which the
 * transaction list merges with the packages bought. The pool page and the exchange read the same
 * terms, so what is shown is what is charged.
 */
import { loveMallApiMap, PoolExchange, type PetTransaction } from '@/routes/plugins4/LoveMall/api'
import { exchanged, worthOf } from '@/routes/plugins4/LoveMall/poolRates'
import { pointKinds } from '@/routes/plugins4/LoveMall/texts'
import { answer, refuse, slice } from '../../../engine'
import { dayMs, priceText, readCents, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { petAccount, petEquity, petPointNames, petPoints } from '../../../stock/money/petPoints'
import { petPackages, PetPayment } from '../../../stock/orders/petPackages'

const folder = '/plugins4/LoveMall'
sample(`${folder}/propertys`, { type: 2 })
sample(`${folder}/propertys`, { type: 4 })
sample(`${folder}/propertys`, { type: 6 })
sample(`${folder}/pool`)
sample(`${folder}/rights`)
sample(`${folder}/my-transaction`)
sample(`${folder}/richtext`)
sample(`${folder}/richtext`, { type: 'grade' })

answer(loveMallApiMap.chageText, () =>
  pointKinds.map(({ type, text }) => ({ config_name: text, config_value: petPointNames[type] })),
)

answer(loveMallApiMap.digitalEquityNum, (_, visit) => ({ userEquity: petEquity(visit) }))

answer(loveMallApiMap.digitalEquityList, (query, visit) => {
  const { type, page, page_size: limit } = query
  const from = Number(query.start_at) || 0
  // The last day counts whole.
  const until = query.end_at ? query.end_at + dayMs : Infinity
  // Zero stands for both directions, 1 for points received and any other number for points spent.
  const direction = Number(query.collection_type) || 0
  // Each kind has its own account, so the entries are tagged with their kind before they are
  // merged. Without a type, every kind is included.
  const rows = pointKinds
    .filter((kind) => !type || kind.type === type)
    .flatMap((kind) =>
      visit
        .of(petPoints)
        .entries(visit.user.user_id, petAccount(kind.type))
        .map((entry) => ({ ...entry, type: kind.type })),
    )
    .filter(({ time, amount }) => {
      // The comparison with zero binds first. For direction 2 and an amount of -500 both sides are
      // false, so they agree and the entry is kept.
      const isWanted = !direction || (direction === 1) === amount > 0
      // The end is exclusive: an entry made at the very first moment of the following day is left
      // out.
      return isWanted && time >= from && time < until
    })
    .sort((one, other) => other.time - one.time)
  // The sign moves into collection_type and the number is shown without it, so -250 becomes type 2
  // with 250. Times go out in whole seconds here, not as text.
  const shown = rows.map(({ time, amount, reason, ...entry }) => ({
    type: entry.type,
    description: reason,
    created_at: Math.floor(time / 1000),
    collection_type: amount > 0 ? 1 : 2,
    collection_num: priceText(Math.abs(amount)),
  }))
  // The count covers every row that passed the filters, not just the page returned.
  return { list: { count: shown.length, list: paged(shown, { page, limit }).list } }
})

// --- the pool ---

const poolTerms = {
  rate_name: '兑换比例',
  exchangeProportion: '0.5',
  ecological_points_exchange_securities_handling_fee: { config_value: '3' },
  exchange_green_points_handling_fee: { config_value: 5 },
}

answer(loveMallApiMap.poolInfo, (_, visit) => {
  const { ecological_points, tong_securities, green_points_mount } = petEquity(visit)
  return {
    ...poolTerms,
    green_point_all_num: { config_value: '1286400.00' },
    tong_securities_all_num: { config_value: '642300.50' },
    userInfo: { ecological_points, tong_securities, green_points_mount },
  }
})

/** What people have exchanged there. */
const poolExchanges = slice(() => new Map<number, PetTransaction[]>())

answer(loveMallApiMap.poolExchange, ({ type, num }, visit) => {
  const exchange = type === PoolExchange.toGreen ? PoolExchange.toGreen : PoolExchange.toSecurities
  // The pair names the account to take from and the one to add to: 4 to 1 for green points,
  // otherwise 2 to 4.
  const [from, to] = exchange === PoolExchange.toGreen ? ([4, 1] as const) : ([2, 4] as const)
  const given = readCents(num)
  const received = readCents(exchanged(exchange, num, poolTerms))
  // Written as a negation so that NaN is refused as well, since comparing it gives false. An
  // amount so small that nothing is left after rounding is refused too.
  if (!(given > 0 && received > 0)) refuse('请输入正确的兑换数量')
  const { user_id: userId } = visit.user
  const points = visit.of(petPoints)
  // The debit goes first: if it throws, nothing has been credited and no exchange is recorded.
  points.debit(userId, petAccount(from), given, '闪兑')
  points.credit(userId, petAccount(to), received, '闪兑')
  // The handling fee is the difference between the worth and what arrived: a worth of 5000 with
  // 4850 received gives 150.
  const made: PetTransaction = {
    id: visit.mall.nextId(),
    title: '闪兑',
    created_at: timeText(visit.now),
    give_type: from,
    give_num: priceText(given),
    get_type: to,
    get_num: priceText(received),
    handling_fee: priceText(readCents(worthOf(exchange, num, poolTerms)) - received),
  }
  const exchanges = visit.of(poolExchanges)
  exchanges.set(userId, [made, ...(exchanges.get(userId) ?? [])])
  visit.msg = '兑换成功'
  return null
})

answer(loveMallApiMap.myTransaction, (page, visit) => {
  // Gifts are left out, as nothing was given for them.
  const packages = visit
    .of(petPackages)
    .of(visit)
    .filter(({ payType }) => payType !== PetPayment.gift)
    .map(({ id, goods, num, time, payType, paid }) => ({
      id,
      order_id: id,
      title: `兑换${goods.name}×${num}`,
      created_at: timeText(time),
      give_type: payType,
      give_num: priceText(paid),
    }))
  const rows = [...(visit.of(poolExchanges).get(visit.user.user_id) ?? []), ...packages]
  // Dates are text by now, so this order relies on timeText putting the larger units first at a
  // fixed width. The array is a fresh one, so the stored exchanges keep their order.
  rows.sort((one, other) => other.created_at.localeCompare(one.created_at))
  return { list: paged(rows, page).list }
})

/**
 * The keys are the values of type that the rules call accepts; each line is numbered from 1 when
 * it is sent.
 */
const ruleTexts = {
  pool: [
    '流通池显示全网流通的绿色积分与通证，以及两者的兑换比例。',
    '生态积分可闪兑为通证，通证可闪兑为绿色积分，手续费从所得中扣除。',
    '闪兑即时到账，完成后不可撤销。',
  ],
  grade: [
    '持有生态包即可获得活跃度，个人与团队的活跃度决定等级。',
    '小区活跃度为除最大一支外其余团队的活跃度之和。',
  ],
}
answer(loveMallApiMap.rules, ({ type }) => ({
  content: ruleTexts[type].map((text, index) => `<p>${index + 1}. ${text}</p>`).join(''),
}))
