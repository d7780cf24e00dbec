/*
 * Runs a tongue check from choosing a person to reading the report. The clinic slice holds the
 * people, the reports and the running checks, with people and reports filtered by the caller's id
 * before use. A check begins with pictures, is answered question by question under its receipt
 * number, and becomes a report after the last question. Reports are kept newest first, and each
 * carries a finding that supplies the result, the score and the goods to recommend.
 */
import { blockApi } from '@/decorate/blocks/api'
import {
  AnswerStatus,
  tongueApi,
  type DiagnosisSummary,
  type Question,
  type Tester,
  type TesterForm,
} from '@/routes/customAddons4/TongueDiagnosis/api'
import { GoodsType } from '@/utils/api/records/goods'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { demoPeople } from '../../stock/people/people'
import { tongueFindings, type TongueFinding } from '../../stock/people/tongueFindings'

sample('/customAddons4/TongueDiagnosis/index', {}, { title: '舌诊' })
sample('/customAddons4/TongueDiagnosis/add-tester', { type: 'edit', id: 1 })
sample('/customAddons4/TongueDiagnosis/tongue-camera', { testerId: 1, name: '林小满' })
sample('/customAddons4/TongueDiagnosis/supplement-info', {
  receiptNo: 'TD100',
  question: '您最近是否经常口干、想喝冷水？',
  radioCode: 'q1',
})
sample('/customAddons4/TongueDiagnosis/report', { id: 2, type: 'history' })
sample('/customAddons4/TongueDiagnosis/report', { id: 1, type: 'history' })

/**
 * The order here is the order of asking. The type demands at least one entry, so questions[0] is
 * known to exist when a check begins.
 */
const questions: [Question, ...Question[]] = [
  { radioCode: 'q1', radioTitle: '您最近是否经常口干、想喝冷水？' },
  { radioCode: 'q2', radioTitle: '您的面部或鼻尖是否容易出油？' },
  { radioCode: 'q3', radioTitle: '您是否常感到身体沉重、容易困倦？' },
  { radioCode: 'q4', radioTitle: '您的手脚是否比别人更怕冷？' },
]

interface Check {
  no: string
  userId: number
  tester: Pick<Tester, 'name'>
  picture: string
  /**
   * Holds the codes of the questions answered with yes; as a set it counts a repeated answer once.
   */
  yes: Set<string>
  /** Its report, once all is answered. */
  reportId?: number
}

interface Report {
  id: number
  userId: number
  tester: Pick<Tester, 'name'>
  picture?: string
  at: number
  finding: TongueFinding
}

const tonguePicture = '/static/addons/TongueDiagnosis/tongue.png'

const clinic = slice((mall) => {
  const { user_id: userId } = demoPeople.shopper
  const testers: { userId: number; tester: Tester }[] = [
    {
      userId,
      tester: { id: 1, name: '林小满', sex: 2, relationship: 1, age: 34, height: '165', weight: '62.4' },
    },
    { userId, tester: { id: 2, name: '林建国', sex: 1, relationship: 4, age: '67', contact: 13800000011 } },
  ]
  // Reports and checks keep a name of their own, not a link to the tester, so renaming someone
  // leaves earlier reports as they were.
  const self = { name: '林小满' }
  const reports: Report[] = [
    {
      id: 2,
      userId,
      tester: self,
      picture: tonguePicture,
      at: mall.now() - 9 * dayMs,
      finding: tongueFindings.balanced,
    },
    { id: 1, userId, tester: { name: '林建国' }, at: mall.now() - 40 * dayMs, finding: tongueFindings.damp },
  ]
  // Gives the sample of the supplement-info page, which names TD100, a check to go on with.
  const open: Check = { no: 'TD100', userId, tester: self, picture: tonguePicture, yes: new Set() }
  return { testers, reports, checks: new Map([[open.no, open]]) }
})

// --- people ---

const relations = ['本人', '爱人', '子女', '父母', '其他亲属']

/**
 * Works on a copy, so the two texts never get into the stored tester. Relationships count from 1:
 * 4 reads relations[3], 父母.
 */
const shown = (tester: Tester): Tester => ({
  ...tester,
  sex_text: tester.sex === 1 ? '男' : '女',
  relationship_text: relations[tester.relationship - 1],
})

const testersOf = (visit: Visit) =>
  visit
    .of(clinic)
    .testers.filter(({ userId }) => userId === visit.user.user_id)
    .map(({ tester }) => tester)
/**
 * Looks only among the caller's own people, so an id belonging to another user is refused like one
 * that doesn't exist. What it returns is the stored object itself, which changeTester relies on.
 */
const testerOf = (id: number, visit: Visit) =>
  testersOf(visit).find((tester) => tester.id === id) ?? refuse('检测人不存在')

/**
 * Picks the known fields by name, so anything else sent with the form stays out of the stored
 * tester.
 */
const typed = ({ relationship, name, sex, age, height, weight, contact }: TesterForm) => ({
  relationship: relationship,
  name,
  sex: sex,
  age,
  height,
  weight,
  contact,
})

answer(tongueApi.testers, (page, visit) => ({ list: paged(testersOf(visit), page).list.map(shown) }))
answer(tongueApi.tester, ({ id }, visit) => shown(testerOf(id, visit)))
answer(tongueApi.addTester, (form, visit) => {
  const id = visit.mall.nextId()
  visit.of(clinic).testers.unshift({ userId: visit.user.user_id, tester: { id, ...typed(form) } })
  return null
})
answer(tongueApi.changeTester, ({ id, ...form }, visit) => {
  // Writes into the stored tester and keeps its id. A field the form leaves out arrives as
  // undefined and overwrites the old value.
  Object.assign(testerOf(id, visit), typed(form))
  return null
})

// --- checks ---

const reportsOf = (visit: Visit) =>
  visit.of(clinic).reports.filter(({ userId }) => userId === visit.user.user_id)

answer(tongueApi.hasFreeCheck, ({ count }, visit) => {
  // Compares calendar days, not 24 hours. Only finished checks count, as a report is made with the
  // last answer: with a count of 1, one report today means no more free checks.
  const today = reportsOf(visit).filter(({ at }) => dayText(at) === dayText(visit.now))
  return today.length < count
})

answer(tongueApi.begin, ({ tester_id, tongue_image, sublingual_image }, visit) => {
  // Both pictures are required, though only the first is kept for the report.
  if (!tongue_image || !sublingual_image) refuse('请先拍摄舌头照片')
  const { name } = testerOf(tester_id, visit)
  const no = `TD${visit.mall.nextId()}`
  const check: Check = {
    no,
    userId: visit.user.user_id,
    tester: { name },
    picture: tongue_image,
    yes: new Set(),
  }
  visit.of(clinic).checks.set(no, check)
  return { receipt_no: no, subject: questions[0] }
})

answer(tongueApi.answer, ({ receipt_no, radio_code, answer: said }, visit) => {
  const { checks, reports } = visit.of(clinic)
  const check = checks.get(receipt_no)
  // One comparison covers two cases: an unknown receipt number gives undefined, and another user's
  // check gives a different id. The return lets the compiler treat check as present from here on.
  if (check?.userId !== visit.user.user_id) return refuse('检测已失效，请重新拍照')
  if (check.reportId) refuse('检测已完成')
  if (said) check.yes.add(radio_code)
  // The next question follows from the code just answered: q1 is at place 0 and leads to
  // questions[1], while q4 is at 3 and questions[4] is undefined, which ends the check. A code not
  // in the list gives -1 and so leads to the first question.
  const place = questions.findIndex(({ radioCode }) => radioCode === radio_code)
  const subject = questions[place + 1]
  if (subject) return { answerStatus: AnswerStatus.asksOn, subject }
  const { userId, tester, picture, yes } = check
  const id = visit.mall.nextId()
  // A single yes is enough for the damp finding; balanced needs a no to everything.
  const finding = yes.size ? tongueFindings.damp : tongueFindings.balanced
  // Goes in front, since the block at the end takes the first report as the latest.
  reports.unshift({ id, userId, tester, picture, at: visit.now, finding })
  // Closes the check: a repeated last answer is refused above and can't make a second report.
  check.reportId = id
  return { answerStatus: AnswerStatus.complete, id }
})

// --- reports ---

const summary = ({ id, tester, picture, at, finding }: Report): DiagnosisSummary => ({
  id,
  ...(picture && { tongue_image: picture }),
  result: finding.result,
  tester_person_name: tester.name,
  corporeity: finding.corporeity,
  report_date_time: timeText(at),
  score: finding.score,
})

function recommended(goodsId: number, visit: Visit) {
  const { name, service, gallery, price } = visit.of(catalogue).find(goodsId)
  return {
    goods_id: goodsId,
    goods_attr_id: visit.of(catalogue).sku(goodsId).id,
    goods_type: service ? GoodsType.reservation : GoodsType.normal,
    goods_name: name,
    cover_pic: gallery[0],
    price: priceText(price),
  }
}

answer(tongueApi.reports, (page, visit) => {
  const { list, page_count } = paged(reportsOf(visit).map(summary), page)
  return { list, page_count }
})
answer(tongueApi.report, ({ id }, visit) => {
  // Searches the caller's reports alone, so someone else's id ends in the same refusal as an
  // unknown one.
  const report = reportsOf(visit).find((one) => one.id === id) ?? refuse('报告不存在')
  const { data, forConstitution, forDiagnosis } = report.finding
  return {
    ...summary(report),
    report_data: data,
    corporeity_goods: forConstitution.map((goodsId) => recommended(goodsId, visit)),
    diagnosis_goods: forDiagnosis.map((goodsId) => recommended(goodsId, visit)),
  }
})
answer(blockApi.tongueReport, (_, visit) => {
  const [latest] = reportsOf(visit)
  // Someone without reports gets an empty object rather than a refusal.
  return latest ? { id: latest.id, result: latest.finding.result, score: latest.finding.score } : {}
})
