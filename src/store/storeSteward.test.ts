/*
 * Checks that the fetched store home outlives a restart, which a new Pinia imitates: state in
 * memory is gone, storage remains.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { useStoreStewardStore } from './storeSteward'

const restart = () => setActivePinia(createPinia())

it('shows the last store home again after a restart', () => {
  restart()
  useStoreStewardStore().setStoreDetail({ store_name: '文三路店' })
  useStoreStewardStore().setIndexArray([{ type: 'nav' }])
  restart()
  // Nothing stores `locationAttempted`, so a new store begins with false.
  const { storeDetail, indexArray, locationAttempted } = useStoreStewardStore()
  expect([storeDetail.store_name, indexArray, locationAttempted]).toEqual([
    '文三路店',
    [{ type: 'nav' }],
    false,
  ])
})
