/*
 * Shows how a red packet turned out. By the query it either displays a draw whose outcome came
 * with the address, or claims a packet or quota from the server, or says that there is nothing to
 * claim. Each way ends in a `Result`, which the page shows unchanged.
 */
import { defineResult } from '@/modules/result/defineResult'
import type { Result } from '@/modules/result/types'
import { withQuery } from '@/utils/page/withQuery'
import { logInFirst, Refusal, refusalText } from '@/utils/server/failure'
import { safeParseJSON } from '@/utils/values/data'
import { redEnvelopeApi, type DrawnEnvelope } from './api'

const ground = '/addons/RedEnvelopeActivity/reward_bg.png'
const balance = '/plugins/pages/assets/balance/index'
const backToMall = [{ name: '返回商城' }]

/**
 * A missing, empty or 0 amount spreads nothing, so neither the sum nor the link to the balance
 * appears.
 */
function drawn({ activity_name, redpack_money }: DrawnEnvelope): Result {
  return {
    look: 'done',
    ground,
    title: activity_name || '--',
    ...(redpack_money && {
      amount: `${redpack_money}元`,
      lines: { '恭喜抽中红包，奖励已到账': { text: '查看', opens: balance } },
    }),
    buttons: [{ name: '返回活动列表' }],
  }
}

/**
 * Keeps each claim together with its own words and the page that shows what it brought.
 */
const offers = {
  redpack: {
    call: redEnvelopeApi.receiveRedpackPopup,
    title: '红包',
    words: '恭喜你抽中了红包金额，奖励已到账',
    opens: balance,
  },
  quota: {
    call: redEnvelopeApi.receiveQuotaPopup,
    title: '红包额度',
    words: '恭喜你抽中了红包额度，奖励已到账',
    opens: '/customAddons3/InvitationBonus/index',
  },
}

/** Claims what a page's popup has offered. The server decides whether there is still something to claim. */
async function claimed({ call, title, words, opens }: (typeof offers)[keyof typeof offers]): Promise<Result> {
  // `reply` gives the whole answer with its code, so a refusal can become a result instead of an
  // error.
  const reply = await call.reply({}, { showLoading: true })
  // Thrown and not shown as a failed claim, so that the missing login can be dealt with further
  // up.
  if (reply.code === logInFirst) throw new Refusal(reply)
  if (reply.code !== 0) return { look: 'failed', title: reply.msg || refusalText, buttons: backToMall }
  // What was claimed stays so, also when the server doesn't say how much it was.
  const { redpack_num } = reply.data ?? {}
  return {
    look: 'done',
    ground,
    title,
    ...(redpack_num && { amount: `${redpack_num}元`, lines: { [words]: { text: '查看', opens } } }),
    buttons: backToMall,
  }
}

export default withQuery(
  { type: 1, info: '', is_popup_redpack: 0, is_popup_quota: 0 },
  ({ type, info, is_popup_redpack, is_popup_quota }) =>
    defineResult({
      title: '红包活动',
      async load(): Promise<Result> {
        // Nothing is asked of the server here. `type` is 1 by default, so a bare address also ends
        // here, with '--' for a title.
        if (type === 1) return drawn(safeParseJSON<DrawnEnvelope>(info, {}))
        // The packet goes first: if both flags are 1, this visit claims it and leaves the quota
        // alone.
        if (is_popup_redpack === 1) return claimed(offers.redpack)
        if (is_popup_quota === 1) return claimed(offers.quota)
        return { look: 'waiting', title: '暂无可领取的红包', buttons: backToMall }
      },
      result: (result) => result,
    }),
)
