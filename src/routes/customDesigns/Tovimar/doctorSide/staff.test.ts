/*
 * Drives the staff's side as a user would, by typing and tapping in the opened app, against a mall
 * whose replies a test can refuse or hold back. It covers logging in and out, which lists the home
 * page opens for each position, and what happens to position and figures when somebody changes the
 * store. The target pages are replaced by stubs that draw their own name, so the checks there are
 * about route and query.
 */
import { describe, expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { staffHomeApi, staffLoginApi } from '../api'

const folder = '/customDesigns/Tovimar/doctorSide'
const home = `${folder}/index`
/** These pages are others': what counts is how they are opened. */
const pages = Object.fromEntries(
  ['myPatient', 'recipeList', 'serviceItems', 'scanCode'].map((name) => [
    `${folder}/${name}`,
    async () => ({ default: { render: () => name } }),
  ]),
)

it('lets staff in for good, and remembers their account without the password', async () => {
  const app = await openApp(`${folder}/login`)
  // The account is typed once and stays in its field; each attempt types the password anew.
  const logIn = async (password: string) => {
    await app.type('机构密码', password)
    await app.tap('登录')
  }
  await app.type('机构账号', '13800000023')
  await logIn('wrong')
  expect(app.text).toContain('账号或密码不正确')
  await app.tap('记住密码')
  await logIn('demo1234')
  // The last call is the one that counts: the first carried the wrong password.
  expect(app.mall.callsOf(staffLoginApi.logIn).at(-1)?.query).toEqual({
    username: '13800000023',
    password: 'demo1234',
    remember: true,
    captcha: '',
  })
  expect([app.route, app.text]).toEqual([home, expect.stringMatching(/罗一白.*药师/)])
  // The password was sent but must not be stored, even with 记住密码 chosen. The text is compared
  // whole, so one more key would fail.
  expect(localStorage.getItem('tovimarPass')).toBe('{"username":"13800000023","remember":true}')
  await app.tap('设置')
  await app.tap('退出登录')
  expect(app.route).toBe('/pages/user/index')
})

// The account shown to the applicant is then used to log in, which ties the two sides together.
it('knows the account that an institution got when it was taken in', async () => {
  const app = await openApp('/customDesigns/Tovimar/clientSide/enterApply/index', { as: 'newcomer' })
  expect(app.text).toContain('13800000002')
  await app.tap('登录机构后台')
  await app.type('机构账号', '13800000002')
  await app.type('机构密码', 'demo1234')
  await app.tap('登录')
  expect(app.text).toContain('安和堂中医诊所')
})

// Tabs 1 and 9 tell a doctor's or nurse's two lists apart; for pharmacists and technicians
// `service_status` does.
it.each([
  ['tovimar-1', '今日患者', 'myPatient', { position_id: '1', tabIndex: '1' }],
  ['tovimar-2', '候诊患者', 'myPatient', { position_id: '2', tabIndex: '9' }],
  ['tovimar-3', '今日待执药', 'recipeList', { service_status: '0' }],
  ['tovimar-3', '取药患者', 'recipeList', { service_status: '1' }],
  ['tovimar-5', '服务列表', 'serviceItems', { service_status: '1' }],
  ['tovimar-5', '未服务', 'serviceItems', { service_status: '0' }],
] as const)('opens for %s by “%s” the list %s', async (staff, name, page, query) => {
  const app = await openApp(home, { staff, pages })
  await app.tap(name)
  expect([app.route, app.query]).toEqual([`${folder}/${page}`, query])
})

describe('a doctor who is a pharmacist in another store', () => {
  // Opens home in the first store and leaves the change to the test, which may first have to look
  // at the page or prepare a reply.
  const changeStore = async () => {
    const app = await openApp(home, { staff: 'tovimar-1', pages })
    return {
      app,
      async change() {
        await app.tap('青禾中医诊所·华星时代广场店')
        await app.tap('青禾中医诊所·黄龙体育中心店')
      },
    }
  }

  it('gets the work of that store, also on the pages opened from there', async () => {
    const { app, change } = await changeStore()
    await change()
    expect(app.text).toMatch(/黄龙体育中心店.*药师.*今日待执药/)
    await app.tap('扫码核销')
    // 3 is the pharmacist's position; the doctor's would be 1.
    expect(app.query).toEqual({ position_id: '3' })
  })

  it('sees no patients of the former store while those of the new one are on their way', async () => {
    const { app, change } = await changeStore()
    // A count above 0 has to stand there first, else the dashes below would not prove that it
    // went.
    expect(app.text).toMatch(/[1-9]\d* 今日患者/)
    // Holding the reply back makes the moment in between visible: dashes have to replace the
    // former figures until `arrive` is called.
    const arrive = app.mall.hold(staffHomeApi.day)
    await change()
    expect(app.text).toMatch(/-- 今日患者 -- 候诊患者/)
    arrive()
    await app.settle()
    expect(app.text).toMatch(/\d+ 今日患者/)
  })

  it('never scans in the former store’s position: where the new one is missing, a tap asks for it', async () => {
    const { app, change } = await changeStore()
    // The first refusal meets the request that follows the change, so the new position stays
    // unknown.
    app.mall.refuseNext(staffHomeApi.me, '系统繁忙')
    await change()
    expect(app.has('系统繁忙')).toBe(true)
    // The second meets the request made by the tap, which therefore stays on home. The next tap
    // asks again, gets position 3 and opens the scanner.
    app.mall.refuseNext(staffHomeApi.me, '系统繁忙')
    await app.tap('扫码核销')
    expect(app.route).toBe(home)
    await app.tap('扫码核销')
    expect([app.route, app.query]).toEqual([`${folder}/scanCode`, { position_id: '3' }])
  })
})

it('says nothing of code 607, and keeps what is known', async () => {
  const app = await openApp(home, { staff: 'tovimar-1', pages })
  const before = app.text
  await app.tap('今日患者')
  // Set before going back, so that it meets home's next request for the day. Comparing the whole
  // text shows both a message and a lost figure.
  app.mall.refuseNext(staffHomeApi.day, '暂无数据', { code: 607 })
  await app.back()
  expect(app.text).toBe(before)
})
