/*
 * Answers the calls of the region managers' pages, from the application through income and board
 * figures to helpers' accounts, contribution and payouts. What a visitor sees mostly depends on
 * the first agency found for their user id, and the income figures are sums over the orders that
 * ordersOf returns for them. Sub-accounts and contribution are kept as slices with seeded entries,
 * which the save, delete and transfer calls then change. A refusal ends a call at once, so checks
 * stand ahead of the changes they guard.
 */
import { areaManagementApi, IncomeState } from '@/routes/plugins1/AreaManagement/api'
import { managerLevels } from '@/routes/plugins1/AreaManagement/managerLevels'
import { AgentLevel } from '@/utils/api/records/regionAgent'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, dayText, priceText, readCents, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { bankCards } from '../../stock/money/bankCards'
import { checkPayPassword, passwordRule } from '../../stock/money/payPassword'
import { demoPeople, people } from '../../stock/people/people'
import { receiverOf } from '../../stock/people/callers'
import { addressOf, levelNames, regionAgents } from '../../stock/people/regionAgents'
import { regions, townsOf } from '../../stock/regions'
import { sideWallet } from '../../stock/money/sideAccounts'
import { sumOf } from '../../stock/people/teamOrders'
import { accountLog } from '../assets'
import {
  communities,
  regionOrdersOf,
  regionsBelow,
  regionShare,
  standingOf,
  subAgents,
  withAgents,
} from '../regionAgents'
import { setting, withdraw, withdrawalLog } from '../withdrawals'

const folder = '/plugins1/AreaManagement'
sample(`${folder}/index`, {}, { as: 'promoter', title: '区域管理' })
sample(`${folder}/index`)
sample(`${folder}/apply`, { level: 3 }, { as: 'newcomer' })
sample(`${folder}/my-area`, {}, { as: 'newcomer' })
sample(`${folder}/audit-list`)
// These pages open as the promoter because the sub-account and most of the contribution seeded
// below belong to that person, and because calls such as the board refuse anyone without a region.
for (const page of [
  'my-area',
  'my-agent',
  'audit-list',
  'my_board',
  'success',
  'financial_list',
  'board/user_distribution',
  'board/merchant_distribution',
  'board/income_situation',
  'board/data_statistics',
  'bypass_account/bypass_account_list',
  'bypass_account/bypass_account_create',
  'contribution/contribution_transmit',
  'contribution/contribution_transmit_log',
  'withdraw/edit',
  'withdraw/withdraw_log',
  'withdraw/bank/add_card',
]) {
  sample(`${folder}/${page}`, {}, { as: 'promoter' })
}

const managersOf = (visit: Visit) => visit.of(regionAgents).managers
/**
 * Only the first agency counts: a user with several is treated as managing that one, and a user
 * with none gets undefined.
 */
const regionOf = (visit: Visit) => managersOf(visit).agenciesOf(visit.user.user_id)[0]
/**
 * For answers that make no sense without a region. Calls that also serve people who have none use
 * regionOf and handle undefined themselves.
 */
const ownRegion = (visit: Visit) => regionOf(visit) ?? refuse('您还不是区域管理者')
const ordersOf = (visit: Visit) => regionOrdersOf(managersOf(visit), visit)

answer(areaManagementApi.isAreaAgent, (_, visit) => standingOf(managersOf(visit), visit))
answer(areaManagementApi.center, (_, visit) => {
  const orders = ordersOf(visit)
  // The four prices differ only in the orders they let through. Settled and unsettled orders split
  // the same list in two, so total_price leaves out what frozen_price holds, while total_income
  // takes both. yesterday_price takes the orders of the last day, counted back from visit.now.
  const earned = (counts: (order: (typeof orders)[number]) => boolean) =>
    priceText(sumOf(orders.filter(counts), regionShare))
  return {
    level_map: levelNames,
    frozen_price: earned(({ isSettled }) => !isSettled),
    total_price: earned(({ isSettled }) => isSettled),
    yesterday_price: earned(({ at }) => at > visit.now - dayMs),
    total_income: earned(() => true),
  }
})
answer(areaManagementApi.logList, ({ status, ...page }, visit) => {
  // Type and status depend on the position in the full list, so they are set before filtering and
  // paging; otherwise a row would change with the page asked for. Index 8 gives 8 % 3 = 2, an
  // order, and 8 % 9 = 8, invalid even if it was settled; index 9 is a store row.
  const incomes = ordersOf(visit).map((order, index) => ({
    avatar_url: order.buyer.avatar_url,
    nickname: order.buyer.nickname,
    user_id: order.buyer.id,
    order_no: order.no,
    capital_type: index % 3 ? 'order' : 'store',
    change_type: 'add',
    change_num: priceText(regionShare(order)),
    // Now and then an order was given back.
    status:
      index % 9 === 8 ? IncomeState.invalid : order.isSettled ? IncomeState.settled : IncomeState.waiting,
    created_at: order.seconds,
  }))
  // A missing status lets all incomes through; otherwise the filter runs before paging, so that
  // pages are cut from the matching rows.
  return {
    ...paged(
      incomes.filter((income) => status === undefined || income.status === status),
      page,
    ),
    capital_type_map: { order: '区域订单收益', store: '区域商家收益' },
  }
})

answer(areaManagementApi.apply, (form, visit) => {
  managersOf(visit).apply(visit.user, form)
  return null
})
// Without a region, Number(undefined) gives NaN, which the || turns into undefined, so the reply
// has no level rather than NaN.
answer(areaManagementApi.region, (_, visit) => {
  const { avatar_url, nickname } = visit.user
  return {
    avatar_url,
    nickname,
    level: Number(regionOf(visit)?.form.level) || undefined,
    level_map: levelNames,
    level_counts: managerLevels.map(({ level }) => ({
      level,
      counts: managersOf(visit).ofLevel(level).length,
    })),
  }
})
answer(areaManagementApi.regionList, ({ parent_id }, visit) => {
  const id = Number(parent_id)
  const managers = managersOf(visit)
  // The level decides what lies below the id. A district lists its towns; an id that regions does
  // not know is taken for a town and lists its communities; id 0 and the levels above a district
  // go to regionsBelow.
  const level = regions.find((region) => region.id === id)?.level
  if (level === AgentLevel.district) return withAgents(managers, AgentLevel.town, townsOf(id))
  if (id && !level) return withAgents(managers, AgentLevel.community, communities(id))
  return regionsBelow(managers, id)
})
answer(areaManagementApi.childrenList, (query, visit) =>
  subAgents(managersOf(visit), managerLevels, query, visit),
)
answer(areaManagementApi.account, (_, visit) => {
  const managers = managersOf(visit)
  // The address comes from the first application, so an applicant who holds no agency still sees
  // it, while introduction stays empty and level undefined.
  const [latest] = managers.applicationsOf(visit.user.user_id)
  const region = regionOf(visit)
  const { avatar_url, nickname, mobile } = visit.user
  return {
    avatar_url,
    nickname,
    mobile,
    detailed_address: latest && addressOf(latest),
    introduction: region ? `负责${addressOf(region)}的商家与会员服务` : '',
    level: Number(region?.form.level) || undefined,
  }
})
// The 'income' account is the one whose holding the board shows as total_balance and which the
// payout calls below name too.
answer(areaManagementApi.funds, (page, visit) => paged(accountLog('income', visit), page))

// --- the board ---
const townsIn = (visit: Visit) => townsOf(Number(ownRegion(visit).form.district_id))

answer(areaManagementApi.board, (_, visit) => {
  // Called for its refusal alone: a visitor without a region is turned away before any figure is
  // worked out.
  ownRegion(visit)
  // Each town counts for 4 new users a month, the same 4 that distribution gives in each row, so 5
  // towns make 20 here and in the sum of those rows. Change both together.
  const towns = townsIn(visit).length
  return {
    settle_date: dayText(visit.now - dayMs),
    user_total_yesterday: 6,
    store_total_yesterday: 1,
    store_order_yesterday: ordersOf(visit).filter(({ at }) => at > visit.now - dayMs).length,
    total_balance: priceText(visit.of(sideWallet).holds(visit.user.user_id, 'income')),
    total_contribution: priceText(visit.of(contributions).holds(visit.user.user_id, contribution)),
    user_total: sumOf(townsIn(visit), ({ id }) => usersIn(id)),
    store_total: sumOf(townsIn(visit), ({ id }) => storesIn(id)),
    store_order_total: ordersOf(visit).length,
    user_total_month: towns * 4,
  }
})
/**
 * Derived from the id, so that board and distribution agree and a town keeps its figure between
 * calls. Town 10 has 40 + 3 * 13 = 79 users; the range is 40 to 118.
 */
const usersIn = (townId: number) => 40 + (townId % 7) * 13
/**
 * Between 3 and 7 stores: town 10 has 3 + 0, town 14 has 3 + 4.
 */
const storesIn = (townId: number) => 3 + (townId % 5)

// A type other than 'user' gets the store figures, where month_total is 1 for a town with an odd
// id and 0 for an even one.
answer(areaManagementApi.distribution, ({ type, ...page }, visit) =>
  paged(
    townsIn(visit).map(({ id, name }) =>
      type === 'user'
        ? { name, total: usersIn(id), month_total: 4 }
        : { name, total: storesIn(id), month_total: id % 2 },
    ),
    page,
  ),
)

/** The region's orders by the day or month in which they were paid, newest first. */
function ordersBy(length: number, visit: Visit) {
  // The length cuts order.time to its period: 7 characters leave a month such as 2027-01, 10 leave
  // a day.
  const orders = ordersOf(visit)
  // A Set keeps the order in which values were first added, so the periods follow the order of
  // ordersOf and nothing is sorted here. A period without orders gets no row.
  const times = new Set(orders.map(({ time }) => time.slice(0, length)))
  return [...times].map((time) => ({ time, orders: orders.filter((order) => order.time.startsWith(time)) }))
}
answer(areaManagementApi.incomeByMonth, (page, visit) =>
  paged(
    ordersBy('2027-01'.length, visit).map(({ time, orders }) => ({
      month: time,
      order_total: orders.length,
      income: priceText(sumOf(orders, regionShare)),
    })),
    page,
  ),
)
// Only order_total is counted from orders. The other two follow the row's position before paging:
// row 0 has 2 users and 1 store, row 4 has 6 users and no store.
answer(areaManagementApi.figuresByDay, (page, visit) =>
  paged(
    ordersBy('2027-01-01'.length, visit).map(({ time, orders }, index) => ({
      date: time,
      user_total: 2 + (index % 5),
      store_total: index % 3 ? 0 : 1,
      order_total: orders.length,
    })),
    page,
  ),
)

// --- accounts of those who help in a town ---
interface SubAccount {
  id: number
  /**
   * The manager who opened the account. Look-ups compare it with the visitor, which keeps one
   * manager's accounts apart from another's.
   */
  ownerId: number
  /**
   * The member who helps, not the manager.
   */
  user_id: number
  nickname: string
  /**
   * Only the id is kept; the list looks up the name among the towns of the visitor's district.
   */
  town_id: number
  /**
   * Time of opening in milliseconds, which a later edit leaves as it is.
   */
  at: number
}
const subAccounts = slice((mall): SubAccount[] => {
  const { user_id: ownerId } = demoPeople.promoter
  const [agency] = mall.of(regionAgents).managers.agenciesOf(ownerId)
  const [town] = townsOf(Number(agency?.form.district_id))
  const helper = mall.of(people).byId(demoPeople.shopper.user_id)
  // Without a town in the promoter's district or without the shopper there is nobody to place, so
  // the list starts empty.
  if (!town || !helper) return []
  const { user_id, nickname } = helper
  return [{ id: 1, ownerId, user_id, nickname, town_id: town.id, at: mall.now() - 20 * dayMs }]
})
// Opens the seeded sub-account for editing, which is why the seed has the fixed id 1.
sample(`${folder}/bypass_account/bypass_account_create`, { id: 1 }, { as: 'promoter' })

/**
 * Id and owner are matched together, so another manager's account is refused with the same message
 * as an id that does not exist.
 */
const ownSubAccount = (id: unknown, visit: Visit) =>
  visit
    .of(subAccounts)
    .find((account) => account.id === Number(id) && account.ownerId === visit.user.user_id) ??
  refuse('子账号不存在')

answer(areaManagementApi.towns, (_, visit) => townsIn(visit))
// No login is recorded: last_login_at is derived from the age of the account. The seeded one, 20
// days old, shows a time one day ago, while one opened an hour ago shows 尚未登录. A town outside the
// visitor's district leaves town_name empty.
answer(areaManagementApi.subAccounts, (page, visit) =>
  paged(
    visit
      .of(subAccounts)
      .filter(({ ownerId }) => ownerId === visit.user.user_id)
      .map(({ id, user_id, nickname, town_id, at }) => ({
        id,
        user_id,
        nickname,
        town_name: townsIn(visit).find((town) => town.id === town_id)?.name ?? '',
        created_at: timeText(at),
        last_login_at: at < visit.now - dayMs ? timeText(visit.now - dayMs) : '尚未登录',
      })),
    page,
  ),
)
answer(areaManagementApi.subAccount, ({ id }, visit) => {
  const { user_id, town_id } = ownSubAccount(id, visit)
  return { user_id, town_id }
})
answer(areaManagementApi.saveSubAccount, ({ id, user_id, password, town_id }, visit) => {
  // The nickname is stored with the account, so the list shows the name as it was at the last
  // save.
  const { nickname } = visit.of(people).byId(user_id) ?? refuse('会员不存在')
  if (!password) refuse('请输入登录密码')
  // Leaves out id, ownerId and at, so Object.assign cannot change whose account it is or when it
  // was opened.
  const fields = { user_id: user_id, nickname, town_id: town_id }
  if (id) Object.assign(ownSubAccount(id, visit), fields)
  else {
    const { mall, user, now } = visit
    // Put at the front because the list is sent in array order, newest first.
    mall.of(subAccounts).unshift({ id: mall.nextId(), ownerId: user.user_id, at: now, ...fields })
  }
  visit.msg = '保存成功'
  return null
})
answer(areaManagementApi.deleteSubAccount, ({ id }, visit) => {
  const accounts = visit.of(subAccounts)
  // ownSubAccount returns the very object held in this list, so indexOf finds it by identity. An
  // unknown id is refused before splice runs; an index of -1 would cut off the last account
  // instead.
  accounts.splice(accounts.indexOf(ownSubAccount(id, visit)), 1)
  visit.msg = '删除成功'
  return null
})

// --- contribution, in hundredths ---
const contribution = 'contribution'
/**
 * Gives back the side wallet itself once the entries are in it. Reading contribution through this
 * slice, not through sideWallet, makes sure that they are there. The promoter ends up with 86,000
 * - 500 = 85,500 hundredths, or 855, and the shopper gains 5.
 */
const contributions = slice((mall) => {
  const accounts = mall.of(sideWallet)
  const { promoter, shopper } = demoPeople
  accounts.credit(promoter.user_id, contribution, 86_000, '区域贡献', { time: mall.now() - 30 * dayMs })
  const time = mall.now() - 5 * dayMs
  // The reason holds the receiver's id as text, which transfers turns back into a number, and the
  // kind is what its filter looks for. A transfer made by a visitor must write both in the same
  // way.
  accounts.debit(promoter.user_id, contribution, 500, String(shopper.user_id), { kind: 'transfer', time })
  accounts.credit(shopper.user_id, contribution, 500, '会员转让', { time })
  return accounts
})

answer(areaManagementApi.contribution, (_, visit) => ({
  contribution: priceText(visit.of(contributions).holds(visit.user.user_id, contribution)),
  ...passwordRule(visit),
}))
answer(areaManagementApi.transfer, ({ user_id, num, transaction_password }, visit) => {
  const { user } = visit
  // Receiver, password and amount are settled before either account is touched, so a refusal here
  // leaves both balances as they were.
  const { user_id: toId } = receiverOf(user_id, visit)
  checkPayPassword(transaction_password, visit)
  const amount = readCents(num)
  // Written as a negated comparison so that NaN is refused too; amount <= 0 would let it pass.
  if (!(amount > 0)) refuse('请输入数量')
  const accounts = visit.of(contributions)
  // The debit comes first: if it throws, the receiver has not been credited yet.
  accounts.debit(user.user_id, contribution, amount, String(toId), { kind: 'transfer' })
  accounts.credit(toId, contribution, amount, '会员转让')
  visit.msg = '转让成功'
  return null
})
// Lists what the visitor gave away, since the receiver's credit is written without the transfer
// kind. A debit has a negative amount, so the sign is turned: -500 is shown as 5.
answer(areaManagementApi.transfers, (page, visit) =>
  paged(
    visit
      .of(contributions)
      .entries(visit.user.user_id, contribution)
      .filter(({ kind }) => kind === 'transfer')
      .map(({ id, time, amount, reason }) => ({
        id,
        created_at: timeText(time),
        change_num: priceText(-amount),
        toUser: { id: Number(reason), nickname: visit.of(people).byId(Number(reason))?.nickname ?? '' },
        from_type: '贡献值转让',
        user_id: visit.user.user_id,
      })),
    page,
  ),
)

// --- what is paid out goes to a company's card ---
answer(areaManagementApi.payoutSetting, (_, visit) => {
  const terms = setting('income', visit)
  // Cards are the only way to be paid here, so other types are filtered out. The spread builds a
  // new object and leaves the one from setting unchanged.
  return { ...terms, balance_cash_type: terms.balance_cash_type.filter(({ type }) => type === 'bank') }
})
answer(areaManagementApi.withdraw, (request, visit) => {
  withdraw('income', request, visit)
  return null
})
answer(areaManagementApi.withdrawals, (page, visit) => withdrawalLog('income', page, visit))
answer(areaManagementApi.cards, (_, visit) => ({ list: visit.of(bankCards).of(visit.user.user_id) }))
/**
 * Both the list on offer and the check in addCard read this array, so a type added here is also
 * accepted there.
 */
const cardTypes = [
  { id: 1, name: '对公账户' },
  { id: 2, name: '法人借记卡' },
]
answer(areaManagementApi.cardTypes, () => cardTypes)
answer(areaManagementApi.addCard, ({ payer_name, bank_name, bank_card_no, card_type }, visit) => {
  const card_type_name = cardTypes.find(({ id }) => id === Number(card_type))?.name
  const { user_id: userId } = visit.user
  // The refusal of an unknown card type happens while the argument is being built, so add is not
  // called and no card is stored.
  const { id } = visit.of(bankCards).add({
    userId,
    payer_name,
    bank_name,
    bank_card_no,
    card_type_name: card_type_name ?? refuse('请选择银行卡类型'),
  })
  return { id }
})
