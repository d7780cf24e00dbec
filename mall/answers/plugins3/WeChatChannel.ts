/*
 * Answers the request for payment parameters with fixed demo values, except for the visitor's id
 * and the current time in whole seconds.
 */
import { weChatChannelApi } from '@/routes/plugins3/WeChatChannel/api'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'

sample('/plugins3/WeChatChannel/index', {}, { title: '视频号接入' })

answer(weChatChannelApi.payment_parameter, (_, visit) => {
  visit.msg = '请完成支付'
  return {
    user_id: visit.user.user_id,
    timeStamp: Math.floor(visit.now / 1000),
    nonceStr: 'demo',
    package: 'prepay_id=demo',
    signType: 'MD5',
    paySign: 'demo',
  }
})
