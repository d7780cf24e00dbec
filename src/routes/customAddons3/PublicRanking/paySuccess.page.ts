import { defineResult } from '@/modules/result/defineResult'
import { rankingGoodsPage } from '@/decorate/campaigns/ranking'
import { formatAddress, onPageShare, relaunch } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { withQuery } from '@/utils/page/withQuery'
import { hasMoney } from '@/utils/phone/pay'
import { given, Refusal, reportFailure } from '@/utils/server/failure'
import { $share, sharePage, type ShareData } from '@/utils/sharing/share'
import { moneyText } from '@/utils/values/money'
import { publicRankingApi, rankingGoods } from './api'

export default withQuery({ trade_id: 0 }, ({ trade_id }) => {
  let shared: ShareData = { share_url: '/customAddons3/PublicRanking/diyIndex' }
  onPageShare(() => $share.initShareUrl(shared))

  return defineResult({
    title: '支付结果',
    async load() {
      const { goods_id, order_id, pay_fee } = (await publicRankingApi.getPayResult({ trade_id })) ?? {}
      if (!order_id && pay_fee === undefined) throw new Refusal({ code: 1, msg: '支付单不存在', data: null })
      // The link may be that of a trade which nobody has paid yet.
      const trade = { order_id, pay_fee, isPaid: Number(pay_fee) === 0 || (await hasMoney(trade_id)) }
      if (!goods_id) return trade
      shared = { share_url: rankingGoodsPage({ goods_id }) }
      // Only a share wants to know the goods.
      given(rankingGoods(goods_id))
        .then(({ goods_name, cover_pic }) => {
          shared = { ...shared, share_title: goods_name, share_pic: cover_pic }
        })
        .catch(reportFailure)
      return trade
    },
    result: ({ pay_fee, order_id, isPaid }) => ({
      ...(isPaid
        ? {
            look: 'done',
            picture: '/addons/PublicRanking/pay-success-icon.png',
            title: '支付完成',
            text: '恭喜您，您已成功加入排队有奖活动队列',
          }
        : {
            look: 'waiting',
            title: '支付结果待确认',
            text: '暂未收到这笔付款。如已付款，请稍后在订单中查看',
          }),
      amount: moneyText(pay_fee || 0),
      buttons: [
        ...(order_id
          ? [
              {
                name: '查看订单',
                leads: formatAddress({ route: '/plugins/pages/order/detail', query: { id: order_id } }),
              },
            ]
          : []),
        { name: '分享活动', run: () => sharePage() },
        { name: '返回首页', run: () => relaunch(useRootStore().indexPageUrl) },
      ],
    }),
  })
})
