import { askModal } from '@/platform/modal'
import type { RefundRecord } from '@/utils/api/records/refund'
import { post, type Endpoints } from '@/utils/server/contract'
import { askForm } from '../form/askForm'
import type { OrderButton } from '../orders/orderButtons'

/** A request with what its seller can do now. */
export interface AnswerableRefund extends RefundRecord {
  /** 1: it waits for an answer. */
  can_answer: number
  /** 1: the goods are on their way back. */
  can_take_back: number
}

/** How sellers answer; each office has them below a path of its own. */
export const answerCalls = {
  agree: post<{ id: number }, null>('agree'),
  refuse: post<{ id: number; reason: string }, null>('refuse'),
  takeBack: post<{ id: number }, null>('take-back'),
}

/** The buttons of a seller who decides about requests: `defineSellerRefund({ load, buttons: refundAnswers(api) })`. */
export function refundAnswers(calls: Endpoints<typeof answerCalls>) {
  const refuse: OrderButton<AnswerableRefund> = {
    key: 'refuse',
    name: '拒绝申请',
    act: ({ id }, { changed }) =>
      askForm({
        title: '拒绝申请',
        values: { reason: '' },
        fields: [
          { name: 'reason', kind: 'textarea', label: '拒绝原因', required: '请输入拒绝原因', maxlength: 200 },
        ],
        // The buyer may have withdrawn it meanwhile: the page behind shows that, too.
        send: ({ reason }) =>
          calls.refuse({ id, reason }, { showLoading: true, showDone: true }).finally(() => void changed()),
      }),
  }
  const agree: OrderButton<AnswerableRefund> = {
    key: 'agree',
    name: '同意申请',
    look: 'main',
    async act({ id }, { settle }) {
      if (await askModal({ content: '确定同意该售后申请吗？' }))
        await settle(calls.agree.reply({ id }, { showLoading: true }))
    },
  }
  const takeBack: OrderButton<AnswerableRefund> = {
    key: 'takeBack',
    name: '确认收货',
    look: 'main',
    async act({ id }, { settle }) {
      if (await askModal({ content: '确认收到退回的商品了吗？' }))
        await settle(calls.takeBack.reply({ id }, { showLoading: true }))
    },
  }

  return ({ can_answer, can_take_back }: AnswerableRefund) => [
    ...(can_answer === 1 ? [refuse, agree] : []),
    ...(can_take_back === 1 ? [takeBack] : []),
  ]
}
