/*
 * Lists earlier skin checks with their scores, toned by `scoreTone`. The row and its button open
 * the same report, with the log handed over through `reportQuery`.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openPage } from '@/platform/pages'
import { skinApi } from '../api'
import { reportQuery, scoreTone, totalScore } from '../scores'

export default defineLedger({
  title: '测评报告',
  list: skinApi.log,
  row(log) {
    const score = totalScore(log)
    const open = () => openPage('/plugins4/AiSkinAudit/skinface/index', reportQuery(log))
    return {
      title: '测评报告',
      time: log.created_at,
      amount: { text: `${score}分`, tone: scoreTone(score) },
      actions: [{ name: '查看详情', run: open }],
      tap: open,
    }
  },
})
