/*
 * Tells how far the visitor's application to become a shareholder has got, and files a new
 * application under the visitor's id with a message that it awaits review.
 */
import { shareholderRecruitApi } from '@/routes/plugins3/ShareholderRecruit/api'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'
import { shareholderApplications, shareStanding } from '../../stock/people/shareholders'

sample('/plugins3/ShareholderRecruit/index', {}, { title: '股东招募', as: 'newcomer' })

answer(shareholderRecruitApi.standing, (_, visit) => ({ apply_step: shareStanding(visit).step }))

answer(shareholderRecruitApi.apply, (application, visit) => {
  visit.of(shareholderApplications).apply(visit.user.user_id, application)
  visit.msg = '提交成功，请等待审核'
  return null
})
