/*
 * Checks forms whose columns come from the server, in two layers. The first tests pass columns
 * straight through the answer and field functions and look at the problem or the stored value that
 * comes out. The later ones open whole pages against a simulated mall, which can refuse, lose or
 * hold back a call and keeps the submissions it accepted. Some of them change the mall's template
 * 105 and open the form again, so that the page loads the changed one.
 */
import { describe, expect, it, vi } from 'vitest'
import { pageStack } from '@/platform/pages'
import { choosePictures } from '@/platform/pictures'
import { mallApi } from '@/utils/api'
import type { FormColumn } from '@/utils/api/records/form'
import { emitAppEvent } from '@/utils/page/eventHub'
import { decoratedPages } from '@mall/decoration'
import { Mall } from '@mall/index'
import { forms } from '@mall/stock/forms'
import { openApp } from '@tests/kit'
import { formApi } from './api'
import { answerOf, firstAnswers, importedAnswers } from './columnAnswers'
import { fieldsOf, type WordsField } from './columnFields'
import type { Answers } from './columns'
import { firstProblem } from './useForm'

// Replaces just the picture chooser and keeps the rest of the module. Vitest hoists this call
// above the imports, so the page gets the mock as well; it chooses nothing until a test gives it a
// result.
vi.mock(import('@/platform/pictures'), async (original) => ({
  ...(await original()),
  choosePictures: vi.fn(),
}))

/**
 * The id 7 is the key of the answer: '7' for the column itself and '7/branch' for a branch.
 */
const column = (type: string, more: Partial<FormColumn> = {}): FormColumn => ({
  id: 7,
  type,
  title: '题目',
  ...more,
})

/**
 * Takes the way of a freshly opened form: first answers, then the fields made from them, then the
 * check. Undefined means that it could be sent untouched.
 */
function problemOf(one: FormColumn, wordsField: WordsField = 'help_text') {
  const answers: Answers = firstAnswers(one)
  return firstProblem(fieldsOf(one, answers, wordsField), answers)
}

const options = [{ title: '甲' }, { title: '乙' }, { title: '丙' }]

describe('a column that must be answered', () => {
  // Rows that expect undefined are answered by a default from the column itself, except for the
  // unknown kind, which has no field to check. A current time is merely a placeholder, so
  // "time-tool" is still missing, and so is a range that has an end without a start.
  it.each([
    ['text', { help_text: '写下姓名' }, '写下姓名'],
    ['text', {}, '请输入文本'],
    ['idcard', {}, '请输入身份证号'],
    ['radio', { chooseList: options }, '请选择'],
    ['checkbox', { chooseList: options }, '请选择'],
    ['file', {}, '请上传图片'],
    ['date', {}, '请选择日期'],
    ['date', { extra_config: { is_show: 1, show_now_day: 1 } }, undefined],
    ['time-tool', { extra_config: { show_now_start: 1 } }, '请选择时间'],
    ['daterange', { startTitle: '选入住日期' }, '选入住日期'],
    ['daterange', { extra_config: { end_date: '2027-01-05' } }, '请选择日期范围'],
    ['daterange', { extra_config: { start_date: '2027-01-01', end_date: '2027-01-05' } }, undefined],
    ['time-range', { extra_config: { start_date: '09:00', end_date: '18:00' } }, undefined],
    ['city-branch', { city_label: '选城市' }, '选城市'],
    ['unknown-kind', {}, undefined],
  ] as const)('%s %j: %s', (type, more, problem) => {
    // The clone gives the column plain objects of its own in place of the table's readonly ones.
    expect(problemOf(column(type, { required: 1, ...structuredClone<object>(more) }))).toBe(problem)
  })

  it.each(['text', 'idcard', 'date', 'time-tool'])('%s has words for each kind of form', (type) => {
    const both = column(type, { required: 1, help_text: '页面的话', tips: '模板的话' })
    expect([problemOf(both, 'help_text'), problemOf(both, 'tips')]).toEqual(['页面的话', '模板的话'])
    // Empty `help_text` leads to the usual words and not to `tips`, which is filled here too.
    expect(problemOf({ ...both, help_text: '' })).toMatch(/^请(输入|选择)/)
  })

  // Content type 2 is a mobile. Seven digits are too few for a template and eight are enough,
  // while the same values in a decorated page's "text" column pass unchecked.
  it.each([
    ['1380000', '请输入8至11位手机号'],
    ['05718888', undefined],
  ])('a template takes %s as a number: %s', (value, problem) => {
    expect(problemOf(column('single-link-text', { required: 1, content_type: 2, value }))).toBe(problem)
    expect(problemOf(column('text', { required: 1, content_type: 2, value }))).toBeUndefined()
  })
})

describe('a city with branches', () => {
  // Both cities have a 总店, so a branch can't be told by its name alone.
  const branches = column('city-branch', {
    branch_required: 1,
    areas: [
      { district_id: 1, area_name: '杭州', branchs: ['总店', '湖滨店'] },
      { district_id: 2, area_name: '苏州', branchs: ['总店'] },
    ],
  })

  it('forgets a stored branch that the city no longer has', () => {
    // A round trip from stored value to answers and back. With an empty id 杭州 is found by its name
    // and gets its id 1 again, but 旧店 isn't among its branches and is dropped. 宁波 matches neither
    // by id nor by name, so nothing is left.
    const stored = (value: string[]) => answerOf(branches, firstAnswers({ ...branches, value }))
    expect(stored(['1', '杭州', '湖滨店'])).toEqual([1, '杭州', '湖滨店'])
    expect(stored(['', '杭州', '旧店'])).toEqual([1, '杭州', ''])
    expect(stored(['9', '宁波', '总店'])).toEqual([])
  })

  it('another city empties the branch, even one of the same name', () => {
    const answers = firstAnswers({ ...branches, value: ['1', '杭州', '总店'] })
    // Just the city changes; the branch answer remains "1/总店". The options of 苏州 have "2/总店", so
    // no branch is sent.
    answers['7'] = '2'
    expect(answerOf(branches, answers)).toEqual([2, '苏州', ''])
  })
})

// The stored order [2, 0] is put right, and the fourth option is added because it is marked as
// checked.
it('keeps ticked positions in the order of the options', () => {
  const ticks = column('checkbox', {
    chooseList: [...options, { title: '丁', checked: true }],
    value: [2, 0],
  })
  expect(answerOf(ticks, firstAnswers(ticks))).toEqual([0, 2, 3])
})

it('an import without an address leaves address and region as they were', () => {
  // The ids equal the content types 1 to 3: name, mobile and address. Keys 3 and 7 must not appear
  // in the result, since an empty array stands for a missing address.
  const columns = [1, 2, 3].map((content_type) => column('text', { id: content_type, content_type }))
  const own = { name: '林小满', mobile: '13800000001' }
  expect(importedAnswers([...columns, column('region')], { ...own, address: [] })).toEqual({
    1: '林小满',
    2: '13800000001',
  })
})

describe('the form page', () => {
  const { submitForm } = mallApi.form
  const route = '/plugins/SmartForm/SmartForm?template_id=105'
  const detail = '/plugins/pages/goods/detail'

  // Answers the form up to the terms, which each test ticks itself. The city must come before the
  // branch, whose select is disabled until a city is chosen.
  async function fill() {
    const app = await openApp(route, { as: 'shopper' })
    await app.tap('导入我的信息')
    await app.tap('花艺沙龙')
    const chosen = { 同行人数: '2 人', 城市: '杭州西湖', 网点: '古荡店' }
    for (const [label, option] of Object.entries(chosen)) {
      await app.tap(label)
      await app.tap(option)
      await app.tap('确认')
    }
    return app
  }

  // The call for the form's settings fails here, yet the terms are still asked for, ahead of the
  // columns. The pattern ends in "$" so that the name's message is the last text on the page, with
  // no other problem after it.
  it('says in order what is missing and sends nothing, also where the terms come late', async () => {
    const mall = new Mall()
    mall.lose(mallApi.form.setting)
    const app = await openApp(route, { as: 'shopper', mall })
    await app.tap('提 交')
    expect(app.text).toContain('请勾选协议')
    await app.tap('勾选即默认同意')
    await app.tap('提 交')
    expect(app.text).toMatch(/提 交 请输入您的姓名 $/)
    expect(app.mall.callsOf(submitForm)).toEqual([])
  })

  // A refusal and a lost connection follow each other without anything being filled in again, so
  // the submission proves that the answers were kept. The double tap must still lead to a single
  // entry.
  it('keeps what was typed when the mall refuses, and is sent once', async () => {
    const app = await fill()
    await app.tap('勾选即默认同意')
    app.mall.refuseNext(submitForm, '名额已满')
    await app.tap('提 交')
    expect(app.text).toContain('名额已满')
    app.mall.lose(submitForm)
    await app.tap('提 交')
    expect(app.text).toContain('网络不给力')
    await app.doubleTap('提 交')
    const { submissions } = app.mall.of(forms)
    expect(submissions.map(({ form }) => form)).toEqual([{ id: 105, source: 0, diy_page_id: 0, goods_id: 0 }])
    // Matched by column id. The city goes out as id, name and branch name, and columns 4 and 10,
    // which nobody answered, as empty lists.
    expect(
      Object.fromEntries(submissions[0]?.column.map(({ key, value }) => [key, value]) ?? []),
    ).toMatchObject({
      1: '林小满',
      3: '花艺沙龙',
      4: [],
      5: '2 人',
      6: '2027-1-1',
      8: [10101, '杭州西湖', '古荡店'],
      10: [],
    })
    await app.wait(1000)
    await app.tap('返回首页')
    expect(app.route).toBe('/pages/index/index')
  })

  it('waits for its pictures', async () => {
    const app = await fill()
    await app.tap('勾选即默认同意')
    const picture = { path: 'data:image/png;base64,AAAA', name: 'a.png', size: 3, type: 'image/png' }
    vi.mocked(choosePictures).mockResolvedValue([picture])
    // The upload is held before the picture is chosen; otherwise it could be finished by the time
    // of the submit. Calling `arrive` lets it go on.
    const arrive = app.mall.hold(mallApi.default.upload)
    await app.tap('选择图片')
    await app.tap('提 交')
    expect(app.text).toContain('还有内容没有上传完成')
    arrive()
    // Waits for the page to drop its upload mark, for at most ten seconds, before submitting
    // again.
    await vi.waitFor(() => expect(app.has('上传中')).toBe(false), 10_000)
    await app.tap('提 交')
    expect(app.mall.of(forms).submissions[0]?.column.find(({ key }) => key === 10)?.value).toEqual([
      expect.stringMatching(/^\/static\/upload\/\d+$/),
    ])
  })

  // Without columns the terms are all that is asked. Jump type 5 leads to `resultUrl`, where
  // `order_params` arrives with a quantity and an attribute added. Going back shows the form as
  // sent.
  it('leads on to the order of the goods that it stands before', async () => {
    const order = encodeURIComponent(JSON.stringify({ goods_id: 12 }))
    const app = await openApp(`${route}&relation_id=12&key=mall&level=2`, { as: 'shopper' })
    const template = app.mall.of(forms).template(105)
    template.columns = []
    template.jump_config = { type: 5, status: 1 }
    await app.open(`${route}&relation_id=12&resultUrl=/plugins/pages/order/submit&order_params=${order}`)
    await app.tap('勾选即默认同意')
    await app.tap('提 交')
    await app.wait(600)
    expect(app.route).toBe('/plugins/pages/order/submit')
    expect(app.query).toMatchObject({
      type: 'buy_now',
      params: '{"goods_id":12,"num":1,"attr_id":0}',
      goods_ids: '[12]',
    })
    await app.back()
    expect(app.has('已提交')).toBe(true)

    // Without a jump but with a `relation_id`, the goods page of that id follows, and `level` is
    // carried along.
    template.jump_config = null
    await app.open(`${route}&relation_id=12&level=2`)
    await app.tap('勾选即默认同意')
    await app.tap('提 交')
    expect(app.route).toBe('/plugins/pages/goods/detail')
    expect(app.query).toEqual({ proId: '12', relation_id: '12', level: '2' })
    await app.back()
    expect(app.has('已提交')).toBe(true)
  })

  // Jump type 2 goes back. Route and query are those of the page before, but the entry on the
  // stack is a new one, so the page loads again instead of showing its old state.
  it('leads back to the page before it, which is opened anew', async () => {
    const app = await openApp(`${detail}?proId=12&level=2`, { as: 'shopper' })
    const template = app.mall.of(forms).template(105)
    template.columns = []
    template.jump_config = { type: 2, status: 1 }
    const before = pageStack().top
    await app.open(route)
    await app.tap('勾选即默认同意')
    await app.tap('提 交')
    await app.wait(600)
    expect([app.route, app.query]).toEqual([detail, { proId: '12', level: '2' }])
    expect(pageStack().top).not.toBe(before)

    await app.open('/pages/index/index')
    // Opened as the first page, the form has none before it, and the same jump ends at the home
    // page. The mall is handed on because it holds the changed template.
    await openApp(route, { as: 'shopper', mall: app.mall })
    await app.tap('勾选即默认同意')
    await app.tap('提 交')
    await app.wait(600)
    expect(app.route).toBe('/pages/index/index')
  })

  // No template id, no request. The login event makes the page ask after all, for template 105,
  // though its address still names none.
  it('asks for no form when its address names none, until somebody has logged in', async () => {
    const app = await openApp('/plugins/SmartForm/SmartForm')
    const asked = () => app.mall.callsOf(formApi.template).map(({ query }) => query.id)
    expect([app.has('暂无数据'), asked()]).toEqual([true, []])
    emitAppEvent('loginSuccess')
    await app.settle()
    expect([app.has('提 交'), asked()]).toEqual([true, ['105']])
  })
})

it('a form on a decorated page tells the page, then follows the jump that the editor wrapped twice', async () => {
  // Encoded twice, so one `JSON.parse` would give a string and no jump. Type 3 opens the page in
  // `link`.
  const jump_config = JSON.stringify(JSON.stringify({ type: 3, link: '/pages/search/index' }))
  const columns = [column('text', { required: 1, help_text: '请留下称呼' })]
  const funcListItem = { type: 'form-page', template_id: 9, columns, formData: { params: { jump_config } } }
  const mall = new Mall()
  // Replaces the mall's answer for decorated page 4; that id turns up again as `diy_page_id` in
  // the submission.
  mall.of(decoratedPages)['diy_page/4'] = () => [{ funcListItem, isShow: true, data: {}, computedStyle: {} }]

  const app = await openApp('/plugins/pages/diy_page/detail?id=4', { as: 'shopper', mall })
  await app.tap('勾选即默认同意')
  await app.tap('提 交')
  // The words come from `help_text`, as a decorated page's do, and the missing answer keeps the
  // form from being sent.
  expect(app.text).toContain('请留下称呼')
  await app.type('请输入题目', '小满')
  await app.tap('提 交')
  expect(mall.of(forms).submissions[0]).toMatchObject({
    form: { id: 9, source: 0, diy_page_id: 4 },
    column: [{ key: 7, value: '小满' }],
  })
  await app.wait(1000)
  expect(app.route).toBe('/pages/search/index')
})
