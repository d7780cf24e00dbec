/*
 * Keeps the members' screenshot applications and credits points for the approved ones. A submitted
 * application waits until the review callback approves it, unless it has been revoked by then.
 * Lookups go through ownOf, so a member reaches only their own applications. Success count, total
 * reward and prize list are derived from the approved applications on each request, with no
 * separate balance to update.
 */
import {
  ReviewState,
  uploadScreenshotApi,
  type ScreenshotApplication,
} from '@/routes/plugins3/UploadScreenshot/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople, profileOf } from '../../stock/people/people'

sample('/plugins3/UploadScreenshot/index', {}, { title: '晒图有礼' })
sample('/plugins3/UploadScreenshot/details')
sample('/plugins3/UploadScreenshot/upload')
sample('/plugins3/UploadScreenshot/upload', { id: 3 })

const { waiting, approved, refused, revoked } = ReviewState
const pointsEach = 20
const mostPoints = 200

type Owned = ScreenshotApplication & { userId: number }

const applications = slice((mall) => {
  // A seed was last updated as many days ago as its id, so ascending ids give the newest first.
  // Odd ids get two pictures and even ones a single picture: for id 3, 3 % 2 + 1 is 2.
  const seed = (id: number, is_pass: number, remark: string, reason = ''): Owned => ({
    id,
    userId: demoPeople.shopper.user_id,
    pic: ['/static/goods/teapot-jade-scene.svg', '/static/goods/mug-mist-scene.svg'].slice(0, (id % 2) + 1),
    remark,
    is_pass,
    reason,
    updated_at: Math.floor((mall.now() - id * dayMs) / 1000),
  })
  return [
    seed(1, waiting, '分享到了朋友圈'),
    seed(2, approved, '分享到了家人群'),
    seed(3, refused, '分享给了同事', '截图看不清分享时间，请重新截图'),
    seed(4, approved, '分享到了邻里群'),
    seed(5, revoked, '传错了图片'),
  ]
})

const ownOf = (visit: Visit) => visit.of(applications).filter(({ userId }) => userId === visit.user.user_id)
/**
 * Somebody else's id is refused with the same message as an unknown one. The result is the stored
 * object itself, so writing to it changes the slice.
 */
const find = (visit: Visit, id: number) => ownOf(visit).find((one) => one.id === id) ?? refuse('申请不存在')
/**
 * Takes the owner's id off, which the reply type doesn't have.
 */
function shown(one: Owned): ScreenshotApplication {
  const { userId: _, ...application } = one
  return application
}
const approvedOf = (visit: Visit) => ownOf(visit).filter(({ is_pass }) => is_pass === approved)

// Two of the seeds are approved, so the demo shopper starts with a success_num of 2 and a
// total_reward of 2 * 20 = 40.
answer(uploadScreenshotApi.account, (_, visit) => ({
  ...profileOf(visit.user),
  success_num: approvedOf(visit).length,
  total_reward: approvedOf(visit).length * pointsEach,
  is_show_reward_limit: 1,
  reward_limit: mostPoints,
}))

answer(uploadScreenshotApi.prizes, (page, visit) =>
  paged(
    approvedOf(visit).map(({ updated_at }) => ({
      ...profileOf(visit.user),
      created_at: updated_at,
      reward: pointsEach,
    })),
    page,
  ),
)

answer(uploadScreenshotApi.applications, ({ is_pass, ...page }, visit) =>
  paged(
    ownOf(visit)
      .filter((one) => is_pass === undefined || one.is_pass === is_pass)
      .map(shown),
    page,
  ),
)

answer(uploadScreenshotApi.application, ({ id }, visit) => shown(find(visit, id)))

answer(uploadScreenshotApi.revoke, ({ id }, visit) => {
  const application = find(visit, id)
  // Once the review has decided, the application can no longer be withdrawn.
  if (application.is_pass !== waiting) refuse('该申请已审核，不能撤销')
  Object.assign(application, { is_pass: revoked, updated_at: Math.floor(visit.now / 1000) })
  visit.msg = '已撤销'
  return null
})

answer(uploadScreenshotApi.submit, ({ id, pic, remark }, visit) => {
  if (!pic.length) refuse('请上传分享截图')
  const sent = { pic, remark, is_pass: waiting, reason: '', updated_at: Math.floor(visit.now / 1000) }
  const known = id ? find(visit, id) : undefined
  // This relies on the numeric order of ReviewState: only a state that ranks below waiting can be
  // sent again.
  if (known && known.is_pass >= waiting) refuse('该申请不能重新提交')
  // A repeated submission is written into the known object and keeps its id and place in the list.
  // Its old reason is cleared by the empty one in sent.
  const application: Owned = Object.assign(
    known ?? { id: visit.mall.nextId(), userId: visit.user.user_id },
    sent,
  )
  if (!known) visit.of(applications).unshift(application)
  // The state is tested again when the review runs, since the member may have revoked the
  // application in between. Without the test it would turn approved again.
  visit.mall.review(() => {
    if (application.is_pass === waiting) application.is_pass = approved
  })
  visit.msg = '提交成功，请等待审核'
  return null
})
