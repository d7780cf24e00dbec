/*
 * Gathers what a member has earned from the programmes behind the promotion centre. The `sources`
 * table pairs a key with a name and a function, in all rows but the last built with `told`, that
 * asks one endpoint and reads the figure for the earnings from its reply. `incomeSources` runs
 * them all at once for a visit and returns key, name and money of those that didn't refuse.
 */
import { agentProgrammes } from '@/editions/agents/agentProgrammes'
import type { AccountTile } from '@/modules/records/recordParts'
import { ambrelApi } from '@/routes/customAddons1/AmbrelDoubleCopy/api'
import { businessActivityApi } from '@/routes/customAddons1/BusinessActivity/api'
import { channelStoreApi } from '@/routes/customAddons1/ChannelStoreSupplement/api'
import { eightOutTwoApi } from '@/routes/customAddons1/EightOutTwo/api'
import { gravenelApi } from '@/routes/customAddons1/Gravenel/api'
import { threeCopyApi } from '@/routes/customAddons1/ThreeCopy/api'
import { callsOf } from '@/routes/plugins/BusinessBonus/api'
import { doubleCopyApi } from '@/routes/plugins/DoubleCopy/api'
import { shareholderApi } from '@/routes/plugins/partner/api'
import { scoreBonusApi } from '@/routes/plugins/public/ScoreBonus/api'
import { selfOrderApi } from '@/routes/plugins/SelfOrder/api'
import { servebonusApi } from '@/routes/plugins/servebonus/api'
import { shortVideoApi } from '@/routes/plugins/short_video/api'
import { circleDistributionApi } from '@/routes/plugins1/CircleDistribution/api'
import { achievementApi, achievementBApi } from '@/routes/plugins3/Achievement/api'
import { areaRankApi } from '@/routes/plugins3/areaRank/api'
import { bossAchievementApi } from '@/routes/plugins3/BossAchievement/api'
import { bossBonusApi } from '@/routes/plugins3/BossBonus/api'
import { bossThreeApi } from '@/routes/plugins3/BossThree/api'
import { bossWeightBonusApi } from '@/routes/plugins3/BossWeightBonus/api'
import { operationCenterApi } from '@/routes/plugins3/OperationCenter/api'
import { rebuyApi } from '@/routes/plugins3/RebuyIncentive/api'
import { shareholdersApi } from '@/routes/plugins3/Shareholders/api'
import { weightPerformanceApi } from '@/routes/plugins3/WeightPerformance/api'
import { wholeBonusApi } from '@/routes/plugins3/WholeBonus/api'
import { fastModeApi } from '@/routes/plugins4/FastMode/api'
import { platformClerkApi } from '@/routes/plugins4/platformStoreClerk/api'
import { regularBonusApi } from '@/routes/plugins4/regularBonus/api'
import { workerApi } from '@/routes/plugins4/ReservationService/api'
import { profitDividendPoolApi } from '@/routes/plugins6/ProfitDividendPool/api'
import { specialtyStoreApi } from '@/routes/plugins6/SpecialtyStore/api'
import { addonCalls } from '@/utils/api/addons'
import type { AnyEndpoint, DataOf, QueryOf } from '@/utils/server/contract'
import { exactAdd } from '@/utils/values/exact'
import { Refused, type Visit } from '../../engine'

/**
 * Replies hold price text or plain numbers, and neither is converted on the way, so whoever reads
 * `money` has to expect both.
 */
type Amount = string | number
/**
 * `undefined` means that the page answered without a figure, which counts as 0; a page that
 * refuses throws instead and drops out. Any async function will do: the row for
 * `course_distribution` gives a fixed amount without asking.
 */
type Earned = (visit: Visit) => Promise<Amount | undefined>

/**
 * Builds a source out of an endpoint, its query and a reader for the reply. Nothing is asked until
 * the returned function gets a visit, so the table can be set up as the module loads. `Of` ties
 * the query and the page that `read` receives to the types of that endpoint. Errors aren't caught
 * here, since `incomeSources` has to tell a refusal from other failures.
 */
const told =
  <Of extends AnyEndpoint>(
    endpoint: Of,
    query: QueryOf<Of>,
    read: (page: DataOf<Of>) => Amount | undefined,
  ): Earned =>
  async (visit) =>
    read(await visit.ask(endpoint, query))

/** The sum among the figures of a page; those without one begin with what has been paid. */
const sumAmong = ({ accountList = [] }: { accountList?: Omit<AccountTile, 'company'>[] }) =>
  (accountList.find(({ text }) => /^(总|累计)/.test(text)) ?? accountList[0])?.price

/**
 * Both distribution rows read this one `info` in the same way, so they draw on the same total.
 */
const { distribution } = addonCalls.promotion
/**
 * These four are read through `sumAmong`: a tile whose text begins with 总 or 累计 is taken even if
 * it stands third, and without one the first tile's price is used. An empty list gives
 * `undefined`.
 */
const { agent, base, dividend, bonus } = agentProgrammes

/** What the pages behind the promotion centre's income sources say that a member has earned there. */
const sources: Record<string, [name: string, earned: Earned]> = {
  SelfMall: ['自营商城', told(selfOrderApi.info, {}, ({ total_income }) => total_income)],
  Agent: ['代理', told(agent.api.info, {}, sumAmong)],
  AgentBase: ['基础代理', told(base.api.info, {}, sumAmong)],
  Boss: [
    '合伙股东',
    told(shareholderApi.index, { page: 1, limit: 1 }, ({ performance_commission: earned }) =>
      String(earned ?? 0),
    ),
  ],
  Distribution: ['分销', told(distribution.info, {}, ({ total_income }) => total_income)],
  PremiumDistribution: ['尊享分销', told(distribution.info, {}, ({ total_income }) => total_income)],
  CircleDistribution: ['圈层分销', told(circleDistributionApi.info, {}, ({ total_income }) => total_income)],
  EightOutTwo: ['八出二', told(eightOutTwoApi.centre, {}, ({ total_income }) => total_income)],
  Area: ['区域代理', told(addonCalls.area.center, {}, ({ total_price }) => total_price)],
  ServeBonus: ['服务奖励', told(servebonusApi.info, {}, ({ commission }) => commission)],
  ShortVideo: ['短视频分红', told(shortVideoApi.income, {}, ({ settled }) => settled)],
  ScoreBonus: [
    '积分分红',
    told(scoreBonusApi.state, {}, ({ over_settle_bonus_total }) => over_settle_bonus_total),
  ],
  Achievement: ['业绩奖励', told(achievementApi.infoList, {}, ({ all_income }) => all_income)],
  BossAchievement: [
    '股东业绩分红',
    told(bossAchievementApi.index, { page: 1, limit: 1 }, ({ commission }) => commission),
  ],
  BossBonus: ['股东分红', told(bossBonusApi.centre, {}, ({ total_income }) => total_income)],
  DoubleCopy: ['双倍复制', told(doubleCopyApi.centre, {}, ({ total_bonus }) => total_bonus)],
  ThreeCopy: ['三三复制', told(threeCopyApi.centre, {}, ({ total_bonus }) => total_bonus)],
  BossThree: ['三级股东', told(bossThreeApi.centre, {}, sumAmong)],
  OperationCenter: ['运营中心', told(operationCenterApi.info, {}, ({ total_income }) => total_income)],
  BusinessBonus: [
    '招商分红',
    told(
      callsOf('center', { apply: '', levels: '' }).userInfo,
      {},
      ({ center_user }) => center_user?.history_bonus_amount,
    ),
  ],
  BusinessActivity: [
    '商家活动',
    told(businessActivityApi.info, {}, ({ settled_money, unsettled_money }) =>
      exactAdd(settled_money, unsettled_money),
    ),
  ],
  Gravenel: ['合伙人', told(gravenelApi.centre, {}, ({ total_bonus }) => total_bonus)],
  AmbrelDoubleCopy: ['双复制团队奖', told(ambrelApi.centre, {}, ({ total_bonus }) => total_bonus)],
  Shareholders: ['股东团队业绩', told(shareholdersApi.centre, {}, ({ total_reward }) => total_reward)],
  RebuyIncentive: ['复购激励', told(rebuyApi.info, {}, sumAmong)],
  WholeBonus: ['全网分红', told(wholeBonusApi.centre, {}, sumAmong)],
  WeightPerformance: ['加权业绩', told(weightPerformanceApi.centre, {}, sumAmong)],
  AreaRank: ['区域排行', told(areaRankApi.info, {}, sumAmong)],
  BossWeightBonus: ['股东加权分红', told(bossWeightBonusApi.centre, {}, sumAmong)],
  ProfitDividendPool: [
    '利润分红池',
    told(profitDividendPoolApi.balance, {}, (pools) => pools?.all ?? undefined),
  ],
  PlatformStoreClerk: ['店员收益', told(platformClerkApi.income, {}, sumAmong)],
  RegularBonus: [
    '定期分红',
    told(regularBonusApi.info, {}, ({ accounts }) => sumAmong({ accountList: accounts })),
  ],
  FastMode: ['快速模式', told(fastModeApi.centre, {}, sumAmong)],
  SpecialtyStore: ['专卖店', told(specialtyStoreApi.info, {}, sumAmong)],
  AgentBonus: ['代理奖金', told(bonus.api.info, {}, sumAmong)],
  ChannelStoreSupplement: [
    '渠道店补贴',
    told(channelStoreApi.centre, {}, ({ total_income }) => total_income),
  ],
  AgentDividend: ['代理分红', told(dividend.api.info, {}, sumAmong)],
  AchievementB: ['业绩奖励B', told(achievementBApi.infoList, {}, ({ all_income }) => all_income)],
  ReservationService: ['服务收入', told(workerApi.revenue, {}, ({ total }) => total)],
  // The app has no page for it.
  course_distribution: ['课程分销', async () => '36.00'],
}

/** Where a member earns; what a page refuses them doesn't count as a source. */
export async function incomeSources(visit: Visit) {
  // All pages are asked at once, yet `Promise.all` keeps the order of the table, so the sources
  // come out in the same order whichever page answers first.
  const found = await Promise.all(
    Object.entries(sources).map(async ([key, [name, earned]]) => {
      // The `await` has to stay inside the `try`: a promise handed on unawaited would let a
      // refusal escape the `catch`, and a single rejection makes the whole `Promise.all` fail.
      try {
        // `??` replaces only a missing figure. A page that reports 0 or has no tiles stays in the
        // result with 0, unlike one that refused.
        return { key, name, money: (await earned(visit)) ?? 0 }
      } catch (error) {
        // A refusal is an answer about this member, so the source is left out. Other errors go on
        // and fail the whole list, rather than let a broken page look like one without earnings.
        if (error instanceof Refused) return undefined
        throw error
      }
    }),
  )
  // Takes out the gaps that refusals left; sources with 0 remain.
  return found.filter((source) => source !== undefined)
}
