/*
 * Serves a service worker's profile: applying, editing it, choosing the projects and cards on
 * offer, and the settings for taking orders. A worker has two records, the worker's own and the
 * technician that shoppers read, and own returns both. Projects are kept on the technician, while
 * cards and settings sit on the worker. Both choices are saved through changed, which turns lists
 * of added and removed ids into a new set.
 */
import { StoreType, workerApi, workerFolder } from '@/routes/plugins4/ReservationService/api'
import { answer, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue, type Goods } from '../../../stock/goods/goods'
import { technicians } from '../../../stock/people/technicians'
import { serviceCards, workers } from '../../../stock/people/workers'

const pages = `${workerFolder}/techWorker`
const worker = { as: 'promoter' } as const
sample(`${pages}/settle`, {}, { title: '服务人员入驻' })
sample(`${pages}/settle`, { again: 1 })
sample(`${pages}/settle`, {}, { as: 'newcomer' })
sample(`${pages}/settle`, {}, worker)
sample(`${pages}/edit`, {}, worker)
sample(`${pages}/serviceProject`, {}, worker)
sample(`${pages}/serviceProject`, { store_type: 1 }, worker)
sample(`${pages}/projectSelect`, { id: 100102, name: '推拿', type: 0 }, worker)
sample(`${pages}/orderSetting`, {}, worker)

// --- becoming a worker, and what shoppers read of one ---

answer(workerApi.settle, (_, visit) => visit.of(workers).recordOf(visit) ?? {})
answer(workerApi.apply, (form, visit) => {
  visit.of(workers).apply(visit.user.user_id, form)
  return null
})
answer(workerApi.edit, (profile, visit) => {
  const { worker, technician } = visit.of(workers).own(visit)
  // The id is written last, so a profile that carries one cannot change the record's own.
  Object.assign(worker.record, profile, { id: worker.record.id })
  // The technician has its own avatar and text, which must follow the worker's record or shoppers
  // would go on seeing the old ones.
  Object.assign(technician, { avatar: profile.avatar, about: profile.desc })
  return null
})

// --- what a worker offers, and when ---

const isOfStores = ({ service }: Goods) => Boolean(service?.storeId)
/**
 * The type may be text from a page's address, hence the conversion. Goods without a service are
 * dropped, and any type but o2o gives the services that belong to no store.
 */
const projectsOf = (type: number | string, visit: Visit) =>
  visit
    .of(catalogue)
    .all.filter((goods) => goods.service && isOfStores(goods) === (Number(type) === StoreType.o2o))

/**
 * Asks the technicians store what is in force instead of reading offers directly, and builds a new
 * set on each call.
 */
const offeredBy = (visit: Visit) =>
  new Set(
    visit
      .of(technicians)
      .servicesOf(visit.of(workers).own(visit).technician)
      .map(({ id }) => id),
  )
/**
 * Removal comes after adding, so an id in both lists ends up out: 1 and 2 on offer, 3 added, 2 and
 * 3 removed leaves 1. The set passed in is not altered, and a repeated id counts once.
 */
function changed(offered: Iterable<number>, added: readonly number[], removed: readonly number[]) {
  const ids = new Set([...offered, ...added.map(Number)])
  for (const id of removed) ids.delete(id)
  return ids
}

answer(workerApi.projectCates, ({ type }, visit) => {
  const offered = offeredBy(visit)
  const projects = projectsOf(type, visit)
  // Categories with no project of this type are left out. The second count covers the projects
  // already chosen among those in the category.
  return visit
    .of(catalogue)
    .categories.map(({ id, name }) => ({ id, name, own: projects.filter((one) => one.categoryId === id) }))
    .filter(({ own }) => own.length)
    .map(({ id, name, own }) => ({
      id,
      name,
      total_project: own.length,
      total_add: own.filter((one) => offered.has(one.id)).length,
    }))
})
answer(workerApi.projects, ({ cate_id, type, ...page }, visit) => {
  const offered = offeredBy(visit)
  return paged(
    projectsOf(type, visit)
      .filter(({ categoryId }) => categoryId === cate_id)
      .map(({ id, name, gallery, price }) => ({
        id,
        goods_name: name,
        cover_pic: gallery[0],
        price: priceText(price),
        is_selected: offered.has(id) ? 1 : 0,
      })),
    page,
  )
})
answer(workerApi.offerProjects, ({ project_id, remove_project_id }, visit) => {
  const { technician } = visit.of(workers).own(visit)
  // Starts from the services in force, so the saved set is complete in itself and not just a list
  // of changes.
  technician.offers = changed(offeredBy(visit), project_id, remove_project_id)
  return null
})

answer(workerApi.cards, ({ store_type, ...page }, visit) => {
  const { cards } = visit.of(workers).own(visit).worker
  // Cards are split by whether they are for stores, as the projects are, but the type is compared
  // here without conversion.
  return paged(
    serviceCards
      .filter(({ isOfStores }) => isOfStores === (store_type === StoreType.o2o))
      .map(({ id, name, services }) => ({
        id,
        name,
        is_selected: cards.has(id) ? 1 : 0,
        service: services.map(({ name: service_title, count, cents }) => ({
          service_title,
          service_num: count,
          service_original_price: priceText(cents),
        })),
      })),
    page,
  )
})
answer(workerApi.offerCards, ({ secondary_card_id, remove_secondary_card_id }, visit) => {
  const { worker } = visit.of(workers).own(visit)
  // The whole set is replaced, and the cards call reads the new one for is_selected.
  worker.cards = changed(worker.cards, secondary_card_id, remove_secondary_card_id)
  return null
})

answer(workerApi.orderSetting, (_, visit) => {
  const { worker, technician } = visit.of(workers).own(visit)
  return { ...worker.setting, avatar_url: technician.avatar, nickname: technician.name }
})
answer(workerApi.saveOrderSetting, (setting, visit) => {
  const { worker } = visit.of(workers).own(visit)
  // Earlier settings are spread first, so a field the form leaves out keeps its value.
  visit.of(workers).openAt({ ...worker.setting, ...setting }, visit)
  return null
})
