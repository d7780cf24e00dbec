import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import { answer, loadAnswers, usualAddress } from '../engine'
import { appPages, type Sample } from '../engine/samples'
import { storedSession, type Visitor } from '../stock/people/sessions'
import { staff } from '../stock/people/staff'

/** What the tools ask that open the app as somebody; the app never calls them. */
const visitorApi = coreApi('demo', {
  session: get<Visitor, Record<string, string>>('session'),
  pages: get<{}, Sample[]>('pages'),
})

answer(visitorApi.session, (visitor, { mall }) => storedSession(mall, visitor))
answer(visitorApi.pages, async (_, { webAddress }) => {
  await loadAnswers()
  // Some open a page of this very server, which may have another port than usual.
  return JSON.parse(JSON.stringify(appPages()).replaceAll(usualAddress, webAddress)) as Sample[]
})

for (const office of Object.values(staff)) office.answerRecord()
