import type { Outcome } from '@/modules/application/defineApplication'
import { noReviewResult } from '@/modules/result/reviewResult'
import type { ResultButton } from '@/modules/result/types'
import { relaunch } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { ApplyStep } from '@/utils/api/records/recruitment'

interface Told {
  /** What was applied for: "门店". */
  shop: string
  /** Why it was refused. */
  reason?: string
  /** The back office of an approved one; its link where that is a web page. */
  office?: { link?: string; account: string }
  /** Where an approved one goes on in the app. */
  next?: ResultButton
}

const goHome = { name: '返回首页', run: () => relaunch(useRootStore().indexPageUrl) }

/** What has become of an application; nothing where there is none yet. */
export function shopOutcome(
  step: number | undefined,
  { shop, reason = '', office, next }: Told,
): Outcome | undefined {
  switch (step) {
    case undefined:
    case ApplyStep.none:
      return undefined
    case ApplyStep.approved:
      return {
        look: 'done',
        picture: 'addons/Mch/opensuccess.png',
        title: '开通成功',
        text: `已为您开通${shop}`,
        lines: office && {
          后台链接: { text: office.link, copy: true },
          登录账号: { text: office.account, copy: true },
        },
        buttons: next ? [next, goHome] : [goHome],
      }
    case ApplyStep.refused:
      return {
        look: 'failed',
        picture: 'addons/Mch/nosuccess.png',
        title: '审核不通过',
        text: reason && `驳回原因：${reason}`,
        buttons: [{ name: '重新提交', again: true }],
      }
    case ApplyStep.underReview:
      return {
        look: 'waiting',
        picture: 'addons/Mch/examinning.png',
        title: '审核中',
        text: '资料已提交平台审核，请耐心等待',
        buttons: [goHome],
      }
    default:
      return noReviewResult
  }
}
