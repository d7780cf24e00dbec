/*
 * Answers for members who act as housekeepers or masters for a region: applying, the public
 * directory, and each member's own profile, relatives and cases. The shared state is the
 * decorators slice, which holds the identities, the applications and the cases. Public answers
 * read it by id or by filter. Answers about a member's own things go through ownOf first, or
 * through ownCase, which calls it, and touch the slice only after that check.
 */
import {
  AgentIdentity,
  AgentKind,
  housekeeperApi,
  type AgentRecord,
} from '@/routes/customAddons2/DecorationHousekeeper/api'
import { answer, refuse, type Visit } from '../../engine'
import { timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import {
  decorators,
  identityTexts,
  liesIn,
  regionNameOf,
  trades,
  type Decorator,
} from '../../stock/people/decorators'

const folder = '/customAddons2/DecorationHousekeeper'
sample(`${folder}/housekeeper-list`, {}, { title: '装修管家' })
sample(`${folder}/service-center-detail`, { id: 1 })
sample(`${folder}/service-center-detail`, { id: 10 })
sample(`${folder}/master-detail`, { id: 3 })
sample(`${folder}/my`)
sample(`${folder}/my`, {}, { as: 'newcomer' })
sample(`${folder}/role-select`, {}, { as: 'promoter' })
sample(`${folder}/become-master`, { identity: 3 })
sample(`${folder}/audit-result`, { status: 'success' })
sample(`${folder}/audit-result`, { status: 'fail' })
sample(`${folder}/case-list`, { agent_id: 4 })
sample(`${folder}/case-edit`, { agent_id: 4, type: 'edit', id: 400 })
sample(`${folder}/case-edit`, { agent_id: 4, type: 'add' })
sample(`${folder}/profile-edit`, { id: 4, identity: 3 })
sample(`${folder}/profile-edit`, { id: 1, identity: 1 }, { as: 'promoter' })
sample(`${folder}/select-list`, { id: 4, type: 'superior' })
sample(`${folder}/select-list`, { id: 1, type: 'area' }, { as: 'promoter' })
sample(`${folder}/select-list`, { id: 1, type: 'master' }, { as: 'promoter' })

/** One of the member's own identities. */
function ownOf(visit: Visit, id: number | string) {
  // The id comes from the request, so finding the identity is not enough: its userId has to match
  // the visitor. Callers use the result at once and rely on refuse not returning.
  const decorator = visit.of(decorators).byId(id)
  return decorator.userId === visit.user.user_id ? decorator : refuse('您没有该身份')
}

// --- who a member is ---

answer(housekeeperApi.identities, (_, visit) =>
  visit
    .of(decorators)
    .ownedBy(visit.user.user_id)
    .map(({ id, identity, area }) => ({
      id,
      identity,
      identity_text: identityTexts[identity],
      region_name: regionNameOf(area),
    })),
)

answer(housekeeperApi.myInfo, ({ id }, visit) => {
  const { nickname, avatar_url } = visit.user
  // Without an id the page shows the plain member, with an empty identity text. With one, the name
  // and picture are those of the identity, which may differ from the member's.
  if (!id) return { name: nickname, avatar_url, identity_text: '' }
  const { identity, ...own } = ownOf(visit, id)
  return {
    id: own.id,
    name: own.name,
    avatar_url: own.avatar_url,
    identity_text: identityTexts[identity],
    identity,
  }
})

// --- applying ---

answer(housekeeperApi.categories, () => trades)
answer(housekeeperApi.checkRegion, (wanted, visit) => {
  visit.of(decorators).checkRegion(wanted)
  return null
})
answer(housekeeperApi.apply, (form, visit) => {
  visit.of(decorators).apply(visit.user.user_id, form)
  return null
})

/**
 * The brackets are needed because a bare -1 is no valid key in an object literal. The keys have to
 * cover each status an application can carry, since the text is looked up by it directly.
 */
const statusTexts = { [-1]: '已驳回', 0: '待审核', 1: '已通过' }
answer(housekeeperApi.applications, (page, visit) =>
  paged(
    visit
      .of(decorators)
      .applications.filter(({ userId }) => userId === visit.user.user_id)
      .map(({ identity, area, at, status }) => ({
        identity,
        identity_text: identityTexts[identity],
        region_name: regionNameOf(area),
        created_at_text: timeText(at),
        audit_status: status,
        audit_status_text: statusTexts[status],
      })),
    page,
  ),
)

// --- what everybody sees ---

const tradeOf = ({ categoryId }: Decorator) => trades.find(({ id }) => id === categoryId)

// An empty identity or category_id leaves that filter out, and an empty name matches everyone
// because includes('') is true. The area test runs both ways: a search for a district finds the
// housekeeper of its city, and a search for the city finds those of its districts.
answer(housekeeperApi.agents, ({ type, area, name, category_id, identity, ...page }, visit) => {
  const known = visit.of(decorators)
  // The first condition compares two booleans: asking for masters keeps masters, asking for any
  // other type keeps everyone who is not one.
  const found = known.all.filter(
    (one) =>
      (one.identity === AgentIdentity.master) === (type === AgentKind.masters) &&
      (!identity || one.identity === identity) &&
      (!category_id || one.categoryId === category_id) &&
      one.name.includes(name) &&
      // Whoever looks after a city does so in its districts, too.
      (liesIn(one.area, area) || liesIn(area, one.area)),
  )
  return paged(
    found.map((one) => {
      const { id, avatar_url, self_introduce, cover_image } = one
      // The two kinds get different rows: housekeepers a cover and a region, masters an
      // introduction and the pictures of all their cases in one flat list. A case may have been
      // saved with text alone, hence the empty default for images.
      if (one.identity !== AgentIdentity.master)
        return { id, name: one.name, cover_image, region_name: regionNameOf(one.area) }
      const case_images = known
        .casesOf(one)
        .flatMap(({ images = [] }) => images.map(({ pic_url }) => pic_url))
      return { id, name: one.name, avatar_url, self_introduce, case_images }
    }),
    page,
  )
})

/**
 * The list of fields a member may change. saveProfile filters through it, so a field added here
 * becomes writable and also appears in the public profile through profileOf.
 */
const editableOf = (one: Decorator) => {
  const { name, mobile, avatar_url, self_introduce, cover_image, detail_background } = one
  return { name, mobile, avatar_url, self_introduce, cover_image, detail_background }
}
const profileOf = (one: Decorator): AgentRecord => ({
  id: one.id,
  ...editableOf(one),
  region_name: regionNameOf(one.area),
  category: tradeOf(one),
})

// Open to any visitor, so it uses byId and not ownOf. Without cases the length 0 is spread, which
// adds nothing, and the reply has no case key at all.
answer(housekeeperApi.agent, ({ id }, visit) => {
  const known = visit.of(decorators)
  const decorator = known.byId(id)
  const cases = known.casesOf(decorator).map(({ introduce, images }) => ({ introduce, images }))
  return { ...profileOf(decorator), ...(cases.length && { case: cases }) }
})

// --- a member's own profile, people and cases ---

answer(housekeeperApi.profile, ({ id }, visit) => profileOf(ownOf(visit, id)))
answer(housekeeperApi.saveProfile, ({ id, ...form }, visit) => {
  const own = ownOf(visit, id)
  // The form is laid over the present values and then cut down to the editable fields. Fields the
  // form leaves out keep their value, while an id, area or identity sent along is dropped.
  Object.assign(own, editableOf({ ...own, ...form }))
  return null
})

const relativeOf = (one: Decorator) => {
  const { id, name, avatar_url, mobile, area } = one
  return { id, name, avatar_url, mobile, region_name: regionNameOf(area), category: tradeOf(one) }
}
/** Whom a list names, seen from the member's own identity. */
const relatives = {
  /** The housekeeper of the smallest region around. */
  superior: (own: Decorator, all: Decorator[]) =>
    all.filter(({ identity, area }) => identity < own.identity && liesIn(own.area, area)).slice(-1),
  area: (own: Decorator, all: Decorator[]) =>
    all.filter(({ identity, area }) => identity === AgentIdentity.district && liesIn(area, own.area)),
  master: (own: Decorator, all: Decorator[]) =>
    all.filter(({ identity, area }) => identity === AgentIdentity.master && liesIn(area, own.area)),
}
// Registers one answer per kind. The "as const" keeps the literal names, so that kind can index
// both the api and the table above. The id is checked with ownOf before the whole list is
// searched.
for (const kind of ['superior', 'area', 'master'] as const) {
  answer(housekeeperApi.relatives[kind], ({ id, ...page }, visit) =>
    paged(relatives[kind](ownOf(visit, id), visit.of(decorators).all).map(relativeOf), page),
  )
}

const ownCase = (visit: Visit, id: number | string) => {
  // The id may arrive as text, so it is turned into a number before the strict comparison. A case
  // carries no member, only agent_id, which is why ownership is checked through that identity.
  const found = visit.of(decorators).cases.find((one) => one.id === Number(id)) ?? refuse('该案例不存在')
  ownOf(visit, found.agent_id)
  return found
}

answer(housekeeperApi.cases, ({ agent_id, ...page }, visit) =>
  paged(visit.of(decorators).casesOf(ownOf(visit, agent_id)), page),
)
answer(housekeeperApi.case, ({ id }, visit) => ownCase(visit, id))
// Text or at least one picture is required. An edit replaces both and ignores the agent_id sent
// along, so a case cannot move to another identity. A new case takes its owner from ownOf and goes
// to the front of the list.
answer(housekeeperApi.saveCase, ({ id, agent_id, introduce, images }, visit) => {
  if (!introduce && !images?.length) refuse('请填写案例介绍或上传图片')
  if (id) Object.assign(ownCase(visit, id), { introduce, images })
  else {
    const owner = ownOf(visit, agent_id)
    visit.of(decorators).cases.unshift({ id: visit.mall.nextId(), agent_id: owner.id, introduce, images })
  }
  return null
})
answer(housekeeperApi.removeCase, ({ id }, visit) => {
  // Looked up first, so that a refusal leaves the list as it was. The filter then compares the
  // object itself, not its id.
  const removed = ownCase(visit, id)
  const known = visit.of(decorators)
  known.cases = known.cases.filter((one) => one !== removed)
  return null
})

// --- how long people stay ---

answer(housekeeperApi.enterPage, (_, visit) => ({ id: visit.mall.nextId() }))
answer(housekeeperApi.stayOnPage, () => null)
