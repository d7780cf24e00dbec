/*
 * Runs a lottery for red packets: the chances left, a draw, the winners and the visitor's own
 * prizes. All four read the same game, whose prizes are in cents and count as a win above 0.
 * Status is not stored with a prize but derived from its age when the log is read.
 */
import { redpackDrawApi, RewardStatus, toBeAccepted } from '@/routes/customAddons2/RedpackDraw/api'
import { answer } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { lottery } from '../../stock/campaigns/lotteries'

const folder = '/customAddons2/RedpackDraw'

sample(`${folder}/index`, { scene: 1 }, { title: '红包抽奖' })
sample(`${folder}/winningRecord`)

/** What is in a red packet, in cents. */
const game = lottery([88, 0, 188, 520, 66, 0], { seed: 1, wins: (cents) => cents > 0 })

answer(redpackDrawApi.home, (_, visit) => ({
  draw_num: game.chances(visit),
  setting: {
    rule: '<p>一、扫描商品包装上的二维码即可参与抽奖。</p><p>二、红包以微信零钱发放，请在24小时内到中奖记录中确认收款。</p>',
  },
}))

// The prize goes out as a price text, so a draw without a win still answers with an amount, made
// from 0 cents.
answer(redpackDrawApi.draw, (_, visit) => ({ reward_money: priceText(game.draw(visit)) }))

answer(redpackDrawApi.winners, (page, visit) =>
  paged(
    game.winners(visit).map(({ id, person, prize, time }) => ({
      id,
      nickname: person.nickname,
      avatar_url: person.avatar_url,
      reward_money: priceText(prize),
      created_at: Math.floor(time / 1000),
    })),
    page,
  ),
)

/** A packet waits a day to be accepted; then the money goes back. */
answer(redpackDrawApi.getRewardLog, (page, visit) =>
  paged(
    game.own(visit).map(({ id, prize, time }) => {
      // Exactly a day old no longer waits. After that the id decides the outcome: odd ids show as
      // paid, even ones as failed. transfer_result exists only while the packet waits, and is null
      // afterwards.
      const waits = time > visit.now - dayMs
      return {
        id,
        created_at: Math.floor(time / 1000),
        status: waits ? RewardStatus.waiting : id % 2 ? RewardStatus.paid : RewardStatus.failed,
        desc: '红包抽奖奖励',
        reward_money: priceText(prize),
        reward_type: toBeAccepted,
        transfer_result: waits
          ? { state: 'WAIT_USER_CONFIRM', mchId: 1900000109, appId: 'demo', package_info: String(id) }
          : null,
      }
    }),
    page,
  ),
)
