/*
 * Answers the calls of add-ons in which people grab red packets, and describes the accounts that
 * the packets go to. Each grab is noted twice: in the grabs slice, from which the chances left are
 * counted, and in the side wallet, which holds the money. An add-on passes its own campaigns,
 * account names and way of writing amounts, so several can share this code and the same slice. The
 * account page then merges the frozen and active entries of the wallet into one list.
 */
import { GrabbedBy, GrabStatus, noCampaign, type RedpackData } from '@/editions/redPackets/grabCalls'
import type { Grabbing } from '@/editions/redPackets/types'
import type { PageQuery } from '@/utils/api/records/page'
import { RedpackKind } from '@/utils/api/records/redpack'
import { answer, refuse, slice, type Visit } from '../../engine'
import { timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { SeededRandom } from '../../engine/random'
import { customersOf } from '../people/customers'
import { demoPeople } from '../people/people'
import { grabbedPackets, sideWallet } from '../money/sideAccounts'

export interface GrabCampaign {
  id: number
  name: string
  /** In the account's own units. */
  award: number
  /** Before and after now. */
  startsAt: number
  endsAt: number
  /**
   * Spread last into the answer about a campaign, so a field given here replaces the computed one.
   */
  shows: Partial<RedpackData>
}

/** Where an add-on keeps what is grabbed, and how it writes it. */
export interface PacketAccounts {
  frozen: string
  active: string
  text(amount: number): string
}

interface Grabs {
  random: SeededRandom
  /** By account and person, newest first. */
  made: Map<string, { amount: number; at: number }[]>
  /** Who has invited friends, and may grab once more. */
  invited: Set<string>
}

const chancesEach = 3
const grabs = slice((mall): Grabs => {
  const { user_id } = demoPeople.promoter
  // The promoter has used all chances.
  const used = grabbedPackets(mall).map(({ amount, time }) => ({ amount, at: time }))
  // The seeded key has the form that the calls build from account and person, so these past grabs
  // count only for an add-on whose frozen account is frozenRedPacket.
  return {
    random: new SeededRandom(8),
    made: new Map([[`frozenRedPacket:${user_id}`, used]]),
    invited: new Set(),
  }
})

/** Answers the calls of an add-on in which people grab red packets of these campaigns. */
export function answerGrabbing(
  calls: Grabbing['calls'],
  campaigns: (visit: Visit) => readonly GrabCampaign[],
  { frozen, text }: PacketAccounts,
) {
  // The start belongs to the campaign, the end no longer does.
  const running = (visit: Visit) =>
    campaigns(visit).filter(({ startsAt, endsAt }) => startsAt <= visit.now && endsAt > visit.now)
  // Without an id, or with 0, the first running campaign is taken. An id that is known but not
  // running is refused like an unknown one.
  const campaignOf = (rid: number | undefined, visit: Visit) =>
    running(visit).find(({ id }) => !rid || id === rid) ?? refuse('活动还没有开始，或已经结束', noCampaign)
  // Holds no campaign id, so all campaigns of an add-on that use one frozen account share a
  // person's grabs, chances and invitation.
  const keyOf = ({ user }: Visit) => `${frozen}:${user.user_id}`
  const madeBy = (visit: Visit) => visit.of(grabs).made.get(keyOf(visit)) ?? []
  // The invitation counts as 1 or 0: after three grabs, somebody who has invited friends has 3 + 1
  // - 3 = 1 chance left, others have 0.
  const chances = (visit: Visit) =>
    chancesEach + Number(visit.of(grabs).invited.has(keyOf(visit))) - madeBy(visit).length

  // Chances come first, so the invitation is offered only once they are used up, and the end is
  // shown only when the extra chance is gone too.
  function standing(visit: Visit) {
    const left = chances(visit)
    if (left > 0)
      return { grab_status: GrabStatus.open, btn_text: '立即开抢', grab_text: `还可以抢${left}次` }
    if (!visit.of(grabs).invited.has(keyOf(visit))) {
      return {
        grab_status: GrabStatus.byInvitation,
        btn_text: '邀请好友',
        grab_text: '分享给好友，可以再抢一次',
      }
    }
    return { grab_status: GrabStatus.over, btn_text: '已抢完', grab_text: '下次活动再来吧' }
  }

  answer(calls.campaign, ({ rid }, visit) => {
    const { id, award, shows } = campaignOf(rid, visit)
    const grabbed = madeBy(visit).reduce((sum, { amount }) => sum + amount, 0)
    return {
      rid: id,
      redpack_type: 0,
      redpack_wallet: text(visit.of(sideWallet).holds(visit.user.user_id, frozen)),
      all_award: text(award),
      limit_user_level_num: chancesEach,
      grab_money: grabbed ? `已抢到${text(grabbed)}` : '',
      ...standing(visit),
      ...shows,
    }
  })

  answer(calls.grab, ({ rid }, visit) => {
    const { name } = campaignOf(rid, visit)
    // Refused before a random amount is drawn, so a failed try does not shift the amounts that
    // follow.
    if (chances(visit) <= 0) refuse('您的次数已经用完')
    const { made, random } = visit.of(grabs)
    const amount = random.between(8, 888)
    // Stores a new list with the latest grab in front; the chances go down because this list
    // grows.
    made.set(keyOf(visit), [{ amount, at: visit.now }, ...madeBy(visit)])
    // The kind is looked up in the sources table below when the account lists its changes, so both
    // have to use the same word.
    visit.of(sideWallet).credit(visit.user.user_id, frozen, amount, name, { kind: 'grab' })
    return { money: text(amount) }
  })

  answer(calls.invited, ({ rid }, visit) => {
    // Called only for its refusal when no such campaign is running. The set keeps a person once,
    // so repeated invitations still bring one extra chance.
    campaignOf(rid, visit)
    visit.of(grabs).invited.add(keyOf(visit))
    return null
  })

  answer(calls.rules, ({ rid }, visit) => ({
    content: `<p>${campaignOf(rid, visit).name}期间，每人可抢${chancesEach}次；分享给好友，可以再抢一次。</p><p>抢到的先冻结，满足活动条件后激活。</p>`,
  }))

  answer(calls.records, ({ type, ...page }, visit) => {
    if (type === GrabbedBy.friends) {
      return paged(
        customersOf(visit, 1).map(({ avatar_url, mobile, id, seenAt }) => ({
          avatar_url,
          mobile,
          num: text(((id * 37) % 600) + 20),
          created_at: timeText(seenAt),
        })),
        page,
      )
    }
    // Records other than those of friends are the caller's own grabs. The friends' amounts above
    // are not stored but derived from the id: 20 gives 740 % 600 + 20 = 160, the same on each
    // call.
    const { avatar_url, mobile } = visit.user
    return paged(
      madeBy(visit).map(({ amount, at }) => ({
        avatar_url,
        mobile,
        num: text(amount),
        created_at: timeText(at),
      })),
      page,
    )
  })
}

/** How a change is coded, by its kind in the wallet. */
const sources: Record<string, { code: number; name: string }> = {
  gift: { code: 1, name: '活动奖励' },
  grab: { code: 2, name: '抢红包' },
  order: { code: 3, name: '购物' },
  transfer: { code: 4, name: '转账' },
  exchange: { code: 5, name: '兑换' },
  sign: { code: 6, name: '签到' },
  comment: { code: 7, name: '评价' },
}
/**
 * Used for wallet kinds that the table above does not list, and added to the form types so that
 * its code has a name there too.
 */
const otherSource = { code: 9, name: '其他' }

/** What somebody has, frozen and active, with all that has changed it. */
export function packetAccount(
  name: string,
  { frozen, active, text }: PacketAccounts,
  page: PageQuery,
  visit: Visit,
) {
  // Each entry is tagged with its account before the two lists are joined, since the kind could
  // not be told after sorting by time.
  const { user_id } = visit.user
  const accounts = visit.of(sideWallet)
  const changes = [
    ...accounts.entries(user_id, frozen).map((entry) => ({ entry, kind: RedpackKind.frozen })),
    ...accounts.entries(user_id, active).map((entry) => ({ entry, kind: RedpackKind.active })),
  ].sort((one, other) => other.entry.time - one.entry.time)
  // Balances and entries are written without a sign in the list: an entry of -250 becomes
  // direction 2 with the text of 250, while a positive one has direction 1.
  return {
    redpack_name: name,
    frozen_redpack: text(accounts.holds(user_id, frozen)),
    redpack: text(accounts.holds(user_id, active)),
    form_type: Object.fromEntries(
      [...Object.values(sources), otherSource].map(({ code, name: word }) => [code, word]),
    ),
    redpack_type: { [RedpackKind.frozen]: `冻结${name}`, [RedpackKind.active]: `激活${name}` },
    list: paged(
      changes.map(({ entry, kind }) => ({
        from_type: (sources[entry.kind] ?? otherSource).code,
        redpack_wallet_type: kind,
        desc: entry.reason,
        created_at: timeText(entry.time),
        direction: entry.amount > 0 ? 1 : 2,
        num: text(Math.abs(entry.amount)),
      })),
      page,
    ),
  }
}
