/*
 * Serves the pages on shares in a fixed set of projects: what a member holds, what the shares
 * earn, how the holding changed, and passing shares to someone else. Holdings live in the wallet,
 * under one account per project, and are reached through shares so that the opening purchases are
 * in place. Earnings are not stored: beansOf draws them again from a seed on each call and applies
 * the part held. A transfer therefore has just the wallet to update.
 */
import { numberEquityApi } from '@/routes/customAddons2/NumberEquity/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, dayText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { SeededRandom } from '../../engine/random'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'
import { receiverOf } from '../../stock/people/callers'
import { sumOf } from '../../stock/people/teamOrders'
import { wallet } from '../../stock/money/wallet'

const equity_name = '份额'

sample('/customAddons2/NumberEquity/My', {}, { title: '数字权益' })
sample('/customAddons2/NumberEquity/Record', { title: equity_name })
sample('/customAddons2/NumberEquity/BeanDetail', { equity_id: 1 })
sample('/customAddons2/NumberEquity/Transfer', { equity_id: 1 })

/**
 * Both demo people are credited first plus later, so twice that sum has to stay within all:
 * project 1 hands out 2 × 250 of its 1000 shares.
 */
const projects = [
  { id: 1, name: '城南茶馆', all: 1000, first: 180, later: 70, isOpen: true },
  { id: 2, name: '湖畔民宿', all: 2400, first: 240, later: 60, isOpen: true },
  { id: 3, name: '社区果园', all: 600, first: 45, later: 0, isOpen: false },
]
type Project = (typeof projects)[number]
/**
 * Number() lets the id arrive as text, so '2' finds project 2. An unknown id is refused, so
 * callers can use the result without a check.
 */
const projectOf = (id: unknown) => projects.find((one) => one.id === Number(id)) ?? refuse('项目不存在')
const accountOf = ({ id }: Project) => `numberEquity${id}`

/** The wallet with the shares that people hold, each project in an account of its own. */
const shares = slice((mall) => {
  const accounts = mall.of(wallet)
  for (const { user_id } of [demoPeople.shopper, demoPeople.promoter]) {
    for (const project of projects) {
      const account = accountOf(project)
      // Purchases are back-dated, and adding the project id keeps them on different days: 91, 92
      // and 93 days ago for the first, 21, 22 and 23 for the later ones. That gives the
      // newest-first list of changes a clear order.
      const bought = (days: number) => ({ kind: 'purchase', time: mall.now() - days * dayMs })
      accounts.credit(user_id, account, project.first, '首次认购', bought(90 + project.id))
      accounts.credit(user_id, account, project.later, '追加认购', bought(20 + project.id))
    }
  }
  return accounts
})

const holds = (project: Project, visit: Visit) =>
  visit.of(shares).holds(visit.user.user_id, accountOf(project))
/**
 * A project whose shares have all been passed on drops out of the member's list and options,
 * though its entries still appear among the changes.
 */
const heldBy = (visit: Visit) => projects.filter((project) => holds(project, visit) > 0)

/** What a project has earned on each of the last days, newest first. */
function beansOf(project: Project, visit: Visit) {
  // Seeding by project makes repeated calls agree, so the project list and the daily list show the
  // same figures. The draws run from today backwards; another draw placed before or between them
  // would shift the figures that follow.
  const random = new SeededRandom(project.id * 7919)
  const part = holds(project, visit) / project.all
  return Array.from({ length: 45 }, (_, back) => {
    const beans = random.between(400, 900)
    // Rounding down happens per day: a quarter of 401 beans gives 100. Totals add up these rounded
    // days, so they can be lower than a quarter of the overall sum.
    return { date: dayText(visit.now - back * dayMs), beans, own: Math.floor(beans * part) }
  })
}
type BeanDay = ReturnType<typeof beansOf>[number]
const all = ({ beans }: BeanDay) => beans
const own = (day: BeanDay) => day.own

answer(numberEquityApi.member, (_, { user }) => ({
  avatar_url: user.avatar_url,
  level_name: user.level_name,
  nickname: user.nickname,
  user_id: user.user_id,
  desc: [
    `${equity_name}按认购数量登记，每日营业豆按持有比例计算。`,
    `可转让的项目支持会员之间转让${equity_name}，转让后从次日起计入对方名下。`,
    '营业豆以门店当日结算为准，仅供参考。',
  ].join('\n'),
  setting: { equity_name },
}))

answer(numberEquityApi.projects, (page, visit) =>
  paged(
    heldBy(visit).map((project) => {
      const days = beansOf(project, visit)
      const equity_num = holds(project, visit)
      return {
        equity_id: project.id,
        name: project.name,
        percent: Number(((equity_num / project.all) * 100).toFixed(2)),
        equity_num,
        all_equity_num: project.all,
        is_show_self: true,
        my_day_beans: sumOf(days.slice(0, 1), own),
        day_beans: sumOf(days.slice(0, 1), all),
        total_beans: sumOf(days, all),
        isCanChange: project.isOpen,
      }
    }),
    page,
  ),
)

answer(numberEquityApi.options, (_, visit) =>
  heldBy(visit).map(({ id, name }) => ({ label: name, value: id })),
)

// Without an equity_id the entries of all projects are merged, then sorted by time before the
// pages are cut. Any kind of entry other than 'transfer' is labelled as a purchase.
answer(numberEquityApi.changes, ({ equity_id, ...page }, visit) =>
  paged(
    projects
      .filter(({ id }) => !equity_id || id === equity_id)
      .flatMap((project) =>
        visit
          .of(shares)
          .entries(visit.user.user_id, accountOf(project))
          .map((entry) => ({ project, entry })),
      )
      .sort((one, other) => other.entry.time - one.entry.time)
      .map(({ project, entry }) => ({
        name: project.name,
        type_text: entry.kind === 'transfer' ? '转让' : '认购',
        desc: entry.reason,
        date: timeText(entry.time),
        equity_num: entry.amount,
      })),
    page,
  ),
)

answer(numberEquityApi.beans, ({ equity_id, dates }, visit) => {
  // The range arrives as two dates joined by a comma. They are compared as text, which works as
  // long as dayText puts the larger unit first. The range narrows the list alone; both totals
  // cover the whole 45 days.
  const [first = '', last = ''] = dates.split(',')
  const days = beansOf(projectOf(equity_id), visit)
  return {
    list: days
      .filter(({ date }) => !first || (date >= first && date <= last))
      .map((day) => ({ date: day.date, my_day_beans: day.own, day_beans: day.beans })),
    is_show_self: true,
    my_total_beans: sumOf(days, own),
    total_beans: sumOf(days, all),
  }
})

answer(numberEquityApi.holding, ({ equity_id }, visit) => {
  const project = projectOf(equity_id)
  return { name: project.name, equity_num: holds(project, visit), setting: { equity_name } }
})

answer(numberEquityApi.transfer, ({ equity_id, user_id, equity_num }, visit) => {
  const project = projectOf(equity_id)
  if (!project.isOpen) refuse('该项目暂不支持转让')
  // Accepts whole numbers from 1 without leading zeros: '12' passes, while '0', '05', '1.5' and
  // '-3' are refused. It runs before Number() and before anything moves in the wallet.
  if (!/^[1-9]\d*$/.test(equity_num)) refuse('请输入正确的转让数量')
  const receiver = receiverOf(user_id, visit)
  const accounts = visit.of(shares)
  const account = accountOf(project)
  accounts.transfer(visit.user.user_id, receiver.user_id, account, Number(equity_num), `${equity_name}转让`)
  visit.msg = '转让成功'
  return null
})
