import { formatAddress } from '@/platform/pages/address'
import { loadAnswers } from '../engine'
import { allSamples } from '../engine/samples'
import { block, card, link, nav } from './block'

/** The last folder of an entry's route says what it is about, and so which icon fits. */
function iconOf(route: string) {
  const folders = route.split('/').slice(2, -1)
  return `icon/${folders.at(-1) ?? 'all'}.svg`
}

/** Every add-on's entry page, so that a person can walk everywhere. */
export async function allApps() {
  await loadAnswers()
  const entries = allSamples().flatMap(({ title, route, query }) =>
    title
      ? [{ btnText: title, imgUrl: iconOf(route), link_params: link(formatAddress({ route, query })) }]
      : [],
  )
  return [
    nav({ name: '全部应用', mainPage: { defColor: '#f5f6f8', paddingBottom: '12px' } }),
    block('button-group', { iconList: entries, buttonData: { shape: 'round', single_line: 4 } }, card),
  ]
}
